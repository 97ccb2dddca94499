using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.PitOfDespairFloorCellController;

namespace Brask.Sarvik.UI;

/// <summary>The chosen floor: who waits there, what there is to win, and who helps.</summary>
public sealed partial class PitOfDespairFloorInfoController : UIComponentBase
{
    public sealed class Config
    {
        public required ChapterLevelData LevelData;
        public CellState State;

        /// <summary>When the player's run ends, as a Unix timestamp.</summary>
        public double EndTime;

        /// <summary>This floor and all below it are won.</summary>
        public bool PodCompleted => State == CellState.Completed;
    }

    [Stored] private Image Icon = null!;
    [Stored] private Label NameText = null!;
    [Stored] private Label DescriptionText = null!;
    [Stored] private CharacterInfoWidgetList CharacterInfoWidgetList = null!;
    [Stored] private UIItemRewardListView RewardListView = null!;
    [Stored] private SceneObject? _RewardsHeading = null;
    [Stored] private TimerWidgetController TimerWidget = null!;
    [Stored] private SceneObject? ForfeitButtonController = null;
    [Stored] private SceneObject CompletedState = null!;
    [Stored] private SupportMercenaryWidgetController? SupportMercenaryWidget = null;

    private ChapterLevelData levelData = new();

    public void Init(Config config)
    {
        levelData = config.LevelData;
        Icon.Sprite = LoadIcon(levelData);
        NameText.Text = LocalizeText(levelData.LocalizationName, levelData.Level);
        DescriptionText.Text = LocalizeText(levelData.LocalizationDescription);
        CharacterInfoWidgetList.ShowEnemies(levelData);
        ShowRewards(config.State);
        CompletedState.Active = config.State == CellState.Completed;
        ForfeitButtonController.SafeSetActive(!config.PodCompleted);
        ShowRunTime(config.EndTime);
        SetButtonState(config.State);
        SupportMercenaryWidget?.Init();
    }

    /// <summary>At the end of the run the floors above the last checkpoint are lost.</summary>
    private void ShowRunTime(double endTime)
    {
        bool isRunning = ServiceLocator.Require<ITimeProvider>().GetUTCTime() < endTime;
        TimerWidget.SafeSetActive(isRunning);
        TimerWidget.Init(endTime, isRunning ? static () => ServiceLocator.Require<PODManager>().GetActivePOD() : null, LocalizeText("ID_POD_CLIMB_ENDS_IN"));
    }

    private void ShowRewards(CellState state)
    {
        // A floor that was lost with the end of a run has paid its first win already.
        bool isFirstWin = ServiceLocator.Require<PODManager>().GetUserPOD()?.BattleTimeMap.ContainsKey(levelData.ID) != true;
        List<GamedataKeyValueStringInteger> rewards = state == CellState.Completed
            ? []
            : [.. levelData.GetStarReward(0) ?? [], .. levelData.RewardItems, .. isFirstWin ? levelData.FirstTimeRewardItems : []];
        RewardListView.Init(rewards);
        _RewardsHeading.SafeSetActive(rewards.Count > 0);
    }
}
