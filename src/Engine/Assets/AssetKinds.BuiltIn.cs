namespace Engine;

public static partial class AssetKinds
{
    /// <summary>Registers the engine's own asset loaders.</summary>
    private static void AddBuiltIn()
    {
        foreach (string extension in (ReadOnlySpan<string>)[".svg", ".png", ".jpg", ".jpeg"])
        {
            Add(extension, ReadSprite);
            Add(extension, file => Texture.Read(file.ReadBytes(), file.Id));
        }
        foreach (string extension in (ReadOnlySpan<string>)[".ttf", ".otf"])
            Add(extension, Font.Read);
        foreach (string extension in (ReadOnlySpan<string>)[".txt", ".json", ".pem"])
            Add(extension, file => new TextFile(file.Id, file.ReadText()));
        Add(".json", FigureRecipe.Load);
        Add(".json", file => RecipeReader.Read(file.ReadText()));
        Add(".json", file => new RigFile(RecipeReader.ReadRigs(file.ReadText())));
        Add(".json", EffectReader.Load);
        Add(".json", ShapeFile.Load);
        Add(".json", ToneFile.Load);
        Add(".glsl", file => Shader.Read(file.Id, file.ReadText()));
        Add(".ogg", SoundClip.Read, inBackground: true);
        Add(".json", MoveReader.Read);
        Add(".json", MoveCast.Read);
    }

    /// <summary>Reads a sprite and starts preparing it in the background.</summary>
    private static Sprite ReadSprite(AssetFile file)
    {
        // Only the header is read for the size, so damage further down would otherwise go unnoticed until it is drawn.
        if (ContentErrors.AreCollected && file.Extension == ".svg")
            XmlFile.Read(file);
        var sprite = Sprite.Read(file.ReadBytes(), file.Id);
        sprite.Prepare();
        return sprite;
    }
}
