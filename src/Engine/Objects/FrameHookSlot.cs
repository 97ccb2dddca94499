namespace Engine;

/// <summary>A component's place in a list of frame hooks.</summary>
internal struct FrameHookSlot
{
    /// <summary>Counted from 1; 0 means none.</summary>
    public int Position;

    /// <summary>The frame in which its hook last ran, so that switching off and on never runs it twice.</summary>
    public int LastFrame;
}
