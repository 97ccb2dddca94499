using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Runs the tutorial, one sequence of steps at a time. Without an instance, its static members do nothing.</summary>
public sealed partial class FtueManager : Component, IFtueManager
{
    public enum FteType
    {
        NONE = -1,
        NORMAL = 0,
        CONTEXTUAL = 1,

        /// <summary>Hints inside one battle. They interrupt other sequences and are never recorded as completed.</summary>
        LEVEL = 2,
    }

    private const string CrashReportKey = "FTE Step";

    private static FtueManager? _instance;

    private bool _inTutorial;
    private List<FTEData> _currentSequence = [];
    private int _currentIndex;
    private FteType _currentFteType = FteType.NONE;

    public static FtueManager? Instance => _instance.Live();

    public static bool InTutorial => Instance?._inTutorial == true;

    public static FteType CurrentTutorialType => Instance?._currentFteType ?? FteType.NONE;

    bool IFtueManager.InTutorial => _inTutorial;

    private static FTEWrapper? Table => ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.FTE;

    private FTEData? CurrentStep => _currentSequence.ElementAtOrDefault(_currentIndex);

    public static FTEData? GetCurrentStep() => InTutorial ? Instance!.CurrentStep : null;

    public static string GetCurrentStepId() => Instance is { CurrentStep: { } step } runner ? $"{step.ID}, step {runner._currentIndex}" : "";

    public static bool HasCompletedCastle() =>
        Instance is { } runner && (!VimoBootParams.FTEEnabled || runner.HasCompletedSequenceByPrefix("fte_castle_new"));

    public static void ForceCompleteCurrentSequence(bool continueToNextSequence) => Instance?.CompleteCurrentSequence(force: true, continueToNextSequence);

    public static void CompleteLevelTutorial()
    {
        if (Instance is not { _currentFteType: FteType.LEVEL } runner)
            return;
        runner.CleanUp();
        runner.RestoreParkedSequence();
    }

    public static void ForceCleanUp()
    {
        if (Instance is not { } runner)
            return;
        WindowsManager.HideAllLoading();
        runner.CleanUp();
    }

    public void ProcessCurrentStep()
    {
        if (_currentSequence.Count == 0)
            CleanUp();
        else if (_currentIndex >= _currentSequence.Count)
            CompleteCurrentSequence(force: false, continueToNextSequence: true);
        else
            StartStepPass();
    }

    public void CompleteCurrentSequence(bool force, bool continueToNextSequence)
    {
        if (_currentSequence is not [.., var lastStep] || (!force && _currentIndex != _currentSequence.Count))
        {
            LogManager.Log(_currentSequence.Count == 0 ? "Cannot complete an empty sequence." : "Invalid index, there may be an error in the steps somewhere.");
            CleanUp();
            return;
        }
        if (lastStep.ID == GameConstants.GetString("fte_last_step"))
            ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new FTEComplete_AnalyticEvent());

        var endedType = _currentFteType;
        CleanUp();
        if (continueToNextSequence && !string.IsNullOrEmpty(lastStep.NextId))
            CheckAndStartSequenceInternal(lastStep.NextId, isPrefix: false, endedType);
        else if (endedType == FteType.LEVEL)
            RestoreParkedSequence();
    }

    public void CleanUp()
    {
        WindowsManager.HideLoading(LoadingViewType.FTE);
        (_currentSequence, _currentIndex, _inTutorial, _currentFteType) = ([], 0, false, FteType.NONE);
        CrashReporter.SetKey(CrashReportKey, "None");
    }

    protected override void OnCreate()
    {
        _instance = this;
        ServiceLocator.Register<IFtueManager>(this);
    }
}
