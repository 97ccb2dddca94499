namespace Engine;

/// <summary>What all pictures and glyphs share.</summary>
internal static class Pictures
{
    /// <summary>Counts up when pixels moved or new ones came: whoever kept texture places asks for them again.</summary>
    public static int Version { get; internal set; }
}
