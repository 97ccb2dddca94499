using System.Collections.Concurrent;
using System.Diagnostics;
using System.Drawing;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brask.Tests.Window;

/// <summary>The game in its window, and a player in front of it. He never waits for a time, only for what shall come.</summary>
public sealed partial class GameSession : IDisposable
{
    private const string ENDED = "(ended)";

    // What comes at all comes in a fraction of it, unless the machine does much else.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(90);

    // A picture that hasn't changed for so long won't any more.
    private static readonly TimeSpan standstill = TimeSpan.FromSeconds(20);

    // The same where a person looks at the result.
    private static readonly TimeSpan rest = TimeSpan.FromSeconds(2);

    // Set when the game is meant to look different from now on.
    private static readonly bool keepsPictures = Environment.GetEnvironmentVariable("KEEP_PICTURES") is not null;

    // Where './run' starts it too.
    private static readonly string program = Path.Combine(AppContext.BaseDirectory.Replace("tests/Window.Tests", "src/App"), "Sarvik.dll");

    private readonly DirectoryInfo home = Directory.CreateTempSubdirectory("sarvik-home-");
    private readonly VirtualScreen screen = new(1280, 720);
    private readonly Process game;
    private readonly BlockingCollection<string> said = [];
    private readonly ConcurrentQueue<string> errors = [];

    public GameSession(params string[] options) : this(options, trustedAuthority: null)
    {
    }

    /// <param name="trustedAuthority">A file with the certificate of the only authority that the game trusts. Null: the machine's own.</param>
    public GameSession(string[] options, string? trustedAuthority)
    {
        game = Process.Start(new ProcessStartInfo("dotnet", [program, .. options])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = screen.Display, ["LANG"] = "en_GB.UTF-8", ["HOME"] = home.FullName, ["XDG_DATA_HOME"] = home.FullName, ["SSL_CERT_FILE"] = trustedAuthority },
        })!;
        game.OutputDataReceived += (_, line) => said.Add(line.Data ?? ENDED);
        game.ErrorDataReceived += (_, line) => errors.Enqueue(line.Data ?? "");
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
    }

    private string Errors => string.Join('\n', errors).Trim();

    public void MoveTo(Point place) => screen.Do("mousemove", Word(place.X), Word(place.Y));

    /// <summary>Holds the mouse's button down there.</summary>
    public void Press(Point place)
    {
        MoveTo(place);
        screen.Do("mousedown", "1");
        Hear("down");
    }

    public void Release()
    {
        screen.Do("mouseup", "1");
        Hear("up");
    }

    public void Click(Point place)
    {
        Press(place);
        Release();
    }

    public void Type(string text) => screen.Do("type", text);

    public void Strike(string key) => screen.Do("key", key);

    public void ResizeWindow(int width, int height) =>
        screen.Do("search", "--name", "^Sarvik$", "windowsize", Word(width), Word(height));

    /// <summary>Waits until that part of the window looks like the kept picture.</summary>
    public void Expect(string name, Rectangle part) => Await(name, part, () => { });

    /// <summary>Turns the wheel towards the player until that comes: several notches within a frame count as one.</summary>
    public void ScrollTo(string name, Rectangle part)
    {
        MoveTo(new(part.Left + part.Width / 2, part.Top + part.Height / 2));
        Await(name, part, () => screen.Do("click", "5"));
    }

    public void Dispose()
    {
        if (!game.HasExited)
            game.Kill();
        game.WaitForExit();
        game.Dispose();
        screen.Dispose();
        home.Delete(recursive: true);
    }

    private static string Word(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string InRepository(string path, [CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../..", path));

    private void Fail(string name, ScreenPicture kept, ScreenPicture seen)
    {
        seen.Save(InRepository($"out/{name}.png"));
        kept.DifferenceTo(seen).Save(InRepository($"out/{name}-difference.png"));
        Assert.Fail(game.HasExited
            ? $"The game ended before '{name}' came: {Errors}"
            : $"The window doesn't look like '{name}': see out/{name}.png and out/{name}-difference.png. "
                + "If that is meant: KEEP_PICTURES=1 dotnet test tests/Window.Tests");
    }

    private void Await(string name, Rectangle part, Action meanwhile)
    {
        string file = InRepository($"tests/Window.Tests/pictures/{name}.png");
        if (keepsPictures)
        {
            ReadAtRest(part, meanwhile).Save(file);
            return;
        }
        var kept = ScreenPicture.Load(file);
        var seen = screen.Read(part);
        long start = Stopwatch.GetTimestamp(), changed = start;
        while (!kept.IsLike(seen))
        {
            if (Stopwatch.GetElapsedTime(changed) > standstill || Stopwatch.GetElapsedTime(start) > patience || game.HasExited)
                Fail(name, kept, seen);
            meanwhile();
            Thread.Sleep(20);
            var now = screen.Read(part);
            if (!now.IsSame(seen))
                changed = Stopwatch.GetTimestamp();
            seen = now;
        }
    }

    private ScreenPicture ReadAtRest(Rectangle part, Action meanwhile)
    {
        var seen = screen.Read(part);
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < rest;)
        {
            meanwhile();
            Thread.Sleep(20);
            var next = screen.Read(part);
            if (!next.IsSame(seen))
                start = Stopwatch.GetTimestamp();
            seen = next;
        }
        return seen;
    }

    /// <summary>Waits until the game prints that word.</summary>
    private void Hear(string word) => Hear(line => line == word, $"'{word}'");

    private string Hear(Predicate<string> isAwaited, string description)
    {
        while (true)
        {
            if (!said.TryTake(out string? line, patience) || line == ENDED)
                Assert.Fail($"The game doesn't say {description}: {Errors}");
            if (isAwaited(line))
                return line;
            reports.Add(line);
        }
    }
}
