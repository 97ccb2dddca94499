using System.Diagnostics;
using System.Drawing;
using System.Globalization;

namespace Brask.Tests.Window;

// Playing a game that was started with --probe: it says where things are, and the real mouse clicks there.
public sealed partial class GameSession
{
    private readonly List<string> reports = [];

    /// <summary>Waits until the control can be reached and has come to rest.</summary>
    /// <param name="name">A part of its object's name, or its text.</param>
    public void Tap(string name) => Repeat($"a click on '{name}'", () => TapIfThere(name));

    /// <summary>Takes a fifth of a second, whatever the first click opens.</summary>
    public void DoubleClick(string name)
    {
        MoveTo(Find(name));
        // One call, since a busy machine takes long to start each.
        screen.Do("mousedown", "1", "sleep", "0.05", "mouseup", "1", "sleep", "0.1", "mousedown", "1", "sleep", "0.05", "mouseup", "1");
        for (int click = 0; click < 2; click++)
        {
            Hear("down");
            Hear("up");
        }
    }

    public bool TapIfThere(string name)
    {
        if (FindAtRest(name) is not { } place)
            return false;
        Click(place);
        return true;
    }

    /// <summary>Waits like <see cref="Tap"/>, and returns the pixel.</summary>
    public Point Find(string name)
    {
        Point? place = null;
        Repeat($"'{name}'", () => (place = FindAtRest(name)) != null);
        return place!.Value;
    }

    /// <summary>Closes what a login shows, until the hub is open.</summary>
    public void PassLoginPopups() => AwaitWindow("0.0_HUB", meanwhile: () => _ = TapIfThere("Close") || TapIfThere("BtnBack"));

    /// <summary>Whoever begins behind the tutorial is asked for a name.</summary>
    public void StayGuest()
    {
        Tap("Skip");
        Tap("Close");
        Tap("Leave");
    }

    public void AwaitWindow(string name, Action? meanwhile = null) => Repeat($"the window '{name}'", () =>
    {
        if (Ask("windows").Contains(name))
            return true;
        meanwhile?.Invoke();
        return false;
    });

    public void AwaitMode(string mode, int times) =>
        Repeat($"entry {times} to {mode}", () => Ask("windows") != null && reports.Count(line => line.EndsWith(" " + mode)) >= times);

    /// <summary>Ends the game as closing its window does.</summary>
    public void Quit()
    {
        game.StandardInput.Close();
        Assert.True(game.WaitForExit(patience), "The game doesn't end");
        Assert.Equal(0, game.ExitCode);
    }

    public string Ask(string question)
    {
        game.StandardInput.WriteLine(question);
        return Hear(line => line.StartsWith("answer "), "an answer")["answer ".Length..];
    }

    // Two equal answers may come from both sides of a bounce.
    private Point? FindAtRest(string name)
    {
        string place = Ask("where " + name);
        for (int i = 0; i < 3; i++)
        {
            Thread.Sleep(50);
            if (Ask("where " + name) != place)
                return null;
        }
        return place.Split(' ') is [var x, var y]
            ? new(int.Parse(x, CultureInfo.InvariantCulture), int.Parse(y, CultureInfo.InvariantCulture))
            : null;
    }

    private void Repeat(string goal, Func<bool> attempt)
    {
        for (long start = Stopwatch.GetTimestamp(); !attempt(); Thread.Sleep(20))
            if (Stopwatch.GetElapsedTime(start) > patience)
                Assert.Fail($"Timed out waiting for {goal}. Open windows: {Ask("windows")}\n{Errors}");
    }
}
