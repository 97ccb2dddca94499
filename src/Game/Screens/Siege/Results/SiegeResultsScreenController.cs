/*
 * Fills the summary from a Config that the caller hands to Init: first the outcome and the
 * rewards, then the party's cards, the sounds and the buttons. The same class serves the end of a
 * siege and the pause between rooms. RoomResult, stored with the window, steers the buttons and
 * the wording of a test, while the midResults argument holds back the result animation and the
 * experience. A castle test runs through the same steps and then overrides part of what they have
 * shown.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The summary after a siege, and between two of its rooms.</summary>
public sealed partial class SiegeResultsScreenController : SarvikWindowController
{
    public sealed class Config
    {
        public List<UserMercenary> Party = [];

        /// <summary>Who of the party has fallen, and doesn't get up in the next room.</summary>
        public List<UserMercenary> Fallen = [];
        public ResultTypes MatchResult;

        /// <summary>In seconds.</summary>
        public int TimeTaken;

        /// <summary>That is why the battle is lost, though heroes still stand.</summary>
        public bool TimesUp;
        /// <summary>
        /// Signed: negative when the siege costs influence. With 0 no influence entry is made.
        /// </summary>
        public int DeltaInfluences;
        public List<ProductDrop> Rewards = [];

        /// <summary>The player level of the castle's owner.</summary>
        public int OpponentLevel;
    }

    private const string INFLUENCE = "influence";

    [Stored] private UICharacterPartyView CharacterPartyView = null!;
    [Stored] private Label? DropsHeader = null;
    [Stored] private Label? TimeTaken = null;
    [Stored] private SiegeDropsList? Drops = null;
    [Stored] private SceneObject? VictoryLabel = null;
    [Stored] private SceneObject? DefeatLabel = null;
    [Stored] private SceneObject? RetreatLabel = null;
    [Stored] private SceneObject? TextNoRewards = null;
    [Stored] private SceneObject? TextRewards = null;
    [Stored] private SceneObject? RewardsGroup = null;
    [Stored] private SceneObject? RetreatButton = null;

    /// <summary>A key of the interface's sounds; empty: none.</summary>
    [Stored] private string SiegeWinAudio = "";

    /// <summary>The summary stands between two rooms.</summary>
    [Stored] private bool RoomResult = false;
    [Stored] private UIItemRewardListView? ItemRewardListView = null;

    private Config config = new();
    private Action? onClose;

    private bool IsWon => config.MatchResult == ResultTypes.WIN;

    /// <param name="onClose">Called when the siege goes on to the next room.</param>
    /// <param name="midResults">The siege goes on, and the party has its experience still to come.</param>
    public void Init(Config config, Action? onClose, bool midResults)
    {
        (this.config, this.onClose) = (config, onClose);
        ShowOutcome();
        ShowRewards();
        // Has to follow ShowOutcome and ShowRewards, because it switches labels that they have
        // just set and hides the header and the no-rewards text.
        if (IsTest)
            ShowTestOutcome();
        // An empty party falls back to all the player's mercenaries, and to an empty list if those
        // aren't there.
        var party = config.Party.Count > 0 ? config.Party : ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? [];
        CharacterPartyView.Init(new UICharacterPartyView.Config
        {
            mercenaries = [.. party],
            cardsInteractable = true,
            cardPrefab = IsTest ? CARD_WITHOUT_EXPERIENCE : null,
        });
        // Sets the overlay on every card, on or off, by looking up the hero of the card's slot in
        // Fallen.
        foreach (var (slot, card) in CharacterPartyView.CharacterCards)
            card.SetDisabledOverlay(config.Fallen.Contains(CharacterPartyView.GetMercenaryByIndex(slot)!));
        if (!midResults)
            Run(PlayResultAnimation());
        if (IsWon && !IsTest)
        {
            if (!midResults)
                FtueManager.CheckAndStartSequence("fte_siege_win", isPrefix: true);
            if (SiegeWinAudio != "")
                UISounds.Play(SiegeWinAudio);
        }
        WindowsManager.Instance?.BackButtonEnabled = true;
        InitButtons();
    }

    /// <summary>Replaces the word for the victory.</summary>
    public void SetTitle(string title) => VictoryLabel?.GetInChildren<Label>().SafeSetText(title);

    private void ShowOutcome()
    {
        VictoryLabel.SafeSetActive(IsWon);
        DefeatLabel.SafeSetActive(config.MatchResult == ResultTypes.LOSS);
        RetreatLabel.SafeSetActive(config.MatchResult == ResultTypes.RETREAT);
        // A retreat gets the penalty header as well, since only WIN counts as won.
        DropsHeader.SafeSetText(LocalizeText(IsWon ? "ID_SIEGE_VICTORY_REWARDS" : "ID_SIEGE_LOSS_PENALTY"));
        TimeTaken.SafeSetText(BattleTime.FormatResult(config.TimeTaken, config.TimesUp));
    }

    private void ShowRewards()
    {
        // Influence doesn't count here: with -12 influence and no drops the no-rewards text
        // appears, while the drops list still gets its line for the 12.
        bool hasRewards = config.Rewards.Count > 0;
        TextNoRewards.SafeSetActive(!hasRewards);
        TextRewards.SafeSetActive(hasRewards);
        RewardsGroup.SafeSetActive(hasRewards);
        Drops?.Init(config.DeltaInfluences, config.Rewards);

        // A copy, so that the influence entry inserted below doesn't end up in the caller's
        // config.Rewards.
        List<ProductDrop> rewards = [.. config.Rewards];
        if (config.DeltaInfluences != 0)
            rewards.Insert(0, new() { Key = INFLUENCE, Type = nameof(Client.Consumables.Types.INFLUENCE), Quantity = config.DeltaInfluences });
        ItemRewardListView?.Init([.. Client.Consumables.StackProductDrops(rewards)], null);
    }

    private IEnumerator<Wait> PlayResultAnimation()
    {
        yield return Wait.Seconds(1);
        UISounds.Play("battle_results_stinger");
        // A test ends after the sound, as its cards show no experience.
        if (IsTest)
            yield break;
        yield return Wait.Seconds(0.5f);
        // The experience depends on the level of the castle's owner, not on the result: a retreat
        // with rewards earns it too. Without rewards, or for a level missing from the table, it is
        // 0.
        int xp = config.Rewards.Count > 0 ? Gamedata.PlayerExperience.FindByPK(config.OpponentLevel)?.SiegeXp ?? 0 : 0;
        CharacterPartyView.ShowExperience(xp, null);
    }
}
