namespace Brask.Simulation;

// Allies walk in a formation behind their leader.
public partial class SimMercAgentRegisters
{
    private FIntVector2 followDestCache;
    private int followDestCacheTick;
    private bool shouldFollowCache;
    private int shouldFollowCacheTick;

    public bool ShouldFollow() => throw new NotImplementedException();

    public FIntVector2 CalculateFollowDest() => throw new NotImplementedException();

    public FIntVector2 CalculateFollowDest(FIntVector2 leaderPosition, FIntVector2 leaderFacing, int index)
        => throw new NotImplementedException();

    /// <summary>The place in the formation before the party stands in a room.</summary>
    public static FIntVector2 CalculateFollowDestOnStart(
        SimSystem sim, FIntVector2 leaderPosition, FIntVector2 leaderFacing, int index)
        => throw new NotImplementedException();

    public static void GetFollowValues(
        SimSystem sim, FIntVector2 leaderFacing, int index, out FIntVector2 vector, ref FIntVector2 position)
        => throw new NotImplementedException();

    public int CalculateFollowSpeed(FIntVector2 followPosition) => throw new NotImplementedException();
}
