/*
 * Follows the addresses a client is given, from the server list through version and heartbeat to
 * game data, languages, bundles and pictures, and downloads from each. The other tests ask for
 * paths that must yield nothing, partly over HTTP and partly from ContentNetwork directly.
 */
using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Newtonsoft.Json.Linq;

namespace Brask.Server.Tests;

public class ContentNetworkTests : ServerTest
{
    [Fact]
    public async Task The_addresses_lead_from_the_list_to_game_data_languages_bundles_and_pictures()
    {
        var client = await SignInAsync();
        var http = client.Http;
        string server = (string)JObject.Parse(await http.GetStringAsync("/servers/android/1.0.0.json"))["server"]!;
        var version = ServerJson.Read<ServerVersionInfo>(await http.GetStringAsync(server + "/version"));
        var gamedata = (await client.RequestAsync("/user/heartbeat")).Part<ResponseGameData>("gamedata");

        // The hash is the MD5 of the unpacked data in lower-case hex, not that of the bytes
        // downloaded.
        Assert.Equal(gamedata.hash, Convert.ToHexStringLower(MD5.HashData(CompressionHelper.Decompress(await http.GetByteArrayAsync(gamedata.url)))));
        // A relative address replaces the last segment, so the language file must lie beside the
        // game data.
        Assert.NotEmpty(await http.GetByteArrayAsync(new Uri(new(gamedata.url), "loc_de.json.gzip")));
        Assert.NotEmpty(await http.GetByteArrayAsync(version.DlcHost + "/server/pictures/news_race.png"));

        string build = version.DlcHost + "/zorv_dlc_prod/100000/android/";
        var entries = JObject.Parse(await http.GetStringAsync(build + "DLCManifest.json"))["asset_list"]!;
        Assert.NotEmpty(entries);
        foreach (var entry in entries)
        {
            byte[] zip = await http.GetByteArrayAsync(build + entry["download_asset_id"]);
            // The manifest states the size of the zip itself, not of its contents.
            Assert.Equal((int)entry["download_asset_size"]!, zip.Length);
            Assert.NotEmpty(new ZipArchive(new MemoryStream(zip)).Entries);
        }
    }

    [Fact]
    public async Task Only_pictures_inside_the_content_folder_are_served()
    {
        string outside = Path.Combine(TempFolder, "secret.png");
        // The file really exists, so a null below means a refusal and not a missing file.
        File.WriteAllText(outside, "secret");
        var content = Server.Run(call => call.Content);
        var network = new ContentNetwork(content);

        // Tries the outside file by a relative and by its full path, then a name inside the folder
        // that is no picture.
        Assert.Null(await network.FindAsync("/content/" + Path.GetRelativePath(content.Folder, outside), ""));
        Assert.Null(await network.FindAsync("/content/" + outside, ""));
        Assert.Null(await network.FindAsync("/content/server/lamp_odds.json", ""));
    }

    [Fact]
    public async Task A_missing_file_is_not_found() =>
        Assert.Equal(HttpStatusCode.NotFound, (await (await ConnectAsync()).Http.GetAsync("/content/none.png")).StatusCode);
}
