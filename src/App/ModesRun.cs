/*
 * Loads the packed game tables into a local file server and starts the sample journey with that
 * server's address and its dictionary of files, so the journey can work with the same entries that
 * are being served.
 */
using Engine;

namespace Brask.Sarvik.App;

/// <summary>Travels between two game modes in two languages.</summary>
public static class ModesRun
{
    public static void Start() => GameRun.Start("Sarvik modes", Open);

    private static void Open()
    {
        var network = new LocalNetwork();
        string packed = Path.Combine(Assets.FindContentFolder()!, "../out/gamedata");
        foreach (string file in Directory.EnumerateFiles(packed))
            network.Files["/" + Path.GetFileName(file)] = File.ReadAllBytes(file);
        SampleJourney.Start(
            new() { version = "1", hash = File.ReadAllText(Path.Combine(packed, "gamedata.md5")), url = network.Address + "/gamedata.json.gzip" },
            network.Files);
    }
}
