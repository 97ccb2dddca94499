namespace Engine;

/// <summary>A pre-triangulated shape whose points use up to four tones.</summary>
internal abstract class EffectShape
{
    /// <summary>The tone of each point, 0 to 3.</summary>
    public required byte[] Tones { get; init; }

    /// <summary>Three points each, in the order in which they are drawn.</summary>
    public required ushort[] Triangles { get; init; }

    /// <summary>The bounding radius.</summary>
    public required float Radius { get; init; }
}
