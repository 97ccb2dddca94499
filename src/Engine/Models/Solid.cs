using System.Numerics;

namespace Engine;

/// <summary>One piece of a figure as its recipe writes it.</summary>
internal sealed record Solid
{
    /// <summary>A later solid of the same id takes its place.</summary>
    public string? Id { get; init; }

    /// <summary>Null in one that only takes another away.</summary>
    public SolidShape? Shape { get; init; }

    /// <summary>Rings or the outline's corners; a ring's radii follow its middle.</summary>
    public float[][] Points { get; init; } = [];

    /// <summary>Joints or a socket.</summary>
    public string[] On { get; init; } = ["root"];

    /// <summary>The place of each point in <see cref="On"/>; without it they spread evenly.</summary>
    public float[]? Places { get; init; }

    /// <summary>One for each segment; the last holds for the rest.</summary>
    public string[] Colors { get; init; } = ["#FFFFFF"];

    public string? Edge { get; init; }

    /// <summary>The corners of a ring, as parts of its two radii.</summary>
    public Vector2[]? Corners { get; init; }

    public float Flat { get; init; } = 1;
    public float Thick { get; init; }

    /// <summary>A mirrored copy belongs to it.</summary>
    public bool Mirror { get; init; }

    public bool Glow { get; init; }
    public bool Ink { get; init; } = true;

    /// <summary>Stands on the other side of the body, like a picture in a mirror.</summary>
    public bool IsMirrored { get; private init; }

    public Solid Mirrored() => this with { On = [.. On.Select(OtherSide)], IsMirrored = true };

    private static string OtherSide(string joint) => joint[^1] switch
    {
        'L' => joint[..^1] + 'R',
        'R' => joint[..^1] + 'L',
        _ => joint,
    };
}
