using System.Runtime.InteropServices;
using Engine;

namespace Brask.Benchmarks;

/// <summary>Runs a benchmark in a real window.</summary>
internal static class WindowRun
{
    public static bool HasDisplay => !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    /// <summary>Opens a window, runs the steps and closes it. Throws what they throw.</summary>
    public static void Play(string title, Func<IEnumerator<Wait>> steps)
    {
        Task? run = null;
        EngineHost.Run(new() { Title = title, Start = Start });
        run!.GetAwaiter().GetResult();

        void Start()
        {
            var handle = App.Run(steps());
            run = handle.Task;
            handle.Then(_ => App.Quit());
        }
    }

    /// <summary>Steps that fail if the current frame shows no scene. Every window benchmark runs them after measuring.</summary>
    public static IEnumerator<Wait> RequireScene(string title)
    {
        var png = Screen.Capture();
        yield return Wait.For(png);
        using var frame = Texture.Read(png.Result);
        RequireScene(title, MemoryMarshal.Cast<byte, Color32>(frame.ReadPixels()));
    }

    /// <summary>Throws if nearly all pixels have the same colour: an empty window is fast, but measures nothing.</summary>
    public static void RequireScene(string title, ReadOnlySpan<Color32> pixels)
    {
        if (pixels.ToArray().CountBy(pixel => pixel).Max(group => group.Value) > pixels.Length * 0.9)
            throw new InvalidOperationException($"The window '{title}' is empty, so its frame times mean nothing");
    }
}
