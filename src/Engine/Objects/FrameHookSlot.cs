namespace Engine;

/// <summary>A component's slot in a list of frame hooks.</summary>
internal struct FrameHookSlot
{
    /// <summary>One-based; 0 means not registered.</summary>
    public int Position;

    /// <summary>The frame in which the hook last ran, so that re-enabling never runs it twice in a frame.</summary>
    public int LastFrame;
}
