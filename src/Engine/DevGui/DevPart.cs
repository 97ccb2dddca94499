using System.Numerics;

namespace Engine;

/// <summary>A retained widget behind the immediate-mode calls.</summary>
internal abstract class DevPart
{
    protected DevPart(SceneObject parent)
    {
        Object = new(GetType().Name, parent);
        Item = Object.Add<LayoutItem>();
    }

    public SceneObject Object { get; }

    /// <summary>Zero on an axis means the size of the content.</summary>
    public Vector2 Size
    {
        set => Item.Preferred = Item.Min = new(value.X > 0 ? value.X : -1, value.Y > 0 ? value.Y : -1);
    }

    protected LayoutItem Item { get; }
}
