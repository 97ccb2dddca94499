namespace Engine;

/// <summary>What a clip does at its end.</summary>
public enum ClipWrap
{
    Once,
    Loop,

    /// <summary>Plays forwards and backwards in a loop.</summary>
    PingPong,
}
