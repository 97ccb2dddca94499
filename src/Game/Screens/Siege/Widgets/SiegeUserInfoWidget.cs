/*
 * Shows one side of a siege from the Config given to Init, which may be called again with other
 * data. Init first matches the hero ids to heroes by slot, because the slot buttons read that
 * result when they have loaded and again when they are tapped. The buttons load asynchronously,
 * and the dictionary in _cardSelectionButtons tells the callbacks whether they still belong to the
 * latest Init. Experience and league are filled in for the local player only; for others the
 * caller can use the public setters.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One side of a siege: the player, his clan, his streak and the heroes in his castle.</summary>
public sealed class SiegeUserInfoWidget : UIComponentBase
{
    public sealed class Config
    {
        public required UserInfo Userinfo;

        /// <summary>Also shows experience and league, and lets the slots be tapped.</summary>
        public bool IsLocalUser;

        /// <summary>Hero ids by the castle's slots.</summary>
        public Dictionary<int, string>? EquippedMercenaryIds;

        /// <summary>The heroes behind those ids; null looks for them among the player's own.</summary>
        public List<UserMercenary>? EquippedMercenaries;
        public List<Talisman>? EquippedTalismans;
        public int Streak;
    }

    private const int DEFAULT_CASTLE_SLOTS = 4;

    [Stored] private Label? _ExperienceText = null;
    [Stored] private Label? _StreakText = null;
    [Stored] private Label? _MightText = null;
    [Stored] private Label? _LeagueText = null;
    [Stored] private PlayerInfoWidget? _PlayerInfoWidget = null;
    [Stored] private GuildInfoWidget? _GuildInfoWidget = null;
    [Stored] private Transform? _CardSelectionButtonsContainer = null;
    [Stored] private UICharacterPartyView? _PlayerMercenaryView = null;

    /// <summary>Below 1: as many as the game data says.</summary>
    [Stored] private int _castleSlots = -1;

    private Dictionary<int, CardSelectionButton> _cardSelectionButtons = [];
    /// <summary>
    /// Replaced as a whole by Init. A slot without an entry and one whose hero wasn't found both
    /// read as null.
    /// </summary>
    private Dictionary<int, UserMercenary?> _castleMercenaries = [];

    public void Init(Config config)
    {
        // The number from the game data is kept in the field, so it is looked up at the first Init
        // only, unless it is itself below 1.
        if (_castleSlots < 1)
            _castleSlots = GameConstants.GetInt(Const.ENHANCE_CASTLE_SLOTS, DEFAULT_CASTLE_SLOTS);
        _castleMercenaries = OrderEquippedMercenaries(config.EquippedMercenaryIds ?? [], config.EquippedMercenaries);
        InitButtons(config.IsLocalUser);
        _PlayerInfoWidget?.Init(config.Userinfo, showOnline: false);
        _GuildInfoWidget?.Init(config.Userinfo);
        int heroes = config.EquippedMercenaries?.Count ?? 0;
        // If EquippedMercenaries is null this view gets no heroes, even though the slot buttons
        // may show some that were found among the player's own.
        _PlayerMercenaryView?.Init([.. config.EquippedMercenaries ?? []], cardsInteractable: false, heroes, heroes, config.EquippedTalismans);
        SetStreakText($"{config.Streak}");
        if (config.IsLocalUser)
            ShowProgress(config.Userinfo);
    }

    public void SetStreakText(string text) => _StreakText.SafeSetText(text);

    public void SetExperienceText(string text) => _ExperienceText.SafeSetText(text);

    public void SetLeagueText(string text) => _LeagueText.SafeSetText(text);

    /// <summary>
    /// Init doesn't touch this text, so it shows only what a caller sets.
    /// </summary>
    public void SetMightText(string text) => _MightText.SafeSetText(text);

    /// <returns>The heroes by slot; null for an id without a hero.</returns>
    /// <param name="heroes">Null looks among the player's own.</param>
    public static Dictionary<int, UserMercenary?> OrderEquippedMercenaries(Dictionary<int, string> heroIds, List<UserMercenary>? heroes) =>
        heroIds.ToDictionary(slot => slot.Key, slot => heroes == null
            ? ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(slot.Value)
            : heroes.Find(hero => hero.ID == slot.Value));

    private void ShowProgress(UserInfo player)
    {
        var levels = Gamedata.PlayerExperience;
        // At the highest level there is no next one to look up, so nothing is missing. Otherwise,
        // if the next level requires 5000 and the player has 4200, the text says 800.
        int missing = player.Level < levels.GetMaxLevel() ? levels.GetRequiredXpForLevel(player.Level + 1) - player.XP : 0;
        SetExperienceText(LocalizeText("ID_SIEGE_XP_TO_NEXT_LEVEL", missing));
        int rank = ServiceLocator.Require<SiegeManager>().Rank;
        // The league follows from influence and rank together. If none is found, an empty key is
        // passed on.
        SetLeagueText(LocalizeText(Gamedata.CastleSiegeRankings.GetLeagueForScores(player.Influences, rank)?.Name ?? ""));
    }

    private void InitButtons(bool interactable)
    {
        UIUtility.ClearChildren(_CardSelectionButtonsContainer);
        // A new dictionary for each call, so that callbacks of an earlier one no longer match the
        // field and destroy their buttons.
        var buttons = _cardSelectionButtons = [];
        // Without a container the loop ends at once and no button is loaded.
        for (int slot = 0; slot < _castleSlots && _CardSelectionButtonsContainer != null; slot++)
        {
            // Made inside the loop, so each callback has its own. The loop variable is shared by
            // all the callbacks, and one that ran late would read the value after the last slot.
            var config = new CardSelectionButton.Config { ButtonIndex = slot, OnClicked = ClickedCardSelectionButton, IsInteractible = interactable };
            UIPrefabsManager.LoadAsync<CardSelectionButton>(Const.CHARACTER_CARD_SELECTION_BUTTON_PREFAB, instantiate: true, button =>
            {
                if (button == null || buttons != _cardSelectionButtons || Destroyed)
                {
                    button?.Object.Destroy();
                    return;
                }
                button.Object.SetParent(_CardSelectionButtonsContainer.Object);
                button.Init(config);
                button.InitCard(_castleMercenaries.GetValueOrDefault(config.ButtonIndex), isPerfect: false, interactable);
                buttons[config.ButtonIndex] = button;
            });
        }
    }

    /// <summary>
    /// Opens the selection with the slot's hero, or null for an empty slot, as the equipped one.
    /// All heroes placed in the castle are disabled there; OfType leaves out the slots without one.
    /// </summary>
    private bool ClickedCardSelectionButton(UICharacterCardView? card, int slot)
    {
        WindowsManager.Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Configure(new SingleCharacterSelectionController.Config
        {
            Equipped = _castleMercenaries.GetValueOrDefault(slot),
            Callback = _ => true,
            MercenaryToDisable = [.. _castleMercenaries.Values.OfType<UserMercenary>()],
            DisabledMercenaryToolTipText = LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_SIEGE_LOCK"),
        });
        return true;
    }
}
