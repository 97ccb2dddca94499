namespace Engine;

/// <summary>Wraps a sprite that is loaded as a template in an Image of its size.</summary>
internal static class SpriteTemplate
{
    public static SceneObject Wrap(AssetEntry image)
    {
        var sprite = (Sprite?)Assets.Load(image, typeof(Sprite)) ?? throw new FormatException("The picture can't be loaded");
        var wrapped = SceneObject.Prototype(AssetId.Name(image.Key.Id), rect: true);
        wrapped.Rect!.SizeDelta = sprite.Size;
        wrapped.Add<Image>().Sprite = sprite;
        return wrapped;
    }
}
