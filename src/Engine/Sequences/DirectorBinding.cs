namespace Engine;

/// <summary>What a name of a sequence means in a scene.</summary>
public sealed record DirectorBinding
{
    public string Name { get; set; } = "";

    public SceneObject? To { get; set; }
}
