using Brask.Client.Gamedata;
using static Brask.Sarvik.Managers.FtueManager;

namespace Brask.Sarvik.Managers;

/// <summary>Which sequence of the tutorial runs, how far it has come, and which one waits until a level tutorial is over.</summary>
/// <param name="rules">Null while the game data or the player's settings are missing.</param>
public sealed class FtueProgress(Func<FtueStartRules?> rules)
{
    public FtueRun? Running { get; private set; }

    public FtueRun? Parked { get; private set; }

    /// <summary>Only a level tutorial may interrupt a sequence, which is then parked.</summary>
    public bool TryStart(string id, bool isPrefix, FteType type)
    {
        if (Running != null && type != FteType.LEVEL)
            return false;
        if (rules()?.FindSequence(id, isPrefix, type) is not { } sequence)
            return false;
        if (Running is { Type: not FteType.LEVEL })
            Parked = Running;
        Running = new(sequence, type);
        return true;
    }

    public void End() => Running = null;

    public void ForgetParked() => Parked = null;

    /// <summary>The parked sequence goes on where it was.</summary>
    /// <returns>False if there is none.</returns>
    public bool Restore()
    {
        if (Parked == null)
            return false;
        (Running, Parked) = (Parked, null);
        return true;
    }

    /// <summary>Skips steps, also through the sequences that follow, until a sequence has reached the given step or is over.</summary>
    /// <param name="skip">Called for each skipped step while it is still the current one.</param>
    /// <param name="complete">Called with the last step of each sequence that ends on the way.</param>
    /// <returns>Whether there is a new step to begin.</returns>
    public bool CatchUp(string sequenceId, int step, Action<FTEData> skip, Action<FTEData> complete)
    {
        bool hasSkipped = false, isMet = false;
        while (Running is { CurrentStep: { } current } run)
        {
            isMet |= current.ID == sequenceId;
            if (isMet && (current.ID != sequenceId || run.Index >= step))
                break;
            skip(current);
            run.Index++;
            if (run.CurrentStep == null && !CompleteSkipped(current, complete))
                break;
            hasSkipped = true;
        }
        return hasSkipped;
    }

    private bool CompleteSkipped(FTEData lastStep, Action<FTEData> complete)
    {
        complete(lastStep);
        End();
        return lastStep.NextId != "" && TryStart(lastStep.NextId, isPrefix: false, FteType.NORMAL);
    }
}
