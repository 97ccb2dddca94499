namespace Engine;

/// <summary>What a clip does at its end.</summary>
public enum ClipWrap
{
    Once,
    Loop,

    /// <summary>There and back, again and again.</summary>
    PingPong,
}
