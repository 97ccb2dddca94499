namespace Engine;

/// <summary>The parts of the engine, each hanging itself into the frame and registering its reset.</summary>
internal static class EngineParts
{
    // Within a step of the frame they work in this order.
    public static void Start()
    {
        MainThreadQueue.Start();
        Starts.Start();
        FrameHooks.Start();
        StepFunctions.Start();
        Removal.Start();
    }
}
