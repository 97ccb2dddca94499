/*
 * Delivers screenshots of the window as PNG data. Capture queues a task, and TakeCaptures
 * completes it in the End step of the frame loop, reading the pixels once and giving the same
 * array to each waiting caller. Reset cancels requests that are still queued.
 */
using Raylib_cs;

namespace Engine;

public static partial class Screen
{
    private static readonly List<TaskCompletionSource<byte[]>> captures = [];

    /// <summary>Captures the window as a PNG when this frame is finished.</summary>
    /// <exception cref="InvalidOperationException">There is no window.</exception>
    public static Task<byte[]> Capture()
    {
        if (!GameWindow.IsOpen)
            throw new InvalidOperationException("A screenshot needs a window");
        var capture = new TaskCompletionSource<byte[]>();
        captures.Add(capture);
        return capture.Task;
    }

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.End, TakeCaptures);
        EngineHost.OnReset(Reset);
    }

    private static void Reset()
    {
        Changed = new();
        (SceneHeight, Samples, isFullScreen) = (0, 0, false);
        foreach (var capture in captures)
            capture.TrySetCanceled();
        captures.Clear();
        // An open window keeps its size; headless, the defaults return.
        if (!GameWindow.IsOpen)
            (Width, Height, changedAt) = (1280, 720, double.NegativeInfinity);
    }

    private static void TakeCaptures()
    {
        if (captures.Count == 0)
            return;
        var png = ReadPng();
        var waiting = captures.ToArray();
        // Emptied before the results are set, because SetResult can run a caller's continuation at
        // once. If that calls Capture again, the new request stays queued for a later run.
        captures.Clear();
        foreach (var capture in waiting)
            capture.SetResult(png);
    }

    private static unsafe byte[] ReadPng()
    {
        // Flush Raylib's batch first.
        Rlgl.DrawRenderBatchActive();
        byte* pixels = Rlgl.ReadScreenPixels(Width, Height);
        var file = Png.Write(new(pixels, Width * Height * 4), Width, Height);
        Raylib.MemFree(pixels);
        return file;
    }
}
