namespace Engine;

/// <summary>Runs the engine, with a window or without. One at a time; disposing it destroys everything.</summary>
public sealed class EngineHost : IDisposable
{
    private static readonly List<Action> resets = [];
    private static EngineHost? current;

    private readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;

    private EngineHost()
    {
        if (current is not null)
            throw new InvalidOperationException("The engine runs already: dispose its host first");
        current = this;
        App.MainThread = Thread.CurrentThread;
        SynchronizationContext.SetSynchronizationContext(new MainThreadContext());
        EngineParts.Start();
    }

    /// <summary>True while there is a host without a window.</summary>
    public static bool IsHeadless { get; private set; }

    /// <summary>An engine without window, graphics or sound, advanced by <see cref="Frame"/>.</summary>
    public static EngineHost Headless()
    {
        var host = new EngineHost();
        IsHeadless = true;
        return host;
    }

    /// <summary>Runs one frame that comes so long after the last.</summary>
    public void Frame(double seconds = 1.0 / 60) => FrameLoop.RunFrame(seconds);

    public void Dispose()
    {
        if (current != this)
            return;
        App.Quitting = true;
        foreach (var component in Scenes.All<Component>(inactive: true))
            component.Call(Hooks.Quit);
        Scenes.Reset();
        Completions.TellEverybody();
        for (int i = resets.Count - 1; i >= 0; i--)
            resets[i]();
        resets.Clear();
        FrameLoop.Reset();
        Clock.Reset();
        App.Reset();
        IsHeadless = false;
        current = null;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
    }

    /// <summary>Runs the action when the host is disposed, after all objects are gone; later ones first.</summary>
    internal static void OnReset(Action reset) => resets.Add(reset);
}
