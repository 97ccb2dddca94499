using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace Brask.Tests.Window;

/// <summary>
/// Runs the engine in a real window inside the test's process, on a virtual screen of its own. There is only one engine, so
/// the classes that use it belong to one <c>Collection</c>.
/// </summary>
public sealed class EngineWindow : IDisposable, ILogSink
{
    public const string TITLE = "Sarvik window tests";

    private readonly List<string> errors = [];

    public EngineWindow()
    {
        // Native libraries don't see what Environment.SetEnvironmentVariable sets.
        Assert.Equal(0, setenv("DISPLAY", Screen.Display, 1));
        Log.AddSink(this);
    }

    public VirtualScreen Screen { get; } = new(1280, 720, outlivesClients: true);

    /// <summary>Opens a window, runs the steps and closes it. A failed step or a logged error fails the test.</summary>
    public void Run(Func<IEnumerator<Wait>> steps, int width = 1280)
    {
        Task? run = null;
        var folder = Directory.CreateTempSubdirectory("sarvik-window-");
        EngineHost.Run(new() { Title = TITLE, Folder = folder.FullName, Width = width, Start = Start });
        folder.Delete(recursive: true);
        Assert.True(errors.Count == 0, string.Join('\n', errors));
        run!.GetAwaiter().GetResult();

        void Start()
        {
            Assets.Install(Assets.FindContentFolder()!);
            var handle = Engine.App.Run(steps());
            run = handle.Task;
            handle.Then(_ => Engine.App.Quit());
        }
    }

    /// <summary>Steps that let two frames pass and hand over the pixels of the next one.</summary>
    public static IEnumerator<Wait> Capture(Action<SKBitmap> inspect)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        var png = Engine.Screen.Capture();
        yield return Wait.For(png);
        using var frame = SKBitmap.Decode(png.Result);
        inspect(frame);
    }

    public void Dispose()
    {
        Log.RemoveSink(this);
        Screen.Dispose();
    }

    void ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add($"{text} {error}");
    }

    [DllImport("libc", CharSet = CharSet.Ansi, BestFitMapping = false)]
    private static extern int setenv(string name, string value, int overwrite);
}
