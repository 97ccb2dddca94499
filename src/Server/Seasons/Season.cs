namespace Brask.Server;

/// <summary>One period of something that repeats: a siege season, a coliseum, a tower, a contest and the like.</summary>
/// <param name="Kind">A key of content/server/seasons.json.</param>
/// <param name="RowId">Its row in the game data.</param>
/// <param name="Start">A Unix timestamp in seconds, as is <paramref name="End"/>.</param>
public sealed record Season(string Kind, string RowId, long Start, long End)
{
    public string Id => FormattableString.Invariant($"{RowId}_{DateTime.UnixEpoch.AddSeconds(Start):yyyyMMdd}");

    public bool IsRunning(ServerCall call) => Start <= call.NowSeconds && call.NowSeconds < End;
}
