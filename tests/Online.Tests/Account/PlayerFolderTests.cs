/*
 * Checks which server's folder receives the identity that lies in the root folder. Open stands for
 * one start of the game against a server, with null for the own one, and Read gives null for a
 * missing file. Every test works in its own temporary directory, deleted at the end.
 */
using Brask.Client;
using Brask.Sarvik.App;
using Engine;

namespace Brask.Tests.Account;

public sealed class PlayerFolderTests : IDisposable
{
    /// <summary>
    /// The two differ only in the port, which is enough to make them different servers.
    /// </summary>
    private const string Friend = "https://friend.example", Stranger = "https://friend.example:8443";

    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void The_player_of_an_older_version_goes_on_where_he_was_and_no_other_server_gets_his_identity_or_session()
    {
        Write(root, "account", "secret");
        Write(root, Prefs.FileName, $$"""{"{{GamedataManager.LastUrlKey}}": "{{Friend}}/content/gamedata/1/gamedata.json.gzip", "__access_token__": "of the last server"}""");
        // As if the game had been killed while it copied.
        Write(Path.Combine(root, "servers", "earlier.draft"), "account", "sec");

        // The last address in the settings belongs to Friend, so only he may inherit the identity.
        // Stranger comes first, while nothing has been copied yet.
        Assert.Null(Read(Open(Stranger), "account"));
        Assert.Equal("secret", Read(Open(Friend), "account"));
        // The settings also held a session, which must not travel with the identity.
        Assert.DoesNotContain("last server", Read(Open(Friend), Prefs.FileName));
        Assert.Equal("secret", Read(Open(null), "account"));
    }

    [Fact]
    public void An_identity_for_the_own_server_stays_there()
    {
        // Opening the own server before the identity exists settles that whatever is written to
        // the root later belongs there.
        Open(null);
        Write(root, "account", "secret");
        var friend = Open(Friend);
        // Neither the friend's folder nor the one he names as the earlier player may hold the
        // identity.
        Assert.Equal((null, null), (Read(friend, "account"), Read(new(friend.EarlierPlayer, null), "account")));
    }

    private static void Write(string folder, string file, string text) =>
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Engine.Device.GetDataFolder(folder)).FullName, file), text);

    private static string? Read(PlayerFolder folder, string file) =>
        Path.Combine(Engine.Device.GetDataFolder(folder.Location), file) is var path && File.Exists(path) ? File.ReadAllText(path) : null;

    private PlayerFolder Open(string? server)
    {
        var folder = new PlayerFolder(root, server);
        folder.Prepare();
        return folder;
    }
}
