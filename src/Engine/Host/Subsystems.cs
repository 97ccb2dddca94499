namespace Engine;

/// <summary>Starts the engine's subsystems. Each adds its frame steps and registers its reset.</summary>
internal static class Subsystems
{
    // Within a frame step, subsystems run in this order.
    public static void Start()
    {
        if (GameWindow.IsOpen)
            FrameLoop.Add(FrameStep.Clocks, GameWindow.Poll);
        Input.Start();
        MainThreadQueue.Start();
        Assets.Start();
        Scenes.Start();
        StartQueue.Start();
        FrameHooks.Start();
        StepFunctions.Start();
        Animations.Start();
        DestroyQueue.Start();
        VirtualCameras.Start();
        Effects.Start();
        Sounds.Start();
        SpriteCache.Start();
        KeyFocus.Start();
        Pointer.Start();
        Physics.Start();
        TextInput.Start();
        Keyboard.Start();
        Canvases.Start();
        DevGui.Start();
        ShaderGlobals.Start();
        Material.Start();
        Painter.Start();
        Lights.Start();
        Cameras.Start();
        GroundShadows.Start();
        Screen.Start();
        if (!GameWindow.IsOpen)
            return;
        FigureWarmUp.Start();
        FrameLoop.Add(FrameStep.End, GameWindow.Present);
    }
}
