using System.Diagnostics;
using System.Reflection;

namespace Brask.Sarvik.DevTools;

/// <summary><c>--gallery</c>: writes a PNG of every screen that opens alone.</summary>
public static class Gallery
{
    private static readonly TimeSpan timeout = TimeSpan.FromMinutes(2);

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

        var failed = screens.AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 4))
            .Where(screen => !Capture(screen, Path.Combine(folder, screen + ".png"), switches))
            .ToList();
        if (failed.Count > 0)
            throw new CommandException($"No image of {string.Join(", ", failed)}");
    }

    // A process for each screen: each starts from a clean game, and one that crashes costs only its own image.
    private static bool Capture(string screen, string file, string[] switches)
    {
        File.Delete(file);
        string program = Environment.ProcessPath!;
        string[] assembly = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Assembly.GetEntryAssembly()!.Location] : [];
        using var process = Process.Start(program, [.. assembly, "--screen", screen, .. switches, "--png", file]);
        if (!process.WaitForExit(timeout))
            process.Kill();
        if (!File.Exists(file))
            return false;
        Console.WriteLine(file);
        return true;
    }
}
