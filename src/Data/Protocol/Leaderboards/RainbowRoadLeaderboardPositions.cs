/*
 * Wraps the Rainbow Road positions; when they are absent, both read 0.
 */
namespace Brask.Client;

public sealed class RainbowRoadLeaderboardPositions : Response
{
    public RainbowRoadScores Positions { get; set; } = new();
}
