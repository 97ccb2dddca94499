/*
 * Holds the outcome of a battle so that two runs of it can be compared. CompareSimResults sets one
 * flag for each number that differs, and IsDesync reduces the flags to yes or no.
 */
namespace Brask.Simulation;

/// <summary>What the game server is told about a finished battle.</summary>
public sealed class SimResultState
{
    public int MatchResult;
    public int TotalTicks;
    public long InputHash;
    public long MatchEndHash;
    public string? InputJson;
    public List<string> RevivePotions = [];

    /// <summary>
    /// Powers of two, so differences add up: a wrong tick count and end hash give 2 + 8 = 10.
    /// </summary>
    [Flags]
    public enum DesyncStatus
    {
        InSync = 0,
        MatchResult = 1,
        TotalTicks = 2,
        InputHash = 4,
        MatchEndHash = 8,
    }

    /// <summary>
    /// InputJson and RevivePotions are left out of the comparison.
    /// </summary>
    public DesyncStatus CompareSimResults(SimResultState other) =>
        (MatchResult != other.MatchResult ? DesyncStatus.MatchResult : 0)
        | (TotalTicks != other.TotalTicks ? DesyncStatus.TotalTicks : 0)
        | (InputHash != other.InputHash ? DesyncStatus.InputHash : 0)
        | (MatchEndHash != other.MatchEndHash ? DesyncStatus.MatchEndHash : 0);

    public static bool IsDesync(DesyncStatus status) => status != DesyncStatus.InSync;
}
