/*
 * Shows how a battle ended and plays the result animation. Init stores the config and the battle,
 * which the other methods read, then fills the outcome, stars, rewards and party before it starts
 * PlayResultAnimation. That sequence reveals the earned stars one by one, then the result text,
 * and ends with the experience gain. The tower's obstacles and the countdown are handled by
 * further parts of the class, which share battle, _config and the next button.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The summary after a level: victory or defeat, stars, rewards and the party's experience.</summary>
public sealed partial class CombatHudResultsController : WindowController
{
    private const string OBJECTIVE_FAILED_LOC = "ID_OBJECTIVE_FAILED";
    /// <summary>
    /// One beat of the result animation: the pause before and after the opening sound, and after
    /// each star.
    /// </summary>
    private const float StepSeconds = 0.33f;

    /// <summary>Appears when the stars have fallen.</summary>
    public SceneObject? ResultsTextContainer;

    /// <summary>The large stars above the title.</summary>
    public List<SceneObject> StarContainers = [];
    public Label? TimerText;
    public Label? DefeatMissionText;

    [Stored] private Label? _TitleText = null;
    [Stored] private UICharacterPartyView? _CharacterPartyView = null;
    [Stored] private SceneObject? _RewardsContainer = null;
    [Stored] private SceneObject? _NoRewardsContainer = null;
    [Stored] private UIItemRewardListView? _ItemRewardListView = null;
    [Stored] private Label? _PODHeaderVictoryText = null;
    [Stored] private Label? _PODHeaderDefeatText = null;
    [Stored] private SceneObject? _DefeatContainer = null;
    [Stored] private Label? _DefeatHint = null;
    [Stored] private SceneObject? _StarsContainer = null;
    [Stored] private List<StarObjectiveWidget> _Stars = [];
    [Stored] private SceneObject? _TimesUpObject = null;

    private Config _config = null!;

    /// <summary>Kept, because a level that fails to load has cleaned the battle up already.</summary>
    private CombatGameManager? battle;

    /// <summary>
    /// Any result other than WIN is presented as a defeat.
    /// </summary>
    private bool IsWon => _config.MatchResult == ResultTypes.WIN;
    private bool IsTower => _config.CombatMode == CombatModeTypes.TOWERDUNGEON;

    /// <param name="levelUp">Shows the experience that the party has gained.</param>
    public void Init(Config config, List<ProductDrop>? rewards, bool levelUp)
    {
        // Both fields must be set before the calls below: InitTower and ShowOutcome already depend
        // on them through IsTower and IsWon.
        _config = config;
        battle = CombatGameManager.Instance;
        InitButtons();
        InitTower();
        ShowOutcome();
        ShowStars();
        // Null rewards are treated as an empty list, which brings up the container for no rewards.
        ShowRewards(rewards ?? []);
        // A level with fixed heroes brings them no experience.
        bool showsExperience = levelUp && config.LevelData is { OverrideMercs.Count: 0 };
        _CharacterPartyView?.Init(new UICharacterPartyView.Config
        {
            mercenaries = [.. config.Party],
            cardPrefab = showsExperience ? null : "CharacterWithoutExperience",
            emptyCardPrefab = "EmptyCharacterLevelUp",
        });
        // Started after the party view is set up, because its last step asks that view to show the
        // experience.
        Run(PlayResultAnimation(showsExperience));
        WindowsManager.Instance?.BackButtonEnabled = true;
        Get<AutoContinueCountdown>()?.Init(IsFullAuto && _NextButton.Object.Active ? () => GoToNextLevel(byItself: true) : null);
    }

    public void OnLevelUp(int rewardXp, Action? onComplete) => _CharacterPartyView?.ShowExperience(rewardXp, onComplete);

    /// <summary>A boost's bonus gets a card of its own, right after its reward.</summary>
    private static IEnumerable<IConsumable> SplitBonus(ProductDrop drop)
    {
        // A drop with Quantity 100 and Extra 20 becomes two entries, 100 and then 20. The changes
        // are made on clones, not on the drop passed in.
        var reward = drop.Clone();
        reward.Extra = 0;
        yield return reward;
        // Without a bonus the reward stays a single entry.
        if (drop.Extra <= 0)
            yield break;
        var bonus = drop.Clone();
        bonus.Quantity = drop.Extra;
        yield return bonus;
    }

    private void ShowOutcome()
    {
        _TitleText?.TextKey = IsWon ? "ID_GLOBAL_RESULTS_VICTORY" : "ID_GLOBAL_RESULTS_DEFEAT";
        // Both headers get their text, but just the one that fits the result is shown.
        ShowTowerHeader(_PODHeaderVictoryText, "ID_POD_FLOOR_COMBAT_VICTORY", IsWon);
        ShowTowerHeader(_PODHeaderDefeatText, "ID_POD_FLOOR_COMBAT_DEFEAT", !IsWon);
        _TimesUpObject.SafeSetActive(_config.TimesUp);
        _DefeatContainer.SafeSetActive(!IsWon);
        TimerText?.Text = BattleTime.Format(battle?.Sim.TotalSeconds ?? 0);
        // Hidden here and shown again by PlayResultAnimation once the stars are done.
        ResultsTextContainer.SafeSetActive(false);

        // Empty after a victory, and also after a defeat for which the battle names no failed
        // mission. The label is then hidden.
        string defeatText = IsWon ? "" : GetDefeatText();
        DefeatMissionText.SafeSetText(defeatText);
        DefeatMissionText.SafeSetActive(defeatText != "");

        // A party that still stands has not been beaten.
        bool hasGivenUp = defeatText == "" && !_config.TimesUp && battle?.Sim.AgentController.HasRemainingPlayerControllableAgents() == true;
        // Giving up is found by elimination: no mission text, no timeout, and someone left to
        // control. Without a battle the comparison with true fails, and the general hint is used.
        _DefeatHint?.TextKey = hasGivenUp ? "ID_HUD_GAVE_UP" : "ID_HUD_DEFEAT_HINT";
    }

    private void ShowTowerHeader(Label? header, string textId, bool shown)
    {
        header?.Text = LocalizeText(textId, _config.LevelData?.Level);
        header.SafeSetActive(shown);
    }

    /// <summary>
    /// The mission's own defeat text comes first, then its title set into the general failure text.
    /// A null or empty id falls through to the next choice, and the last is an empty string.
    /// </summary>
    private string GetDefeatText() =>
        battle?.GetCurrentFailedMissionDefeatLoc() is { Length: > 0 } defeat ? LocalizeText(defeat)
        : battle?.GetCurrentFailedMissionLoc() is { Length: > 0 } title ? LocalizeText(OBJECTIVE_FAILED_LOC, LocalizeText(title))
        : "";

    /// <summary>
    /// Prepares the stars without deciding which are earned. The large ones start hidden, and
    /// PlayResultAnimation later sets both kinds from StarValueResults.
    /// </summary>
    private void ShowStars()
    {
        _StarsContainer.SafeSetActive(IsWon && !IsTower && _config.LevelData != null);
        StarContainers.ForEach(star => star.Active = false);
        if (_config.LevelData is { } level)
            StarObjectiveWidget.InitAll(_Stars, level, earned: null);
    }

    private void ShowRewards(List<ProductDrop> rewards)
    {
        _NoRewardsContainer.SafeSetActive(rewards.Count == 0);
        _RewardsContainer.SafeSetActive(rewards.Count > 0);
        // One drop can yield two cards here, so the list may be longer than the rewards that were
        // passed in.
        _ItemRewardListView?.Init([.. rewards.SelectMany(SplitBonus)], null);
    }

    /// <summary>
    /// With three stars they are handled at about 0.66, 0.99 and 1.32 seconds, and the text follows
    /// at 1.65. Without stars the text appears at 0.66.
    /// </summary>
    private IEnumerator<Wait> PlayResultAnimation(bool showsExperience)
    {
        yield return Wait.Seconds(StepSeconds);
        UISounds.Play("battle_results_stinger");
        yield return Wait.Seconds(StepSeconds);

        var level = _config.LevelData;
        // The conditions on the match don't change during the loop; they make a defeat, a tower
        // floor or a missing level skip the stars altogether.
        for (int i = 0; IsWon && !IsTower && level != null && i < StarContainers.Count; i++)
        {
            // An objective that is missing from the results counts as not earned.
            bool earned = _config.StarValueResults.GetValueOrDefault(level.GetStarObjective(i));
            StarContainers[i].Active = earned;
            // The two star lists are matched by index, and the small one may be shorter.
            _Stars.ElementAtOrDefault(i)?.SetStarActive(earned);
            if (earned)
                UISounds.Play("ui_reward");
            // A star that was missed takes its beat too, so the rhythm doesn't depend on the
            // result.
            yield return Wait.Seconds(StepSeconds);
        }

        ResultsTextContainer.SafeSetActive(true);
        // A defeat can bring experience as well, from a value of its own.
        if (showsExperience && level != null)
            OnLevelUp(IsWon ? level.RewardXp : level.LossRewardXp, null);
    }

    public sealed class Config : WindowConfig
    {
        public CombatModeTypes CombatMode;
        public ChapterLevelData? LevelData;
        public ResultTypes MatchResult;
        public bool TimesUp;
        public bool FirstTimeCompletetion;

        /// <summary>Whether each star objective was achieved, by its id.</summary>
        public Dictionary<string, bool> StarValueResults = [];

        /// <summary>The heroes as they entered the battle.</summary>
        public List<UserMercenary> Party = [];
    }
}
