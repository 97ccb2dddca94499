namespace Engine;

public enum StateChange
{
    /// <summary>The transition to it has begun.</summary>
    Enter,

    /// <summary>A frame has passed in it.</summary>
    Update,

    /// <summary>The transition to the next one has ended or was interrupted.</summary>
    Exit,
}
