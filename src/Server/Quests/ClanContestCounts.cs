namespace Brask.Server;

/// <summary>The clan contests in which a player was rewarded, and those in which he was his clan's best.</summary>
internal sealed class ClanContestCounts
{
    public int Played { get; set; }

    public int Best { get; set; }

    public void Add(bool wasBest) => (Played, Best) = (Played + 1, Best + (wasBest ? 1 : 0));
}
