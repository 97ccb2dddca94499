/*
 * Presents the outcome of a tower fight in timed steps. Init fills in the header, time and party
 * at once, hides the results and rewards, and starts ShowResult, which reveals them one after
 * another and waits for the experience animation in between. SetRewards and SetTimeText fill the
 * reward list and the run's timer from outside that sequence.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The result of a floor: its time, the party's experience and the rewards.</summary>
public sealed class PitOfDespairCombatResultsController : UIComponentBase
{
    [Stored] private Label? HeaderVictoryText = null;
    [Stored] private Label? HeaderDefeatText = null;
    [Stored] private Label? TimerText = null;
    [Stored] private TimerWidgetController? TimerWidget = null;
    [Stored] private SceneObject? ResultsTextContainer = null;
    [Stored] private UICharacterPartyView? CharacterPartyView = null;
    [Stored] private SceneObject? RewardsContainer = null;
    [Stored] private UIItemRewardListView? RewardListView = null;

    public void Init(CombatHudResultsController.Config config, List<ProductDrop> drops, bool isLevelUp)
    {
        // Any result other than WIN is shown as a defeat.
        bool isWon = config.MatchResult == ResultTypes.WIN;
        (isWon ? HeaderVictoryText : HeaderDefeatText).SafeSetText(
            LocalizeText(isWon ? "ID_POD_FLOOR_COMBAT_VICTORY" : "ID_POD_FLOOR_COMBAT_DEFEAT", config.LevelData?.Level));
        int seconds = CombatGameManager.Instance?.Sim.TotalSeconds ?? 0;
        // The seconds are padded to two digits, the minutes are not: 125 gives 2m:05s.
        TimerText.SafeSetText($"{Const.INLINE_ICON_TIME}{seconds / 60}m:{seconds % 60:00}s");
        ResultsTextContainer.SafeSetActive(false);
        ShowRewards(false);
        CharacterPartyView?.Init(new UICharacterPartyView.Config { mercenaries = [.. config.Party] });
        Run(ShowResult(config.LevelData, isWon, drops, isLevelUp));
    }

    public void SetRewards(List<GamedataKeyValueStringInteger> rewards) =>
        RewardListView?.Init(rewards);

    public void SetTimeText(double endTime)
    {
        // An end time of 0 or less means that there is no run to count down, and the timer is left
        // as it is.
        if (endTime > 0)
            TimerWidget?.Init(endTime, null, LocalizeText("ID_POD_CLIMB_ENDS_IN"));
    }

    [Handler]
    public void OnClickedButton() => CombatGameManager.Instance?.Cleanup(changeMode: true);

    private IEnumerator<Wait> ShowResult(ChapterLevelData? level, bool isWon, List<ProductDrop> drops, bool isLevelUp)
    {
        yield return Wait.Seconds(1);
        UISounds.Play("battle_results_stinger");
        ResultsTextContainer.SafeSetActive(true);
        yield return Wait.Seconds(0.5f);
        int counted = 0;
        // ShowExperience returns how many cards it animates, and each calls back when it is done.
        // The count is 0 when there is no level up, no level or no party view, and the wait below
        // is then skipped.
        int cards = isLevelUp && level != null ? CharacterPartyView?.ShowExperience(isWon ? level.RewardXp : level.LossRewardXp, () => counted++) ?? 0 : 0;
        while (counted < cards)
            yield return Wait.Frame;
        yield return Wait.Seconds(0.5f);
        // The rewards appear only after the last card has reported, so the two do not compete for
        // attention.
        ShowRewards(true);
        RewardListView?.Init([.. drops], null);
    }

    private void ShowRewards(bool isShown)
    {
        RewardsContainer.SafeSetActive(isShown);
        RewardListView.SafeSetActive(isShown);
    }
}
