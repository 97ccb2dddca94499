namespace Engine;

/// <summary>The steps of a frame, in order. See docs/engine.md, section 3.</summary>
public enum FrameStep
{
    Clocks,
    Posted,
    Start,
    Input,
    Update,
    Steps,
    Animate,
    Late,
    Remove,
    Scenery,
    Layout,
    Draw,
    End,
}
