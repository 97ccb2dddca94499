namespace Engine;

public enum DirectorState
{
    Stopped,
    Paused,

    /// <summary>Also while it holds at the end.</summary>
    Playing,
}
