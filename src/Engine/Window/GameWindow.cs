using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>The one native window. Headless there is none, and nothing here is called.</summary>
internal static class GameWindow
{
    private static long lastFrameAt;

    /// <summary>Whether there is an OpenGL context. Check this before every Raylib call.</summary>
    public static bool IsOpen { get; private set; }

    /// <summary>Identifies the OpenGL context. It changes when the window closes, which invalidates every <see cref="GpuHandle"/>.</summary>
    public static int ContextNumber { get; private set; }

    /// <summary>Whether the player has closed the window.</summary>
    public static bool CloseRequested { get; private set; }

    public static bool Minimized => IsOpen && Raylib.IsWindowMinimized();

    /// <summary>The size of the display that has the window.</summary>
    public static Vector2 DisplaySize
    {
        get
        {
            int monitor = Raylib.GetCurrentMonitor();
            return new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }
    }

    /// <exception cref="NoDisplayException">No window can open here.</exception>
    public static void Open(string title, int width, int height)
    {
        using var check = new DisplayCheck();
        if (check.FindProblem() is { } problem)
            throw new NoDisplayException(problem);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        // Only macOS would otherwise upscale a low-resolution framebuffer.
        if (OperatingSystem.IsMacOS())
            flags |= ConfigFlags.HighDpiWindow;
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new NoDisplayException("The window couldn't be opened: this display offers no OpenGL 3.3.");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(640, 360);
        // Raylib skips setting the blend mode that it believes is active, and that belief survives from the last window.
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.Alpha);
        (IsOpen, CloseRequested) = (true, false);
        WindowInput.Start();
        Screen.ReadSize();
    }

    /// <summary>Shrinks a window that is larger than its display, so that every button can be reached.</summary>
    public static void FitDisplay()
    {
        var display = DisplaySize;
        int width = Raylib.GetScreenWidth(), height = Raylib.GetScreenHeight();
        if (width <= display.X && height <= display.Y)
            return;
        Raylib.SetWindowSize(Math.Min(width, (int)display.X), Math.Min(height, (int)display.Y));
        var corner = Raylib.GetMonitorPosition(Raylib.GetCurrentMonitor());
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Screen.ReadSize();
    }

    /// <summary>Uses a borderless window, since exclusive full screen would change the display's resolution.</summary>
    public static void SetFullScreen(bool fills)
    {
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) != fills)
            Raylib.ToggleBorderlessWindowed();
        Screen.ReadSize();
    }

    /// <summary>Polls input and the window's size.</summary>
    public static void Poll()
    {
        PollInput();
        Screen.ReadSize();
    }

    /// <summary>Swaps the buffers.</summary>
    public static void Present()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>
    /// Waits until the next frame is due, or until there is posted work, such as an answer from the server. It polls input
    /// meanwhile, since Raylib keeps only the last wheel movement of each poll.
    /// </summary>
    public static void WaitForNextFrame(int framesPerSecond)
    {
        long due = lastFrameAt + (framesPerSecond > 0 ? Stopwatch.Frequency / framesPerSecond : 0);
        while (due - Stopwatch.GetTimestamp() > Stopwatch.Frequency / 1000 && !MainThreadQueue.HasWork)
        {
            Thread.Sleep(1);
            PollInput();
        }
        // Sleeping isn't precise below a millisecond.
        while (Stopwatch.GetTimestamp() < due && !MainThreadQueue.HasWork)
            Thread.SpinWait(20);
        lastFrameAt = Stopwatch.GetTimestamp();
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        ContextNumber++;
        Raylib.CloseWindow();
    }

    private static void PollInput()
    {
        Raylib.PollInputEvents();
        // Raylib forgets it at the next poll.
        CloseRequested |= Raylib.WindowShouldClose();
        WindowInput.Collect();
    }
}
