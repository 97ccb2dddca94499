namespace Engine;

/// <summary>A typeface and those that stand in for characters it lacks.</summary>
public sealed class Font(string name)
{
    public string Name { get; } = name;
}
