/*
 * Adds recording, saving, uploading and loading of battle replays to SimReplay as static extension
 * members. SaveReplay serializes a simulation, names the result and passes the text to
 * UploadReplay on request; LoadReplay reads and parses a file and can send its text on the same
 * way. Failures to serialize, to read the file or to reach the server are logged and reported as
 * null or false.
 */
using System.Globalization;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Simulation;

namespace Brask;

/// <summary>The client's side of <see cref="SimReplay"/>: recording, files and uploads.</summary>
public static class SimReplayStorage
{
    /// <summary>
    /// The invariant culture keeps this text independent of the machine's regional settings.
    /// </summary>
    private static readonly string buildNumber = BuildInfo.CL.ToString(CultureInfo.InvariantCulture);

    extension(SimReplay)
    {
        /// <summary>Records the battle with this client's build number and game-data version.</summary>
        public static SimReplay.SimReplayData Record(SimSystem sim) => new(sim, GamedataManager.Instance?.Version ?? "", buildNumber);

        /// <returns>The replay's name; null when the record can't be serialized.</returns>
        public static string? SaveReplay(SimSystem sim, string gameDataVersion, string clientVersion, Action<bool>? onUploaded, bool upload)
        {
            string text;
            // Serialization comes first, so a failure ends the call before anything is named or
            // sent, and onUploaded still hears of it.
            try
            {
                text = SimReplay.ToJson(new(sim, gameDataVersion, clientVersion));
            }
            catch (Newtonsoft.Json.JsonException failure)
            {
                LogManager.LogError($"The replay can't be written: {failure.Message}");
                onUploaded?.Invoke(false);
                return null;
            }
            string name = SimReplay.GetReplayName(sim.Dungeon.Data.DungeonID, DateTime.Now);
            // With upload off, a successful call doesn't invoke onUploaded.
            if (upload)
                SimReplay.UploadReplay(name, gameDataVersion, text, onUploaded);
            return name;
        }

        // The numbers have no leading zeros: month 3, day 5 at 9:07 ends in "_3-5_9-7". Two
        // replays of one dungeon within the same minute get the same name.
        public static string GetReplayName(string? dungeonId, DateTime time) =>
            $"SimReplay_{dungeonId}_{time.Month}-{time.Day}_{time.Hour}-{time.Minute}";

        public static void UploadReplay(string filename, string? gameDataVersion, string text, Action<bool>? onUploaded = null)
        {
            // Without a service, onUploaded gets false before this method returns.
            if (ServiceLocator.Get<ReplayService>() is not { } service)
            {
                LogManager.LogError("REPLAY: upload - error - there is no server");
                onUploaded?.Invoke(false);
                return;
            }
            // LoadReplay passes a whole path, of which only the file name is sent. The client
            // version is that of the running build, also for a replay loaded from a file.
            var replay = new Replay
            {
                filename = Path.GetFileName(filename),
                gameDataVersion = gameDataVersion ?? "",
                clientVersion = buildNumber,
                data = text,
            };
            service.Save(replay, (error, _) =>
            {
                if (error != null)
                    LogManager.LogError($"REPLAY: upload - error - {error.message}");
                onUploaded?.Invoke(error == null);
            });
        }

        /// <returns>Null without a path, and for a file that is unreadable or damaged, which is logged.</returns>
        public static SimReplay.SimReplayData? LoadReplay(string? path, bool upload = false)
        {
            if (string.IsNullOrEmpty(path) || ReadFile(path) is not { } text)
                return null;
            var replay = SimReplay.ParseReplayJson(text, path);
            // Only a text that could be parsed is uploaded, exactly as it was read. Without a
            // service the upload is skipped and the replay is still returned.
            if (upload && replay != null && ServiceLocator.Get<ReplayService>() != null)
                SimReplay.UploadReplay(path, replay.GameDataVersion, text);
            return replay;
        }
    }

    private static string? ReadFile(string path)
    {
        // Other exceptions, such as the ArgumentException for an invalid path, reach the caller.
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogManager.LogError($"The replay '{path}' can't be read: {failure.Message}");
            return null;
        }
    }
}
