using Brask.Client.Gamedata;
using static Brask.Sarvik.Managers.FtueManager;

namespace Brask.Sarvik.Managers;

/// <summary>One run through a sequence of the tutorial.</summary>
public sealed class FtueRun(IReadOnlyList<FTEData> steps, FteType type)
{
    public IReadOnlyList<FTEData> Steps => steps;

    public FteType Type => type;

    /// <summary>Of the current step. It equals the number of steps when all are done.</summary>
    public int Index { get; set; }

    public FTEData? CurrentStep => steps.ElementAtOrDefault(Index);

    /// <summary>What the current step shows and waits for.</summary>
    internal FtueStep? Step { get; set; }
}
