using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>The program's command-line options.</summary>
public static class CommandLine
{
    /// <param name="Name">The first word.</param>
    /// <param name="Run">Takes the words after it.</param>
    private sealed record Option(string Name, string Usage, string Meaning, Action<string[]> Run);

    private static readonly Option[] options =
    [
        new("", "", "the game, with its own server [--data FOLDER] [--player AfterTutorial] or on another [--connect ADDRESS]",
            words => GameRun.Play(RunOptions.Parse(words))),
        new("--server", "", "the server alone; prints its address [--port N] [--data FOLDER]", words => ServerRun.RunAlone(RunOptions.Parse(words))),
        new("--screen", " NAME", "one screen on sample data [--size WxH] [--language de] [--png FILE]",
            ScreenPreview.Run),
        new("--gallery", " FOLDER", "a PNG of every such screen, or of those named [Hero,Store] [--size WxH] [--language de]", Gallery.Run),
        new("--bench", " [NAME]", "battles without a server: the set-up menu, or at once " + BattleBench.USAGE,
            words => GameRun.Start("Sarvik bench", () => BattleBench.Open(words))),
        new("--launcher", "", "for developers: choose the server and more before the game starts; F1 in the game lists the tools",
            words => GameRun.Play(RunOptions.Parse(words), boot: SelectorMenu.Open)),
        new("--smoke", "", "a test battle in the window; fails when it logs an error or its replay ends differently", _ => SmokeRun.Run()),
        new("--battle", " [NAME]", "a battle without a window", words => BattleRun.Start(words.FirstOrDefault())),
        new("--probe", "", "the game, telling window tests and benchmarks what it shows", words => GameRun.Play(RunOptions.Parse(words), WindowProbe.Attach)),
        new("--help", "", "this list", _ => ShowHelp()),
    ];

    /// <returns>The exit code: 0 if all went well.</returns>
    public static int Run(string[] words)
    {
        if (words is ["--data" or "--connect" or "--port" or "--player", ..])
            words = ["", .. words];
        string name = words.FirstOrDefault("");
        if (Array.Find(options, option => option.Name == name) is not { } asked)
        {
            Console.Error.WriteLine($"There is no option '{name}'. --help lists what there is.");
            return 2;
        }
        try
        {
            asked.Run([.. words.Skip(1)]);
            return 0;
        }
        catch (Exception failure) when (failure is NoDisplayException or CommandException)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    private static void ShowHelp()
    {
        foreach (var option in options)
            Console.WriteLine($"{"./run " + option.Name + option.Usage,-25}{option.Meaning}");
    }
}
