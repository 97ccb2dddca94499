namespace Engine;

/// <summary>A component's place in a list of frame hooks.</summary>
internal struct FrameSeat
{
    /// <summary>Counted from 1; 0 means none.</summary>
    public int Place;

    /// <summary>The frame in which its hook last ran, so that switching off and on never runs it twice.</summary>
    public int LastFrame;
}
