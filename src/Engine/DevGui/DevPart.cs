using System.Numerics;

namespace Engine;

/// <summary>Something on a developer screen that stays from frame to frame as long as it is asked for.</summary>
internal abstract class DevPart
{
    protected DevPart(SceneObject parent)
    {
        Object = new(GetType().Name, parent);
        Item = Object.Add<LayoutItem>();
    }

    public SceneObject Object { get; }

    /// <summary>Where zero, it is as large as what it holds.</summary>
    public Vector2 Size
    {
        set => Item.Preferred = Item.Min = new(value.X > 0 ? value.X : -1, value.Y > 0 ? value.Y : -1);
    }

    protected LayoutItem Item { get; }
}
