namespace Engine;

// Asset ids as values.
internal static partial class Values
{
    /// <summary>Whether a value of that type is named by an asset id.</summary>
    public static bool IsAsset(Type type) =>
        AssetKinds.IsAssetType(type) || XmlAsset.Holds(type) || type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component));

    /// <summary>Reads "figures/moves/melee:an_chr_skill1", a clip of a moves file, or the name of a clip in the library.</summary>
    private static Clip ReadClip(string text, XmlFile file)
    {
        if (text.Split(':') is not [var movesId, var name])
            return ClipLibrary.Find(text) ?? throw new FormatException($"There is no clip '{text}'");
        var clips = ((MoveFile)ReadAsset(movesId, typeof(MoveFile), file)).Clips;
        return clips.FirstOrDefault(clip => clip.Name == name)
            ?? throw new FormatException($"'{movesId}' has no clip '{name}'{Suggestions.Hint(name, clips.Select(clip => clip.Name))}");
    }

    private static object ReadAsset(string id, Type type, XmlFile file)
    {
        bool isComponent = type.IsAssignableTo(typeof(Component));
        var fileType = isComponent ? typeof(SceneObject) : type;
        if (Assets.Find(id, fileType, file.Asset.Bundle) is not { } entry)
            throw new FormatException($"There is no {type.Name} '{id}'{Assets.Hint(id, file.Asset.Bundle)}");
        object? asset = Assets.Load(entry, fileType) ?? throw new FormatException($"'{id}' can't be loaded");
        file.Hold(asset);
        if (!isComponent)
            return asset;
        return ((SceneObject)asset).Components.FirstOrDefault(type.IsInstanceOfType)
            ?? throw new FormatException($"The template '{id}' has no {type.Name} at its root");
    }
}
