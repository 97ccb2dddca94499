/*
 * Keeps an interrupted sequence consistent while another one runs, and moves a sequence forward
 * without playing it. Suspend stops what would advance the step, and RestoreParkedSequence starts
 * it again according to the step's state. CatchUp hands SkipStep and CompleteSkippedSequence to
 * the progress object as callbacks.
 */
using Brask.Client.Gamedata;
using static Brask.Sarvik.Managers.FtueStep;

namespace Brask.Sarvik.Managers;

// A sequence waits until a level tutorial is over, and goes on, perhaps some steps later.
public sealed partial class FtueManager
{
    /// <summary>Fast-forwards to a step, for what the player has already done in a battle.</summary>
    public static void CatchUp(string sequenceId, int step, bool evenIfCompleted)
    {
        if (Instance is not { } runner || (!evenIfCompleted && CompletedIds.Contains(sequenceId)))
            return;
        if (runner.progress.CatchUp(sequenceId, step, runner.SkipStep, runner.CompleteSkippedSequence))
            runner.ProcessCurrentStep();
    }

    private static void Suspend(FtueStep? step)
    {
        step?.StopListening();
        if (step?.State == StepState.Preparing)
            step.Pass?.Stop();
    }

    private void RestoreParkedSequence()
    {
        if (!progress.Restore() || progress.Running is not { } run)
            return;
        CrashReporter.SetKey(CrashReportKey, GetCurrentStepId());
        // An executing step needs nothing, as its medium's callback will advance it. Neither does
        // a waiting buffered one, since OnFrame looks in the buffer.
        switch (run.Step)
        {
            case { State: StepState.Waiting, Data.BufferEvent: false } waiting:
                ListenForEvent(waiting);
                break;
            case { State: StepState.Done } done:
                StartNextStep(done);
                break;
            case null or { State: StepState.Preparing }:
                ProcessCurrentStep();
                break;
        }
    }

    private void SkipStep(FTEData step)
    {
        // Ended and cleared first, so that a late callback of the old step finds no match in
        // StartNextStep.
        progress.Running?.Step?.End();
        progress.Running?.Step = null;
        CompleteStep(step);
        // A skipped step shows and broadcasts nothing, but its level is still loaded.
        CheckLevelLoad(step);
    }

    private void CompleteSkippedSequence(FTEData lastStep)
    {
        ReportIfLast(lastStep);
        CleanUp();
    }
}
