/*
 * Pairs the player's value with that of the clan, each 0 by default.
 */
namespace Brask.Client;

public sealed class RainbowRoadScores : Response
{
    public int User { get; set; }

    public int Guild { get; set; }
}
