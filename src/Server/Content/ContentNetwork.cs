/*
 * Turns a request path into a HostedFile, or null if nothing matches. Serves picks the paths that
 * belong here, and FindAsync then tries the fixed documents, the packed game data, the bundles and
 * the public files in that order. Bundles and public files are each read once, by a background
 * task that the first request for them starts and later ones share. Announce and FindAsync build
 * the game data folder with the same method, so an announced address is one that is answered.
 */
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;

namespace Brask.Server;

/// <summary>What the client fetches without a session: the address list, the version, game data, bundles, pictures and the legal pages.</summary>
internal sealed partial class ContentNetwork(ServerContent content)
{
    /// <summary>
    /// The pattern of DownloadPath spells this prefix out again, so the two must change together.
    /// </summary>
    private const string Root = "/content";

    /// <summary>
    /// This is also the list of what may be fetched: ReadPublicFiles collects only these
    /// extensions, so a .json file in the content folder is not found.
    /// </summary>
    private static readonly Dictionary<string, string> publicFileTypes = new()
    {
        [".png"] = "image/png",
        [".jpg"] = "image/jpeg",
        [".html"] = "text/html; charset=utf-8",
    };

    // Whoever asks while they are being read waits without a thread: thousands may ask at once, and others need one.
    private readonly Lazy<Task<DownloadableBundles>> bundles = new(() => Task.Run(() => new DownloadableBundles(content)));

    /// <summary>By path inside the content folder. They are few and small, and all who fetch one share its bytes.</summary>
    private readonly Lazy<Task<Dictionary<string, HostedFile>>> publicFiles = new(() => Task.Run(() => ReadPublicFiles(content.Folder)));

    public static bool Serves(PathString path) => path == "/version" || path.StartsWithSegments("/servers") || path.StartsWithSegments(Root);

    /// <summary>
    /// The address must come without a slash at its end, as the folder begins with one. The hash is
    /// that of the unpacked tables, not of the gzip bytes behind the url.
    /// </summary>
    public static ResponseGameData Announce(ServerContent content, string address) => new()
    {
        version = content.Version,
        hash = content.TablesHash,
        url = address + GamedataFolder(content) + ServerContent.TablesFile,
    };

    public async Task<HostedFile?> FindAsync(string path, string address)
    {
        if (path == "/version")
            return HostedFile.Json(DescribeServer(address));
        if (AddressListPath().IsMatch(path))
            return HostedFile.Json(new { server = address });
        // Only the current version matches. The rest of the path is a key into files already in
        // memory, so it never reaches the disk.
        if (path.StartsWith(GamedataFolder(content), StringComparison.Ordinal))
            return content.PackedFiles.TryGetValue(path[GamedataFolder(content).Length..], out byte[]? bytes) ? new(bytes) : null;
        // This has to stand before the last step, whose prefix also covers these paths. Any build
        // number will do: /content/zorv_dlc_prod/12/android/Bundles/a.zip looks up Bundles/a.zip.
        if (DownloadPath().Match(path) is { Success: true } download)
            return (await bundles.Value).Find(download.Groups["file"].Value);
        // /content/img/a.png becomes the key img/a.png, as ReadPublicFiles wrote it.
        return path.StartsWith(Root + "/", StringComparison.Ordinal) ? (await publicFiles.Value).GetValueOrDefault(path[Root.Length..].TrimStart('/')) : null;
    }

    private static string GamedataFolder(ServerContent content) => $"{Root}/gamedata/{content.Version}/";

    /// <summary>
    /// Any server name and version number get the same answer, for example /servers/live/1.2.json.
    /// </summary>
    [GeneratedRegex(@"^/servers/\w+/[\d.]+\.json$")]
    private static partial Regex AddressListPath();

    [GeneratedRegex(@"^/content/zorv_dlc_prod/\d+/android/(?<file>.+)$")]
    private static partial Regex DownloadPath();

    private static Dictionary<string, HostedFile> ReadPublicFiles(string folder)
    {
        // Keys get forward slashes on every platform, because they are compared with request
        // paths.
        var files =
            from type in publicFileTypes
            from file in Directory.GetFiles(folder, "*" + type.Key, SearchOption.AllDirectories)
            select (Path.GetRelativePath(folder, file).Replace('\\', '/'), new HostedFile(File.ReadAllBytes(file), type.Value));
        return files.ToDictionary();
    }

    private ServerVersionInfo DescribeServer(string address)
    {
        var gamedata = Announce(content, address);
        return new()
        {
            GameHostUrl = address,
            Version = AppVersion.APP_VERSION,
            Branch = "local",
            IncrementalVersion = "1",
            ZorvUrl = address,
            DlcHost = address + Root,
            GameData = [new() { Version = gamedata.version, Hash = gamedata.hash, Url = gamedata.url }],
        };
    }
}
