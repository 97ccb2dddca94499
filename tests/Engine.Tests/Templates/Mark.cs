using System.Numerics;

namespace Engine.Tests.Templates;

public enum MarkKind
{
    Plain,
    Gilded,
}

/// <summary>Stands for anything that shows something and can be clicked.</summary>
public sealed class Mark : Component
{
    public string Text = "";
    public MarkKind Kind;
    public Vector2 Offset;
    public Color Color;
    public List<int> Numbers = [];
    public List<Wave> Waves = [];
    public SceneObject? Template;
    public Signal Click = new();
}
