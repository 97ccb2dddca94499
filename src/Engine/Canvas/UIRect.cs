using System.Numerics;

namespace Engine;

/// <summary>The placement of an object in a canvas.</summary>
public sealed class UIRect : Transform
{
    internal UIRect(SceneObject owner) : base(owner) { }

    public Vector2 SizeDelta { get; set; }
}
