using System.Numerics;

namespace Engine;

internal sealed class DevSpace(SceneObject parent) : DevPart(parent)
{
    /// <param name="share">Its share of the remaining space.</param>
    public void SetLength(Vector2 length, Vector2 share) => (Item.Preferred, Item.Min, Item.Flexible) = (length, length, share);
}
