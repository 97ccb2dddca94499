using System.Globalization;

namespace Brask.Server;

/// <summary>The replays that a player's developer tools upload. The newest are kept.</summary>
public sealed class ReplaysFeature : ServerFeature
{
    private const int MaxReplays = 20;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-replay/save", Save);
        routes.Add("/user-replay/get-time", List, storeAnswer: false);
    }

    private static Replay Save(PlayerCall call, Replay replay)
    {
        if (string.IsNullOrEmpty(replay.data))
            throw Refusal.BadRequest();
        replay.ID = call.NewId();
        var uploads = call.Player.State<UploadedReplays>();
        uploads.Add(new(call.NowSeconds, replay));
        uploads.RemoveRange(0, Math.Max(0, uploads.Count - MaxReplays));
        return replay;
    }

    private static Replays List(PlayerCall call, string startTime, string endTime)
    {
        double start = ParseTime(startTime), end = ParseTime(endTime);
        var uploads = call.Player.State<UploadedReplays>().FindAll(upload => start <= upload.Time && upload.Time <= end);
        return new() { ReplayList = uploads.ConvertAll(upload => upload.Replay) };
    }

    /// <param name="text">A Unix timestamp in seconds, or a date, which is in UTC unless it names an offset.</param>
    private static double ParseTime(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double seconds) ? seconds
        : DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time.ToUnixTimeSeconds()
        : throw Refusal.BadRequest();

    private sealed record Upload(double Time, Replay Replay);

    private sealed class UploadedReplays : List<Upload>;
}
