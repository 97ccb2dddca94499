namespace Engine;

/// <summary>The running program.</summary>
public static class App
{
    /// <summary>Frames a second; 0 follows the display.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Frames follow each other without a pause: for loading while there is nothing to see.</summary>
    public static bool FrameRateUncapped { get; set; }

    /// <summary>True during shutdown, so that OnDestroy can skip sending messages.</summary>
    public static bool Quitting { get; internal set; }

    /// <summary>The thread that all of the engine belongs to.</summary>
    public static Thread? MainThread { get; internal set; }

    public static bool OnMainThread => Thread.CurrentThread == MainThread;

    /// <summary>Saves what would be lost with the program. When its window closes, the steps get two seconds.</summary>
    public static Func<IEnumerator<Wait>>? BeforeQuit { get; set; }

    internal static bool QuitRequested { get; private set; }

    /// <summary>Runs the action on the main thread, in step 2 of the next frame. Thread-safe.</summary>
    public static void Post(Action action) => MainThreadQueue.Add(action);

    /// <summary>Starts a step function that belongs to no component.</summary>
    public static StepHandle Run(IEnumerator<Wait> steps, string? name = null) => StepFunctions.Run(null, steps, name);

    /// <summary>
    /// Logs the failure of a task that nobody awaits. Use it instead of "async void", for which a test runner waits for ever
    /// once the frames have stopped.
    /// </summary>
    public static void Observe(Task task)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(task);
        }
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => QuitRequested = true;

    internal static void Reset()
    {
        TargetFrameRate = 60;
        FrameRateUncapped = false;
        Quitting = false;
        QuitRequested = false;
        BeforeQuit = null;
    }
}
