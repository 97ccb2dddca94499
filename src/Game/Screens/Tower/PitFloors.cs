using Brask.Client.Gamedata;
using Brask.Client.Model;
using static Brask.Sarvik.UI.PitOfDespairFloorCellController;

namespace Brask.Sarvik.UI;

/// <summary>How far the player has come in the tower.</summary>
public static class PitFloors
{
    public readonly record struct Floor(ChapterLevelData Level, CellState State, bool IsCheckpoint);

    /// <summary>A floor counts as completed only if all floors below it are.</summary>
    /// <param name="levels">Lowest first.</param>
    public static List<Floor> Build(IEnumerable<ChapterLevelData> levels, UserPitOfDespair run, int checkpoints)
    {
        var floors = new List<Floor>();
        bool isUnbroken = true;
        foreach (var level in levels)
        {
            bool isWon = run.ActiveLevelMap.GetValueOrDefault(level.ID)?.HasBeenPlayed == true;
            var state = !isUnbroken ? CellState.Locked : isWon ? CellState.Completed : CellState.Current;
            isUnbroken &= isWon;
            floors.Add(new(level, state, IsCheckpoint(level.Level, checkpoints)));
        }
        return floors;
    }

    /// <summary>What a fight on the floor costs in road keys. Most floors ask for none, and say nothing of them.</summary>
    public static string GetEnergyText(ChapterLevelData level) => level.Cost > 0 ? $"{Const.INLINE_ICON_ENERGY}{level.Cost}" : "";

    /// <param name="checkpoints">How many floors lie between two of them; below 0, every floor is one.</param>
    public static bool IsCheckpoint(int floor, int checkpoints) => checkpoints == 0 ? floor == 0 : floor % checkpoints == 0;

    /// <returns>The highest checkpoint below the floor that comes next; 0 if there is none.</returns>
    public static int FindLanding(ChapterLevelData? next, int checkpoints) =>
        Enumerable.Range(0, next?.Level ?? 0).LastOrDefault(floor => IsCheckpoint(floor, checkpoints));
}
