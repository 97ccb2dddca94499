using System.Globalization;

namespace Brask.Server;

/// <summary>The replays that players' developer tools upload. The newest are kept.</summary>
public sealed class ReplaysFeature : ServerFeature
{
    private const int MaxReplays = 20;

    /// <summary>Of all players. A replay can have megabytes, and a full disk would stop the server.</summary>
    private const int MaxReplaysInAll = 100;

    /// <summary>Some minutes of a battle. Everybody waits while a longer one is stored, for half a second at the worst.</summary>
    private const int MaxLength = 1 << 20;

    /// <summary>Of all replays in one answer.</summary>
    private const int MaxListedLength = 2 << 20;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-replay/save", Save, storeAnswer: false, bringsReplay: true);
        routes.Add("/user-replay/get-time", List, storeAnswer: false);
    }

    private static Replay Save(PlayerCall call, Replay replay)
    {
        if (string.IsNullOrEmpty(replay.data))
            throw Refusal.BadRequest();
        if (replay.data.Length > MaxLength)
            throw Refusal.TooLarge();
        replay.ID = call.NewId();
        GiveEachADocument(call.Player);
        call.Store.Put(GetKey(call.Player, replay), new UploadedReplay(call.NowSeconds, replay));
        call.Store.KeepNewest<UploadedReplay>(GetPrefix(call.Player), MaxReplays);
        call.Store.KeepNewest<UploadedReplay>("", MaxReplaysInAll);
        return replay;
    }

    /// <returns>The newest ones that fit into an answer, oldest first.</returns>
    private static Replays List(PlayerCall call, string startTime, string endTime)
    {
        double start = ParseTime(startTime), end = ParseTime(endTime);
        GiveEachADocument(call.Player);
        int length = 0;
        var newestFirst = call.Store.Keys<UploadedReplay>(GetPrefix(call.Player)).AsEnumerable().Reverse()
            .Select(call.Store.FindWhole<UploadedReplay>).OfType<UploadedReplay>()
            .Where(upload => start <= upload.Time && upload.Time <= end)
            .TakeWhile(upload => (length += upload.Replay.data.Length) <= MaxListedLength);
        return new() { ReplayList = [.. newestFirst.Reverse().Select(upload => upload.Replay)] };
    }

    /// <summary>Older saved games hold a player's replays in one document.</summary>
    private static void GiveEachADocument(Player player)
    {
        var store = player.Call.Store;
        store.Find<UploadedReplays>(player.Id)?.ForEach(upload => store.Put(GetKey(player, upload.Replay), upload));
        store.Remove<UploadedReplays>(player.Id);
    }

    private static string GetPrefix(Player player) => $"{player.Id}/";

    /// <summary>The replays' ids ascend, and so tell their age.</summary>
    private static string GetKey(Player player, Replay replay) => GetPrefix(player) + replay.ID;

    /// <param name="text">A Unix timestamp in seconds, or a date, which is in UTC unless it names an offset.</param>
    private static double ParseTime(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double seconds) ? seconds
        : DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time.ToUnixTimeSeconds()
        : throw Refusal.BadRequest();

    private sealed record UploadedReplay(double Time, Replay Replay);

    private sealed class UploadedReplays : List<UploadedReplay>;
}
