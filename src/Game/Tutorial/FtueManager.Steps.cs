using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.Managers.FtueStep;

namespace Brask.Sarvik.Managers;

// One step: it waits for its delay and its targets, shows what to do, waits for its event, acts and ends.
public sealed partial class FtueManager
{
    private const float SearchSeconds = 1;
    private const float ResizeSeconds = 0.3f;

    private FteBlockerType _BlockerType;
    private double nextSearch;

    /// <summary>When the window has probably got its new shape.</summary>
    private double? resizedAt;

    /// <summary>The player has left the way that the tutorial shows.</summary>
    private static bool IsBackInHub => WindowsManager.Instance?.GetTopWindowConfig()?.winController is HubUIController { IsClosing: false };

    /// <summary>The tutorial's own block doesn't count.</summary>
    private static bool IsLoading =>
        WindowsManager.GetWindowCountForLayer(UILayer.LOADING) > (WindowsManager.FindLoading(LoadingViewType.FTE) == null ? 0 : 1);

    /// <summary>Begins the current step from its start, or completes the sequence after the last one.</summary>
    public void ProcessCurrentStep()
    {
        if (progress.Running is not { } run)
        {
            CleanUp();
            return;
        }
        run.Step?.End();
        run.Step = null;
        if (run.CurrentStep is not { } data)
        {
            CompleteCurrentSequence(force: false, continueToNextSequence: true);
            return;
        }
        CrashReporter.SetKey(CrashReportKey, GetCurrentStepId());
        var step = run.Step = new(data);
        step.Pass = Run(RunStepPass(step));
    }

    protected override void OnFrame()
    {
        if (progress.Running?.Step is not { State: StepState.Waiting } step)
            return;
        if (step.Data.BufferEvent && bufferedEvents.Remove(step.Data.EventId))
            ExecuteCurrentStep(step);
        else if (Clock.RealNow >= resizedAt)
            FollowTargets(step);
        else if (Clock.RealNow >= nextSearch && CurrentTutorialType != FteType.LEVEL)
            CheckTargets(step);
        else if (Clock.RealNow >= nextSearch && step.HasLostTarget)
            FindLostTargets(step);
    }

    private void WaitForNewShape() => resizedAt = Clock.RealNow + ResizeSeconds;

    /// <summary>In a window of another shape, speech and light have to move to where the targets are now.</summary>
    private void FollowTargets(FtueStep step)
    {
        resizedAt = null;
        if (!step.HasLostTarget)
            FindLostTargets(step);
    }

    /// <summary>While nothing but the target can be pressed, the player must be able to press that.</summary>
    private void CheckTargets(FtueStep step)
    {
        nextSearch = Clock.RealNow + SearchSeconds;
        if (WindowsManager.GetWindowCountForLayer(UILayer.LOADING) > 0)
            return;
        bool isLost = step.HasLostTarget;
        if (!isLost && step.CanPressTargets)
            step.FailedSearches = 0;
        else if (isLost && FindMissingTargets(step.Data).Count == 0 && CanPressAll(step.Data))
            FindLostTargets(step);
        else if (++step.FailedSearches < FtueStep.MaxFailedSearches)
            return;
        else if (!isLost)
            step.GiveUpTargets();
        else if (IsBackInHub)
            StartAgain();
    }

    /// <param name="step">None of its targets is missing.</param>
    private static bool CanPressAll(FTEData step)
    {
        foreach (var (path, config) in step.ComponentPaths.Zip(step.ComponentConfigs))
        {
            if (config is { Force: true, IsWorldSpace: false } && !FtueTargets.CanPress(FindComponentTransform(path)!))
                return false;
        }
        return true;
    }

    /// <summary>Leads the player from the hub again, to whatever he has not done yet.</summary>
    private void StartAgain()
    {
        GiveUp();
        CheckAndStartSequence("fte_hub", isPrefix: true);
    }

    /// <summary>Only a decorated button announces its clicks, so the step might wait for ever.</summary>
    private void FindLostTargets(FtueStep step)
    {
        nextSearch = Clock.RealNow + SearchSeconds;
        if (FindMissingTargets(step.Data).Count > 0)
            return;
        step.CloseSpeech();
        step.EndComponents();
        SetUpComponents(step);
    }

    private static List<FteComponentPath> FindMissingTargets(FTEData step) =>
        [.. step.ComponentPaths.Take(step.ComponentConfigs.Count).Where(IsMissing)];

    private static bool IsMissing(FteComponentPath path) => FindComponentTransform(path) == null;

    private static SceneObject? FindComponentTransform(FteComponentPath path)
    {
        if (path.IndexPath != "")
            return WindowsManager.GetTransformFromIndexPath(path.IndexPath, path.ParentPath)?.Object;
        if (path.ParentPath != "")
            return Scenes.Find(path.ParentPath);
        return path.DynamicTag == "" ? null : Scenes.FindByTag(path.DynamicTag);
    }

    private IEnumerator<Wait> RunStepPass(FtueStep step)
    {
        // A target that appears late begins the step again, with its delay: its screen may still be moving in.
        while (true)
        {
            if (step.Data.StepDelay > 0)
                yield return Wait.Seconds(step.Data.StepDelay / 1000);
            // Until its pictures are ready, a window waits off screen, and the speech would point there.
            foreach (var window in FindWindows(step.Data))
                yield return Wait.Until(() => window.Live() is null or { IsIntroComplete: true } or { IsClosing: true });
            // A lifted button could be pressed a second time while the first press is being answered.
            if (IsLoading && step.Data.ComponentConfigs.Exists(static config => config.Force))
            {
                yield return Wait.Until(static () => !IsLoading);
                continue;
            }
            var missing = FindMissingTargets(step.Data);
            if (missing.Count == 0)
                break;
            LogMissing(missing);
            for (int searches = 0; missing.Count > 0;)
            {
                yield return Wait.Seconds(SearchSeconds);
                missing.RemoveAll(path => !IsMissing(path));
                step.FailedSearches = missing.Count > 0 ? step.FailedSearches + 1 : 0;
                searches = IsBackInHub ? searches + 1 : 0;
                if (missing.Count > 0 && searches > 1 && CurrentTutorialType != FteType.LEVEL)
                {
                    StartAgain();
                    yield break;
                }
            }
        }
        SetUpComponents(step);
        ShowBlocker(step.Data);
        WaitForEventOrExecute(step);
    }

    private static List<WindowController> FindWindows(FTEData step) =>
        [.. step.ComponentPaths.Select(static path => FindComponentTransform(path)?.GetInParents<WindowController>()).OfType<WindowController>()];

    // Index paths log what they lack themselves.
    private static void LogMissing(List<FteComponentPath> targets)
    {
        foreach (var target in targets)
        {
            if (target.IndexPath == "")
                LogManager.Log(target.ParentPath != "" ? "Could not find parent: " + target.ParentPath : "Failed to find object with dynamic tag " + target.DynamicTag);
        }
    }

    private static void SetUpComponents(FtueStep step)
    {
        var data = step.Data;
        SceneObject? firstTarget = null;
        for (int i = 0; i < data.ComponentPaths.Count; i++)
        {
            if (i >= data.ComponentConfigs.Count)
            {
                LogManager.Log($"Invalid component configs for fte id: {data.ID}, and step: {data.Sequence}");
                continue;
            }
            var target = FindComponentTransform(data.ComponentPaths[i])!;
            step.StartFtueComponent(target, data.ComponentConfigs[i]);
            firstTarget ??= target;
        }
        if (data.DialogTooltipConfig is not { } speech)
            return;
        if (firstTarget != null)
            step.OpenSpeech(speech, firstTarget.Transform);
        else
            LogManager.Log($"No component configs with dialog tooltip for fte id: {data.ID}, and step: {data.Sequence}");
    }

    private void WaitForEventOrExecute(FtueStep step)
    {
        var data = step.Data;
        if (data.EventId == "")
        {
            if (data.EventOnly)
            {
                LogManager.Log($"No event id for event only step. Id: {data.ID}, sequence: {data.Sequence}");
                GiveUp();
                return;
            }
            ExecuteCurrentStep(step);
            return;
        }
        step.State = StepState.Waiting;
        if (data.BufferEvent)
        {
            if (bufferedEvents.Remove(data.EventId))
                ExecuteCurrentStep(step);
            return;
        }
        ListenForEvent(step);
        if (data.EventOnly)
            EndMultiStepBlocker(data);
    }

    private void ListenForEvent(FtueStep step) => step.Listen(() =>
    {
        if (step.Data.EventOnly)
            StartNextStep(step);
        else
            ExecuteCurrentStep(step);
    });

    private void ExecuteCurrentStep(FtueStep step)
    {
        if (progress.Running?.Step != step)
            return;
        var data = step.Data;
        step.State = StepState.Executing;
        step.StopListening();
        EndMultiStepBlocker(data);
        if (data.PopupTemplate != "")
            WindowsManager.Open(data.PopupTemplate, UILayer.POPUP);
        if (data.CalloutText != "")
            GlobalCalloutsController.ShowCallout(
                Texts.Localize(data.CalloutText),
                GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.TOP),
                CoreConst.FTE_CALLOUT_TEMPLATE);
        foreach (string id in data.BroadcastEvents)
            GameEventsManager.Instance.BroadcastMessage(id);
        // A listener may have ended the sequence.
        if (progress.Running?.Step == step)
            PlayMedium(step);
    }

    private void StartNextStep(FtueStep step)
    {
        if (progress.Parked?.Step == step)
            step.State = StepState.Done;
        if (progress.Running is not { } run || run.Step != step)
            return;
        if (_BlockerType == FteBlockerType.SingleStep)
            HideBlocker();
        step.End();
        CompleteStep(step.Data);
        run.Index++;
        ProcessCurrentStep();
    }

    private void CompleteStep(FTEData step)
    {
        if (step.Checkpoint && CurrentTutorialType != FteType.LEVEL)
            SettingsManager.Instance?.CompleteFteId(step.ID);
        if (SendFTEStepAnalytics)
            ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(
                new FTEStep_AnalyticEvent(step.ID, step.Sequence.ToString(System.Globalization.CultureInfo.InvariantCulture), step.ASequence));
    }

    private void ShowBlocker(FTEData data)
    {
        if (data.BlockerStatus is not (FteBlockerType.SingleStep or FteBlockerType.BeginMultiStep))
            return;
        _BlockerType = data.BlockerStatus;
        WindowsManager.ShowLoading(LoadingViewType.FTE, blockInput: true, alwaysShow: true);
    }

    private void EndMultiStepBlocker(FTEData data)
    {
        if (data.BlockerStatus == FteBlockerType.EndMultiStep)
            HideBlocker();
    }

    private void HideBlocker()
    {
        _BlockerType = FteBlockerType.None;
        WindowsManager.HideLoading(LoadingViewType.FTE);
    }
}
