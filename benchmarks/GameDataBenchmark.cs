/*
 * Writes one large game-data document, serves it compressed from a ContentServer and times
 * GamedataManager from the request until its callback. The same document and hash go through seven
 * loads in one process, each with a new manager. During a load the method drives the host's frames
 * itself, and takes the longest frame and the highest memory reading from those frames.
 */
using System.Diagnostics;
using System.Text;
using Brask.Client;
using Brask.Pellam;
using Brask.Tests;
using Engine;

namespace Brask.Benchmarks;

/// <summary>A game ten years old: 5,000 heroes, 20,000 texts.</summary>
public static class GameDataBenchmark
{
    /// <summary>From the downloaded bytes to ready tables, on the first start and on later ones.</summary>
    [Measure]
    public static string Tables_of_an_old_game()
    {
        JsonConfig.Initialize();
        byte[] document = Encoding.UTF8.GetBytes(WriteDocument());
        using var server = new ContentServer();
        server.Files["/gamedata.json.gzip"] = CompressionHelper.CompressString(Encoding.UTF8.GetString(document));
        // The hash is that of the plain JSON bytes, not of the compressed ones that the server
        // sends.
        string hash = GamedataManager.GenerateMD5(document);

        using var host = EngineHost.Headless();
        host.Frame();
        string first = Load();
        string later = "";
        // Each pass overwrites the text of the one before, so the report shows the sixth alone and
        // no average.
        for (int i = 0; i < 6; i++)
            later = Load();
        return $"{document.Length / 1e6:F1} MB; first start: {first}; later, with warm code: {later}";

        string Load()
        {
            // The forced collection removes what earlier loads left, so that the peak counts from
            // a clean start. The readings in the loop don't force one, so the peak includes
            // garbage that is still waiting.
            long before = GC.GetTotalMemory(forceFullCollection: true);
            long peak = before;
            double longestFrame = 0;
            bool done = false;
            var manager = new SceneObject("Boot").Add<GamedataManager>();
            long start = Stopwatch.GetTimestamp();
            manager.DownloadAndParse($"{server.Address}/gamedata.json.gzip", hash, "1", () => done = true);
            // The load's callback ends the loop, and it can only come while frames run.
            while (!done)
            {
                long frame = Stopwatch.GetTimestamp();
                host.Frame();
                // Taken before the sleep, so the pause of a millisecond counts in the total time
                // but not in the longest frame.
                longestFrame = Math.Max(longestFrame, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
                peak = Math.Max(peak, GC.GetTotalMemory(forceFullCollection: false));
                Thread.Sleep(1);
            }

            double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            manager.Object.DestroyNow();
            return $"{milliseconds:F0} ms, longest frame {longestFrame:F1} ms, peak {(peak - before) / 1e6:F0} MB";
        }
    }

    private static string WriteDocument()
    {
        // With two dollar signs, single braces are plain JSON and double ones insert a value. The
        // stats are JSON inside a JSON string, hence the escaped quotes; hero 7 gets 1007 hp
        // there.
        var heroes = Enumerable.Range(0, 5000).Select(i => $$"""
            {"id":"hero_{{i}}","locname":"ID_HERO_{{i}}_NAME","locdescription":"ID_HERO_{{i}}_DESC","icon":"heroes/hero_{{i}}",
            "prefab":"figures/hero_{{i}}","class":"KNIGHT","aff":"FIRE","awk_to":"hero_{{i + 1}}","awk_req":[{"k":"sc","v":1000},{"k":"stone_fire","v":5}],
            "bsk":["slash_{{i}}","thrust_{{i}}"],"skl":["skill_{{i}}_1","skill_{{i}}_2","skill_{{i}}_3"],"sptskl":"skill_{{i}}_1","basem":250,
            "base_evo":"evo_1","hide":true,"rig":"human","weapon":"sword","race":"human","wpn_type":"sword","hby":200,"coy":150,"soy":170,"sit":500,
            "stats":"{\"hp\":{{1000 + i}},\"atk\":120,\"def\":80,\"range\":150,\"rngTyp\":1,\"rds\":50,\"movSpd\":300,\"max_mana\":[100,200]}",
            "min_rarity":1,"max_rarity":5,"gacha_min_evo":1,"gacha_max_evo":6,"sac_xp":"120","in_collection":true}
            """);
        var texts = Enumerable.Range(0, 20000).Select(i =>
            $$"""{"id":"ID_TEXT_{{i}}","desc":"The old road number {{i}} leads over the hills, past the mill and down to the sea."}""");
        // The document ends in two closing braces, which stay plain text only because it takes
        // three to insert a value here.
        return $$$"""
            {"mercenaries":{"pk":"id","items":[{{{string.Join(',', heroes)}}}]},"localization":{"pk":"id","items":[{{{string.Join(',', texts)}}}]}}
            """;
    }
}
