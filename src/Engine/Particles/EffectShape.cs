namespace Engine;

/// <summary>Points in four tones that lie over one another, joined to triangles once and for all.</summary>
internal abstract class EffectShape
{
    /// <summary>The tone of each point, 0 to 3.</summary>
    public required byte[] Tones { get; init; }

    /// <summary>Three points each, in the order in which they are drawn.</summary>
    public required ushort[] Triangles { get; init; }

    /// <summary>How far its farthest point lies from its middle.</summary>
    public required float Radius { get; init; }
}
