namespace Engine;

/// <summary>Binds a name in a sequence to a scene object.</summary>
public sealed record DirectorBinding
{
    public string Name { get; set; } = "";

    public SceneObject? To { get; set; }
}
