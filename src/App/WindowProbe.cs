using System.Diagnostics;
using System.Numerics;
using Brask.Events;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.App;

/// <summary>
/// Lets a window test or a benchmark follow the running game through its standard streams. It prints "at MILLISECONDS WHAT"
/// as the boot goes on, and answers one line for each question:
/// "windows" lists the open windows, "where NAME" gives the pixel of a control that a click would reach, or "nowhere",
/// "hint" the pixel that the tutorial points at, after the name of its step.
/// It also prints "down" and "up" when the mouse's button is pressed and released. When the standard input closes, it quits the
/// game, so an aborted test leaves no process behind.
/// </summary>
public sealed class WindowProbe : Component
{
    private readonly DateTime processStart = Process.GetCurrentProcess().StartTime;

    public static void Attach()
    {
        var probe = new SceneObject("Probe");
        probe.Persist();
        probe.Add<WindowProbe>();
    }

    /// <summary>The pixel at which a click reaches the newest control of that name or text.</summary>
    public static string? Find(string name) =>
        Scenes.All<Control>().Where(control => IsCalled(control, name)).Select(FindPixel).LastOrDefault(pixel => pixel != null);

    protected override void OnCreate()
    {
        VimoBoot.StepEnded += step => Report(step.Name);
        this.Listen<GameModeManager.GameModeType>(GameEventsConstants.ON_GAME_MODE_READY, mode => Report(mode.ToString()));
        Report("Window");
        Run(ReportFirstFrame());
        Task.Run(AnswerInput);
    }

    protected override void OnFrame()
    {
        if (Input.IsPressed(PointerButton.Left))
            Console.WriteLine("down");
        if (Input.IsReleased(PointerButton.Left))
            Console.WriteLine("up");
    }

    private static void AnswerInput()
    {
        while (Console.In.ReadLine() is { } line)
            Engine.App.Post(() => Answer(line));
        Engine.App.Post(Engine.App.Quit);
    }

    private static void Answer(string question) => Console.WriteLine("answer " + question.Split(' ', 2) switch
    {
        ["windows"] => string.Join(' ', Scenes.All<WindowController>().Select(window => window.Object.Name)),
        ["where", var name] => Find(name) ?? "nowhere",
        ["hint"] => $"{FtueManager.GetCurrentStepId().Replace(", step ", ".")} {FindHint() ?? "nowhere"}",
        _ => "unknown",
    });

    private static bool IsCalled(Control control, string name) =>
        control.Object.Name.Contains(name, StringComparison.OrdinalIgnoreCase) || control.GetInChildren<Label>()?.Text == name;

    private static string? FindHint() => Scenes.All<FtueComponent>() is [{ Object.Rect: { } target }, ..] ? Format(target.ToScreen(target.Area.Center)) : null;

    private static string? FindPixel(Control control) => Pointer.FindClickPoint(control) is { } point && Pointer.TakesPress(point) ? Format(point) : null;

    private static string? Format(Vector2? point) => point is { } pixel ? $"{(int)pixel.X} {(int)(Screen.Height - pixel.Y)}" : null;

    private IEnumerator<Wait> ReportFirstFrame()
    {
        yield return Wait.EndOfFrame;
        Report("FirstFrame");
    }

    private void Report(string what) => Console.WriteLine($"at {(int)(DateTime.Now - processStart).TotalMilliseconds} {what}");
}
