using System.Diagnostics;
using System.Reflection;

namespace Brask.Sarvik.DevTools;

/// <summary><c>--gallery</c>: writes a PNG of every screen that opens alone.</summary>
public static class Gallery
{
    private const int SCREENS_PER_PROCESS = 12;

    private static readonly TimeSpan timeout = TimeSpan.FromMinutes(1);

    /// <param name="args">The folder, maybe parts of the screens' names, then the <see cref="PreviewOptions"/>.</param>
    public static void Run(string[] args)
    {
        var screens = PreviewScreen.All.Keys;
        if (args is not [var folder, .. var switches] || folder.StartsWith("--", StringComparison.Ordinal))
            throw new CommandException("--gallery needs the folder for its images");
        if (switches is [var names, .. var others] && !names.StartsWith("--", StringComparison.Ordinal))
        {
            screens = screens.Where(screen => names.Split(',').Any(screen.Contains)).ToList();
            switches = others;
        }
        _ = PreviewOptions.Parse(switches);
        Directory.CreateDirectory(folder);

        foreach (string screen in screens)
            File.Delete(GetFile(folder, screen));
        Capture(screens.Chunk(SCREENS_PER_PROCESS), folder, switches);
        // A screen that crashes or hangs also costs those that were to come after it.
        var missing = FindMissing(screens, folder);
        Capture(missing.Select(screen => new[] { screen }), folder, switches);
        missing = FindMissing(missing, folder);
        if (missing.Count > 0)
            throw new CommandException($"No image of {string.Join(", ", missing)}");
    }

    private static string GetFile(string folder, string screen) => Path.Combine(folder, screen + ".png");

    private static List<string> FindMissing(IEnumerable<string> screens, string folder) =>
        [.. screens.Where(screen => !File.Exists(GetFile(folder, screen)))];

    private static void Capture(IEnumerable<string[]> groups, string folder, string[] switches) =>
        groups.AsParallel().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 4)).ForAll(group => Capture(group, folder, switches));

    /// <summary>Starts the program once for these screens, since most of a start's time is spent on what they share.</summary>
    private static void Capture(string[] screens, string folder, string[] switches)
    {
        string program = Environment.ProcessPath!;
        string[] assembly = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Assembly.GetEntryAssembly()!.Location] : [];
        using var process = Process.Start(program, [.. assembly, "--screen", string.Join(',', screens), .. switches, "--png", GetFile(folder, "*")]);
        if (!process.WaitForExit(timeout * screens.Length))
            process.Kill();
        foreach (string screen in screens.Where(screen => File.Exists(GetFile(folder, screen))))
            Console.WriteLine(GetFile(folder, screen));
    }
}
