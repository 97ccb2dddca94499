namespace Engine;

public enum StateChange
{
    /// <summary>The transition into the state has begun.</summary>
    Enter,

    /// <summary>A frame has passed in the state.</summary>
    Update,

    /// <summary>The transition out of the state has ended or was interrupted.</summary>
    Exit,
}
