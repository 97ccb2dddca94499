using System.Numerics;

namespace Engine;

/// <summary>One primitive of a figure, as written in its recipe.</summary>
internal sealed record Solid
{
    /// <summary>A later solid with the same id replaces this one.</summary>
    public string? Id { get; init; }

    /// <summary>Null if this entry only removes another solid.</summary>
    public SolidShape? Shape { get; init; }

    /// <summary>Rings (centre, then radii) or outline corners.</summary>
    public float[][] Points { get; init; } = [];

    /// <summary>Joints or a socket.</summary>
    public string[] On { get; init; } = ["root"];

    /// <summary>Each point's position along the joints in <see cref="On"/>; if null, they are spread evenly.</summary>
    public float[]? Places { get; init; }

    /// <summary>One per segment; the last applies to all remaining ones.</summary>
    public string[] Colors { get; init; } = ["#FFFFFF"];

    public string? Edge { get; init; }

    /// <summary>A ring's corners, as fractions of its two radii.</summary>
    public Vector2[]? Corners { get; init; }

    public float Flat { get; init; } = 1;
    public float Thick { get; init; }

    /// <summary>Also adds a mirrored copy.</summary>
    public bool Mirror { get; init; }

    public bool Glow { get; init; }
    public bool Ink { get; init; } = true;

    /// <summary>True for the mirrored copy.</summary>
    public bool IsMirrored { get; private init; }

    public Solid Mirrored() => this with { On = [.. On.Select(OtherSide)], IsMirrored = true };

    private static string OtherSide(string joint) => joint[^1] switch
    {
        'L' => joint[..^1] + 'R',
        'R' => joint[..^1] + 'L',
        _ => joint,
    };
}
