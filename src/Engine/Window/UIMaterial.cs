namespace Engine;

/// <summary>How a graphic turns texture and colour into pixels, where the usual way won't do.</summary>
public sealed class UIMaterial(string name)
{
    public string Name { get; } = name;
}
