/*
 * Measures two costs of one panel that WritePanel writes as XML into a temporary folder: copying
 * and destroying the loaded template, and installing the folder and loading the panel in each
 * step. Each benchmark starts its own headless host and deletes the folder once the steps are
 * done.
 */
using Engine;

namespace Brask.Benchmarks;

/// <summary>A panel of 11 lines with 4 pictures and 4 labels each: 100 objects.</summary>
public static class TemplateBenchmark
{
    private const string CELL = """<Image Color="#FFC23D"/><Label Text="4,218"/>""";

    [Measure]
    public static string Instance_of_100_nodes()
    {
        using var host = EngineHost.Headless();
        string folder = WritePanel();
        Assets.Install(folder);
        var template = Assets.Load<SceneObject>("panel")!;
        int made = 0;
        string result = Benchmark.Steps(2000, () =>
        {
            template.Copy().DestroyNow();
            // What waits for its start is kept until a frame comes.
            if (++made % 20 == 0)
                host.Frame();
        });
        Directory.Delete(folder, recursive: true);
        return result;
    }

    [Measure]
    public static string Parsing_of_100_nodes()
    {
        using var host = EngineHost.Headless();
        string folder = WritePanel();
        string result = Benchmark.Steps(200, () =>
        {
            // The install is inside the step, so its time counts along with that of the load.
            Assets.Install(folder);
            Assets.Load<SceneObject>("panel");
        });
        Directory.Delete(folder, recursive: true);
        return result;
    }

    private static string WritePanel()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        // A row is 1 object and its 4 cells add 8, so 11 rows make 99 and the column is the 100th.
        string line = $"""<Row Spacing="4">{string.Concat(Enumerable.Repeat(CELL, 4))}</Row>""";
        File.WriteAllText(Path.Combine(folder, "panel.xml"), $"<Column>{string.Concat(Enumerable.Repeat(line, 11))}</Column>");
        return folder;
    }
}
