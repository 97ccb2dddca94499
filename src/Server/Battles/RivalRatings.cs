namespace Brask.Server;

/// <summary>A player's ratings. The first fights are kind, and a castle is harder to take than its owner's party is to beat.</summary>
internal sealed class RivalRatings
{
    public RivalRating Coliseum { get; set; } = new() { Percent = 75 };
    public RivalRating Siege { get; set; } = new() { Percent = 62 };
}
