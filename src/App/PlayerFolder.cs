using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>
/// Where the player's identities, session, settings and downloads are. Each joined server has a folder of its own, named after
/// the address that the player typed: nothing that one server hears or sends reaches another.
/// </summary>
public sealed class PlayerFolder
{
    private const string DraftEnding = ".draft";

    private readonly string root;
    private readonly string? joinedServer;
    private readonly string servers;

    /// <param name="root">The folder for the game's own server.</param>
    /// <param name="joinedServer">Null for the own one.</param>
    public PlayerFolder(string root, string? joinedServer)
    {
        (this.root, this.joinedServer) = (root, joinedServer);
        servers = Path.Combine(root, "servers");
        Location = joinedServer == null ? root : Path.Combine(servers, GetName(new(joinedServer)));
        NewerSettings = FindNewerSettings();
    }

    public string Location { get; }

    /// <summary>The settings that were changed last on this machine; null if they are those of this folder.</summary>
    public string? NewerSettings { get; }

    /// <summary>
    /// What the player had until each server got a folder: every server on which he had played has heard these identities. A
    /// newer installation has none.
    /// </summary>
    public string EarlierPlayer => Path.Combine(servers, "earlier");

    /// <summary>Whoever has played on a joined server before it had a folder keeps his player there.</summary>
    /// <exception cref="IOException">The disk is full, or something else is in the way.</exception>
    /// <exception cref="UnauthorizedAccessException">The game may not write there.</exception>
    public void Prepare()
    {
        if (!Directory.Exists(EarlierPlayer))
            CopyPlayer(root, EarlierPlayer);
        if (joinedServer != null && !Directory.Exists(Location) && FindKnownServer(EarlierPlayer) == joinedServer)
            CopyPlayer(EarlierPlayer, Location);
    }

    /// <summary>The port is always part of it, so no two servers share a name. Windows allows no colon in one.</summary>
    private static string GetName(Uri server) => $"{server.Host.Replace(':', '-')}_{server.Port}";

    private static string GetSettings(string folder) => Path.Combine(Device.GetDataFolder(folder), Prefs.FileName);

    /// <returns>
    /// The address of a server on which this folder's player was; empty if none is known. It needn't be the last: tables that
    /// several servers share are downloaded only once.
    /// </returns>
    private static string FindKnownServer(string folder) =>
        Uri.TryCreate(Prefs.GetTextFrom(GetSettings(folder), GamedataManager.LastUrlKey), UriKind.Absolute, out var tables)
            ? ServiceAddress.GetServer(tables)
            : "";

    /// <summary>
    /// Leaves out the downloads, and the session, which belongs to the last server alone. The copy gets its name when it is whole:
    /// if the game is killed meanwhile, the next start makes it anew.
    /// </summary>
    private static void CopyPlayer(string from, string to)
    {
        string draft = to + DraftEnding, source = Device.GetDataFolder(from);
        string target = Directory.CreateDirectory(Device.GetDataFolder(draft)).FullName;
        if (Directory.Exists(source))
        {
            foreach (string file in Directory.GetFiles(source).Where(file => !GamedataManager.IsCachedCopy(file)))
                AtomicFile.Write(Path.Combine(target, Path.GetFileName(file)), File.ReadAllBytes(file));
        }
        if (File.Exists(GetSettings(from)))
            Prefs.CopyWithout(UserManager.TokenKeys, GetSettings(from), GetSettings(draft));
        Directory.Move(draft, to);
    }

    private string? FindNewerSettings()
    {
        string[] joined = Directory.Exists(servers) ? Directory.GetDirectories(servers) : [];
        string? newest = joined.Append(root).Where(folder => folder != EarlierPlayer && !folder.EndsWith(DraftEnding)).Select(GetSettings).Where(File.Exists).MaxBy(File.GetLastWriteTimeUtc);
        return newest == GetSettings(Location) ? null : newest;
    }
}
