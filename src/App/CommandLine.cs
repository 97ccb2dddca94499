/*
 * Maps the first argument to one entry of a table and hands the remaining arguments to that
 * entry's action. Run finds the entry, calls it and turns the outcome into an exit code; ShowHelp
 * prints the same table, so a new entry is listed without further work. The game itself is the
 * entry with the empty name.
 */
using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>The program's command-line options.</summary>
public static class CommandLine
{
    /// <param name="Name">The first argument; empty for the game itself.</param>
    /// <param name="Run">Receives the arguments after the name.</param>
    private sealed record Option(string Name, string Usage, string Meaning, Action<string[]> Run);

    /// <summary>
    /// The order here is the order of the help. Run looks for an exact name, so no two entries may
    /// share one.
    /// </summary>
    private static readonly Option[] options =
    [
        new("", "", "the game, with its own server [--data FOLDER] [--player AfterTutorial] or on another [--connect ADDRESS]",
            args => GameRun.Play(RunOptions.Parse(args))),
        new("--server", "", "the server alone; prints where it listens [--port N] [--data FOLDER] [--player AfterTutorial] [--address https://HOST of a proxy before it]", args => ServerRun.RunAlone(RunOptions.Parse(args))),
        new("--screen", " NAME", "one screen on sample data [--size WxH] [--language de] [--png FILE]",
            ScreenPreview.Run),
        new("--gallery", " FOLDER", "a PNG of every such screen, or of those named [Hero,Store] [--size WxH] [--language de]", Gallery.Run),
        new("--bench", " [NAME]", "battles without a server: the set-up menu, or at once " + BattleBench.USAGE + " [--data FOLDER]",
            args => GameRun.Start("Sarvik bench", () => BattleBench.Open(args), TakeDataFolder(ref args))),
        new("--launcher", "", "for developers: choose the server and more before the game starts; F1 in the game lists the tools",
            args => GameRun.Play(RunOptions.Parse(args), boot: SelectorMenu.Open)),
        new("--smoke", "", "a test battle in the window; fails when it logs an error or its replay ends differently [--data FOLDER]",
            args => SmokeRun.Run(TakeDataFolder(ref args))),
        new("--battle", " [NAME]", "a battle without a window", args => BattleRun.Start(args.FirstOrDefault())),
        new("--probe", "", "the game, telling window tests and benchmarks what it shows", args => GameRun.Play(RunOptions.Parse(args), WindowProbe.Attach)),
        new("--help", "", "this list", _ => ShowHelp()),
    ];

    /// <returns>The exit code: 0 if all went well.</returns>
    public static int Run(string[] args)
    {
        // Switches without an option before them belong to the game: "--port 80" becomes an empty
        // name followed by "--port 80". Only the first argument decides this.
        if (args is ["--data" or "--connect" or "--address" or "--port" or "--player", ..])
            args = ["", .. args];
        string name = args.FirstOrDefault("");
        if (Array.Find(options, option => option.Name == name) is not { } selected)
        {
            Console.Error.WriteLine($"There is no option '{name}'. --help lists what there is.");
            // 2 means that the option is unknown, 1 that a known one failed in an expected way.
            return 2;
        }
        try
        {
            selected.Run([.. args.Skip(1)]);
            return 0;
        }
        catch (Exception failure) when (failure is NoDisplayException or CommandException)
        {
            // Only these two kinds are told by their message alone. Other exceptions pass through
            // with their stack trace.
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    /// <summary>Removes the switch and its folder from the arguments.</summary>
    /// <returns>Null if there is none.</returns>
    private static string? TakeDataFolder(ref string[] args)
    {
        int start = Array.IndexOf(args, "--data");
        if (start < 0)
            return null;
        // From "Smallest --data saves" this takes "--data saves" and leaves "Smallest". If the
        // switch comes last, it is passed on alone, and the parser decides what that means.
        string[] data = [.. args.Skip(start).Take(2)];
        // The caller's variable is replaced, so the action of --bench, which runs later, sees the
        // arguments without the switch.
        args = [.. args.Take(start), .. args.Skip(start + 2)];
        return RunOptions.Parse(data).DataFolder;
    }

    private static void ShowHelp()
    {
        // A published game has no './run'.
        string program = Path.GetFileNameWithoutExtension(Environment.ProcessPath) is { } name and not "dotnet" ? name : "./run";
        foreach (var option in options)
            Console.WriteLine($"{program + " " + option.Name + option.Usage,-25}{option.Meaning}");
    }
}
