using System.Numerics;

namespace Engine;

/// <summary>One parsed figure file, before it is merged with its bases.</summary>
internal sealed class Recipe
{
    /// <summary>Text metadata: name, class, affinity and so on.</summary>
    public Dictionary<string, string> Notes { get; } = [];

    public string[] Bases { get; set; } = [];
    public string? Rig { get; set; }
    public string? Pose { get; set; }
    public bool? Ink { get; set; }
    public Dictionary<string, string> Colors { get; } = [];

    /// <summary>New neutral positions; with a parent, a new joint.</summary>
    public List<(string Name, string? Parent, Vector3 Position)> Joints { get; } = [];

    public Dictionary<string, Vector3> Fit { get; } = [];

    /// <summary>Weapons by socket.</summary>
    public Dictionary<string, string> Hold { get; } = [];

    public Dictionary<string, FigurePose> Poses { get; } = [];
    public List<Solid> Solids { get; } = [];

    /// <summary>What changes when the hero awakens.</summary>
    public Recipe? Awakened { get; set; }
}
