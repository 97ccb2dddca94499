using System.Diagnostics;

namespace Engine;

/// <summary>Runs the engine, with a window or without. One at a time; disposing it destroys everything.</summary>
public sealed class EngineHost : IDisposable
{
    // While minimised only posted work runs, mostly server responses.
    private const int MINIMIZED_FRAME_RATE = 20;

    // Nobody waits longer for a window to close.
    private const double SECONDS_TO_SAVE = 2;

    private static readonly List<Action> resets = [];
    private static readonly List<Task> unfinished = [];
    private static EngineHost? current;

    private readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;

    private EngineHost()
    {
        if (current is not null)
            throw new InvalidOperationException("The engine is already running: dispose its host first");
        current = this;
        App.MainThread = Thread.CurrentThread;
        SynchronizationContext.SetSynchronizationContext(new MainThreadContext());
        Subsystems.Start();
    }

    /// <summary>While minimised, only clocks and posted work run. It follows the window; headless tests set it.</summary>
    public bool Minimized
    {
        get;
        set
        {
            if (field == value)
                return;
            field = Sounds.IsWindowMinimized = value;
            CallAll(Hooks.Pause, value);
        }
    }

    /// <summary>Opens the window and plays until it is closed or <see cref="App.Quit"/> is called.</summary>
    /// <exception cref="NoDisplayException">No window can open here.</exception>
    public static void Run(HostOptions options)
    {
        using var host = Open(options);
        options.Start?.Invoke();
        host.RunFrames();
    }

    /// <summary>Opens a window that advances only when <see cref="Frame"/> is called.</summary>
    /// <exception cref="NoDisplayException">No window can open here.</exception>
    public static EngineHost Open(HostOptions options)
    {
        NativeHeap.KeepNoLargeBlocks();
        GameWindow.Open(options.Title, options.Width, options.Height);
        if (!options.KeepsSize)
            GameWindow.FitDisplay();
        AudioDevice.Open();
        var host = new EngineHost();
        try
        {
            if (!options.IsTemporary)
                OpenSettings(options.Title, options.Folder);
            return host;
        }
        catch
        {
            host.Dispose();
            throw;
        }
    }

    /// <summary>An engine without window, graphics or sound, advanced by <see cref="Frame"/>.</summary>
    /// <param name="folder">Keeps settings and downloads, as a window's does. Null: they end with the host.</param>
    public static EngineHost Headless(string? folder = null)
    {
        var host = new EngineHost();
        if (folder != null)
            OpenSettings("", folder);
        return host;
    }

    /// <summary>Runs one frame with the given delta time.</summary>
    public void Frame(double seconds = 1.0 / 60) => FrameLoop.RunFrame(seconds, Minimized);

    public void Dispose()
    {
        if (current != this || App.Quitting)
            return;
        try
        {
            End();
        }
        finally
        {
            AudioDevice.Close();
            GameWindow.Close();
        }
    }

    /// <summary>
    /// Registers an action to run once when the host is disposed, after all objects are destroyed. Actions run in reverse
    /// order. Registering the same one again changes nothing, so a static may do it each time it is set.
    /// </summary>
    public static void OnReset(Action reset)
    {
        if (!resets.Contains(reset))
            resets.Add(reset);
    }

    /// <summary>
    /// Lets the host end only after this work on other threads, such as a file that is being written. Otherwise the program's
    /// end would cut it off, and a next host would get its errors. It has to end by itself, soon and without any frame.
    /// </summary>
    public static void FinishBeforeEnd(Task work)
    {
        unfinished.RemoveAll(static earlier => earlier.IsCompleted);
        unfinished.Add(work);
    }

    private static void OpenSettings(string program, string? folder)
    {
        Device.Start(program, folder);
        Prefs.Open(Path.Combine(Device.Current.DataFolder, Prefs.FileName));
    }

    private static void CallAll(Hooks hook, bool flag = false)
    {
        foreach (var component in Scenes.All<Component>())
            component.Call(hook, flag);
    }

    private static void WaitForUnfinished()
    {
        // Whoever has begun the work deals with its failure.
        Task.WhenAny(Task.WhenAll(unfinished)).Wait();
        unfinished.Clear();
    }

    private void End()
    {
        App.Quitting = true;
        CallAll(Hooks.Quit);
        Scenes.Reset();
        StepFunctions.EndAll();
        WaitForUnfinished();
        Completions.DispatchAll();
        for (int i = resets.Count - 1; i >= 0; i--)
            resets[i]();
        resets.Clear();
        Prefs.Reset();
        Device.Reset();
        Rand.Reset();
        Font.Default = null;
        Translation.Translator = null;
        FrameLoop.Reset();
        Clock.Reset();
        App.Reset();
        current = null;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
    }

    private void RunFrames()
    {
        using var signals = new EndSignals();
        // The first frame has zero delta, however long the startup took.
        Frame(0);
        RunFramesUntil(static () => App.QuitRequested || GameWindow.CloseRequested);
        if (App.BeforeQuit is not { } save)
            return;
        var saving = App.Run(save());
        long start = Stopwatch.GetTimestamp();
        RunFramesUntil(() => saving.Done || Stopwatch.GetElapsedTime(start).TotalSeconds > SECONDS_TO_SAVE);
    }

    private void RunFramesUntil(Func<bool> isOver)
    {
        long last = Stopwatch.GetTimestamp();
        while (!isOver())
        {
            Minimized = GameWindow.Minimized;
            long now = Stopwatch.GetTimestamp();
            Frame(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            GameWindow.WaitForNextFrame(Minimized ? MINIMIZED_FRAME_RATE : App.FrameRateUncapped ? 0 : App.TargetFrameRate);
        }
    }
}
