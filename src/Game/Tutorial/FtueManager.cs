using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Runs the tutorial, one sequence of steps at a time. Without an instance, its static members do nothing.</summary>
public sealed partial class FtueManager : Component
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
    private const string MissingManagersMessage = "Gamedata or Settings manager is null";

    private static FtueManager? _instance;

    private readonly FtueProgress progress = new(GetStartRules);
    private readonly FtueHints hints = new();
    private int restarts;

    public static FtueManager? Instance => _instance.Live();

    public static bool InTutorial => Instance?.progress.Running != null;

    /// <summary>The back key would lead away from what the tutorial shows.</summary>
    public static bool HoldsPlayer => Instance?.progress.Running is { Step: not { HasLetGo: true } } run && !LetsFight(run);

    public static FteType CurrentTutorialType => Instance?.progress.Running?.Type ?? FteType.NONE;

    /// <summary>Whether ended steps are reported to the server.</summary>
    public static bool SendFTEStepAnalytics => GameConstants.Table?.GetBoolConstant("send_fte_step_analytics", true) != false;

    private static FTEWrapper? Table => ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.FTE;

    private static List<string> CompletedIds => SettingsManager.Instance?.GetCompletedFteIds() ?? [];

    public static FTEData? GetCurrentStep() => Instance?.progress.Running?.CurrentStep;

    public static string GetCurrentStepId() => Instance?.progress.Running is { CurrentStep: { } step } run ? $"{step.ID}, step {run.Index}" : "";

    /// <param name="isPrefix">Starts the first available sequence whose id begins with <paramref name="id"/>.</param>
    public static bool CheckAndStartSequence(string id, bool isPrefix) =>
        VimoBootParams.FTEEnabled && Instance?.CheckAndStartSequenceInternal(id, isPrefix, FteType.NORMAL) == true;

    /// <summary>Continues a series of sequences that has been begun elsewhere: it never starts the first of the prefix.</summary>
    public static bool CheckAndStartContextualSequence(string id) =>
        VimoBootParams.FTEEnabled && Instance?.CheckAndStartSequenceInternal(id, isPrefix: true, FteType.CONTEXTUAL) == true;

    /// <summary>Starts even when the tutorial is switched off, and parks a running sequence.</summary>
    public static bool CheckAndStartLevelSequence(string id) => Instance?.CheckAndStartSequenceInternal(id, isPrefix: true, FteType.LEVEL) == true;

    public static bool HasCompletedCastle() =>
        Instance is { } runner && (!VimoBootParams.FTEEnabled || runner.HasCompletedSequenceByPrefix("fte_castle_new"));

    public static void ForceCompleteCurrentSequence(bool continueToNextSequence) => Instance?.CompleteCurrentSequence(force: true, continueToNextSequence);

    public static void CompleteLevelTutorial()
    {
        if (Instance is not { progress.Running.Type: FteType.LEVEL } runner)
            return;
        runner.CleanUp();
        runner.RestoreParkedSequence();
    }

    /// <summary>Call it when a screen turns to something else without being left. A hint that was only about to come is shown another time.</summary>
    public static void DropHint()
    {
        if (Instance is not { } runner || CurrentTutorialType == FteType.LEVEL)
            return;
        runner.hints.Close();
        if (runner.progress.Running?.Step is { State: FtueStep.StepState.Preparing, Data: { CalloutText: not "", EventId: "" } })
            runner.GiveUp();
    }

    /// <summary>For a restart of the game, after which nothing can go on where it was.</summary>
    public static void ForceCleanUp()
    {
        if (Instance is not { } runner)
            return;
        runner.restarts++;
        WindowsManager.HideAllLoading();
        runner.progress.Parked?.Step?.End();
        runner.progress.ForgetParked();
        runner.CleanUp();
    }

    /// <summary>True also when no sequence has the prefix.</summary>
    public bool HasCompletedSequenceByPrefix(string prefix) => Table?.GetIdsFromPrefix(prefix).TrueForAll(CompletedIds.Contains) == true;

    public void CompleteCurrentSequence(bool force, bool continueToNextSequence)
    {
        if (progress.Running is not { Steps: [.., var lastStep] } run || (!force && run.Index != run.Steps.Count))
        {
            LogManager.Log(progress.Running == null ? "Cannot complete an empty sequence." : "Invalid index, there may be an error in the steps somewhere.");
            CleanUp();
            return;
        }
        ReportIfLast(lastStep);
        CleanUp();
        bool hasNext = continueToNextSequence && lastStep.NextId != "" && CheckAndStartSequenceInternal(lastStep.NextId, isPrefix: false, run.Type);
        if (!hasNext && run.Type == FteType.LEVEL)
            RestoreParkedSequence();
        ShowWaitingNotifications();
    }

    /// <summary>Ends the running sequence without recording it. A parked one stays.</summary>
    public void CleanUp()
    {
        WindowsManager.HideLoading(LoadingViewType.FTE);
        progress.Running?.Step?.End();
        progress.End();
        CrashReporter.SetKey(CrashReportKey, "None");
    }

    protected override void OnCreate()
    {
        _instance = this;
        Screen.Changed.Add(WaitForNewShape);
    }

    protected override void OnDestroy()
    {
        Screen.Changed.Remove(WaitForNewShape);
        bufferListeners.Dispose();
        progress.Running?.Step?.StopListening();
    }

    /// <summary>In a battle most steps only point at something, or wait for its end. The player fights on, and may pause.</summary>
    private static bool LetsFight(FtueRun run) => CombatGameManager.Instance is { GameState: CombatGameManager.GameStates.RUNNING or CombatGameManager.GameStates.ENDING }
        && run.Step is { State: not FtueStep.StepState.Executing, Data: { BlockerStatus: FteBlockerType.None } step }
        && !step.ComponentConfigs.Exists(static config => config.Force);

    private static FtueStartRules? GetStartRules()
    {
        if (Table is { } table && SettingsManager.Instance != null)
            return new(table, CompletedIds, id => ServiceLocator.Get<IAchievementProvider>()?.IsAchievementUnlocked(id) == true);
        LogManager.Log(MissingManagersMessage);
        return null;
    }

    /// <summary>For a sequence that can't go on. One that waits behind it can.</summary>
    private void GiveUp()
    {
        if (CurrentTutorialType == FteType.LEVEL)
            CompleteLevelTutorial();
        else
            CleanUp();
        ShowWaitingNotifications();
    }

    /// <summary>A new level isn't celebrated while a tutorial leads the player. The next sequence may begin at once.</summary>
    private static void ShowWaitingNotifications() => App.Post(static () => ServiceLocator.Get<GlobalNotifierManager>()?.CheckNotifications());

    private static void ReportIfLast(FTEData lastStep)
    {
        if (lastStep.ID == GameConstants.GetString("fte_last_step"))
            ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new FTEComplete_AnalyticEvent());
    }

    private bool CheckAndStartSequenceInternal(string id, bool isPrefix, FteType type)
    {
        var interrupted = progress.Running;
        if (!progress.TryStart(id, isPrefix, type))
            return false;
        // A blocked screen would keep the player from what comes first now.
        if (interrupted != null)
            HideBlocker();
        if (interrupted != null && interrupted == progress.Parked)
            Suspend(interrupted.Step);
        else
            interrupted?.Step?.End();
        ProcessCurrentStep();
        return true;
    }
}
