namespace Brask.Server;

/// <summary>The lifetime figures of a player's profile.</summary>
internal sealed class BattleCounts
{
    public int Campaign { get; set; }
    public int Sieges { get; set; }
    public int HighestFloor { get; set; }
    public int TowersCleared { get; set; }
}
