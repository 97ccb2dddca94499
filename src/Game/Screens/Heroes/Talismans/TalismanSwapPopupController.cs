/*
 * Asks the player to confirm a move of talismans between two heroes and shows both with what they
 * wear. Init stores the config, derives the question from it, then fills the texts, the two
 * buttons and the two MercenaryElement halves. A press hands both hero ids and the cost to the
 * button's callback and closes the window. The popup changes no talisman itself; that is left to
 * the callbacks.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks before talismans change hands between two heroes: one of them, or all that both wear.</summary>
public sealed class TalismanSwapPopupController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>Shown on both buttons and handed to their actions.</summary>
        public int ReplaceCost;

        /// <summary>Takes the previous hero's id, the current hero's id and the cost. Without it the button is hidden.</summary>
        public Action<string, string, int>? OnReplaceConfirmed;

        /// <inheritdoc cref="OnReplaceConfirmed"/>
        public Action<string, string, int>? OnSwapConfirmed;

        /// <summary>The present wearer.</summary>
        public string PreviousMercenaryId = "";

        /// <summary>The hero that is being equipped.</summary>
        public string CurrentMercenaryId = "";

        public List<Talisman> PreviousMercenaryTalismans = [];
        public List<Talisman> CurrentMercenaryTalismans = [];
        /// <summary>
        /// Applies to both halves: one card each if set, otherwise one wheel each. It also decides
        /// which questions are possible.
        /// </summary>
        public bool IsSingleTalisman = true;
    }

    /// <summary>One hero's half of the popup.</summary>
    public sealed class MercenaryElement : Component
    {
        private const string BUTTON_WITHOUT_PLUS = "BtnTalismanSlot_NoAddButton";

        [Stored] private Transform? MercenarySlot = null;
        [Stored] private Transform? MercenaryTalismanElementSlot = null;
        [Stored] private Transform? MercenaryTalismanWheelSlot = null;
        [Stored] private SceneObject? EmptyTalismanSlot = null;
        [Stored] private Label? MercenaryTextLabel = null;

        public void Show(string heroId, List<Talisman> talismans, bool isSingle)
        {
            // An empty id means there is no hero. The lookup is skipped, and the half shows its
            // talismans without a hero card or name.
            var hero = heroId.Length > 0 ? ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(heroId) : null;
            if (MercenarySlot != null && hero != null)
                ShowHero(MercenarySlot, hero);
            // In single mode only the first talisman of the list is shown. The wheel also steps in
            // when single mode has no MercenaryTalismanElementSlot to put the card in.
            if (isSingle && MercenaryTalismanElementSlot != null)
                ShowTalisman(MercenaryTalismanElementSlot, talismans.FirstOrDefault());
            else
                ShowWheel(hero, talismans);
        }

        private void ShowHero(Transform slot, UserMercenary hero)
        {
            UIPrefabsManager.LoadInto<UICharacterCardView>(slot, Const.CHARACTER_CARD_PREFAB)
                ?.Init(new UICharacterCardView.Config { UserMercenary = hero, IsInteractible = false, ShowEvo = false });
            MercenaryTextLabel.SafeSetText(hero.LocalizedCustomName);
        }

        private void ShowTalisman(Transform slot, Talisman? talisman)
        {
            // An empty list ends up here as null, for example for the current hero in a MOVE, and
            // the empty slot takes the card's place.
            EmptyTalismanSlot.SafeSetActive(talisman == null);
            if (talisman != null)
                UIPrefabsManager.LoadInto<UITalismanCardView>(slot, Const.TALISMAN_CARD_PREFAB)
                    ?.Init(new() { UserTalisman = talisman, IsInteractible = false, ShowMaxEvoSlots = false }, useDisabled: false);
        }

        private void ShowWheel(UserMercenary? hero, List<Talisman> talismans)
        {
            EmptyTalismanSlot.SafeSetActive(false);
            TalismanLayoutWidget.Load(MercenaryTalismanWheelSlot, layout =>
            {
                layout.ShowHero(hero);
                layout.ButtonPrefabOverride = BUTTON_WITHOUT_PLUS;
                // The talismans are handed over in OnCompleteLoad, when the layout reports that it
                // has loaded, and not straight after Init.
                layout.Init(new() { IsInteractible = false, OnCompleteLoad = _ => layout.SetEquippedTalismans(WornTalismans.BySlot(talismans)) });
            });
        }
    }

    [Stored] private ButtonBaseController _ReplaceButton = null!;
    [Stored] private ButtonBaseController _SwapButton = null!;
    [Stored] private MercenaryElement _PreviousMercenarySlot = null!;
    [Stored] private MercenaryElement _CurrentMercenarySlot = null!;
    [Stored] private Label? _HeaderTextLabel = null;
    [Stored] private Label? _BodyTextLabel = null;
    [Stored] private SceneObject? _ReplaceIcon = null;
    [Stored] private SceneObject? _SwapIcon = null;

    private Config _config = new();

    public void Init(Config config)
    {
        // Must come first, because GetQuestion and SetButton read _config and not the parameter.
        _config = config;
        string question = GetQuestion();
        // The question is a part of the text id: SWAP_ALL gives
        // ID_TALISMAN_SWAP_ALL_CONFIRMATION_HEADER. A new question therefore needs a header and a
        // body text under its name.
        _HeaderTextLabel.SafeSetText(LocalizeText($"ID_TALISMAN_{question}_CONFIRMATION_HEADER"));
        _BodyTextLabel.SafeSetText(LocalizeText($"ID_TALISMAN_{question}_CONFIRMATION_BODY"));
        SetButton(_SwapButton, "ID_BUTTON_SWAP", config.OnSwapConfirmed);
        SetButton(_ReplaceButton, question == "MOVE" ? "ID_BUTTON_MOVE" : "ID_BUTTON_REPLACE", config.OnReplaceConfirmed);
        _PreviousMercenarySlot.Show(config.PreviousMercenaryId, config.PreviousMercenaryTalismans, config.IsSingleTalisman);
        _CurrentMercenarySlot.Show(config.CurrentMercenaryId, config.CurrentMercenaryTalismans, config.IsSingleTalisman);
        // At most one icon shows. If both callbacks are given, the swap icon wins; if neither is,
        // both icons stay hidden.
        _ReplaceIcon.SafeSetActive(config.OnReplaceConfirmed != null && config.OnSwapConfirmed == null);
        _SwapIcon.SafeSetActive(config.OnSwapConfirmed != null);
    }

    /// <summary>
    /// For a single talisman, the hero being equipped decides: already wearing one means REPLACE,
    /// an empty list means MOVE. For all talismans, the presence of OnSwapConfirmed decides, even
    /// if replacing is offered as well.
    /// </summary>
    private string GetQuestion() =>
        _config.IsSingleTalisman ? _config.CurrentMercenaryTalismans.Count > 0 ? "REPLACE" : "MOVE"
        : _config.OnSwapConfirmed != null ? "SWAP_ALL"
        : "REPLACE_ALL";

    private void SetButton(ButtonBaseController button, string textId, Action<string, string, int>? action)
    {
        button.Object.Active = action != null;
        button.SetText(TalismanPrices.Label(LocalizeText(textId), _config.ReplaceCost));
        button.onClick.Add(() =>
        {
            // Drops a press that arrives while the window is already closing, so that the action
            // isn't run again.
            if (IsClosing)
                return;
            action?.Invoke(_config.PreviousMercenaryId, _config.CurrentMercenaryId, _config.ReplaceCost);
            Close();
        });
    }
}
