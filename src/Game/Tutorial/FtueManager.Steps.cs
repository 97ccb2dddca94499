using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.Managers.FtueStep;

namespace Brask.Sarvik.Managers;

// One step: it waits for its delay and its targets, shows what to do, waits for its event, acts and ends.
public sealed partial class FtueManager
{
    private FteBlockerType _BlockerType;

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
        var step = run.Step = new(data) { Screen = run.Type == FteType.LEVEL || FtueHints.ScreenInFront is HubUIController or { IsClosing: true } ? null : FtueHints.ScreenInFront };
        step.Pass = Run(RunStepPass(step));
    }

    protected override void OnFrame()
    {
        hints.Update(isFollowed: CurrentTutorialType == FteType.LEVEL
            && progress.Running?.Step is { State: StepState.Waiting, Data.DialogTooltipConfig: not null });
        if (progress.Running?.Step is not { State: StepState.Waiting } step)
            return;
        if (step.Data.BufferEvent && bufferedEvents.Remove(step.Data.EventId))
            ExecuteCurrentStep(step);
        else
            WatchTargets(step);
    }

    private IEnumerator<Wait> RunStepPass(FtueStep step)
    {
        // A target that appears late begins the step again, with its delay: its screen may still be moving in.
        while (true)
        {
            if (step.Data.StepDelay > 0)
                yield return Wait.Seconds(step.Data.StepDelay / 1000);
            // Until its pictures are ready, a window waits off screen: speech would point there, and a hint lie over its controls.
            foreach (var window in FindWindows(step))
                yield return Wait.Until(() => window.Live() is null or { IsIntroComplete: true } or { IsClosing: true });
            // A lifted button could be pressed a second time while the first press is being answered.
            if (IsLoading && step.Data.ComponentConfigs.Exists(static config => config.Force))
            {
                yield return Wait.Until(static () => !IsLoading);
                continue;
            }
            // The pause would lie below a battle's hint.
            if (CurrentTutorialType == FteType.LEVEL && step.Data.CalloutText != "")
                yield return Wait.Until(static () => FtueHints.ScreenInFront is null or CombatHudController);
            var missing = FindMissingTargets(step.Data);
            if (missing.Count == 0)
                break;
            yield return Wait.For(WaitForTargets(step, missing));
        }
        SetUpComponents(step);
        ShowBlocker(step.Data);
        WaitForEventOrExecute(step);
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
        if (data.CalloutText != "" && step.Screen != null && step.Screen != FtueHints.ScreenInFront)
        {
            // The player didn't wait for the hint. It comes the next time.
            GiveUp();
            return;
        }
        step.State = StepState.Executing;
        step.StopListening();
        EndMultiStepBlocker(data);
        if (data.PopupTemplate != "")
            WindowsManager.Open(data.PopupTemplate, UILayer.POPUP);
        if (data.CalloutText != "")
            hints.Show(data.CalloutText);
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
