namespace Engine;

/// <summary>The steps of a frame in their order; see section 3 of the engine's document.</summary>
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
