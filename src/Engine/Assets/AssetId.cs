namespace Engine;

/// <summary>Asset ids are paths with "/". Case never matters.</summary>
public static class AssetId
{
    /// <summary>Ends the ids of object templates. Their files on disk end in <see cref="FileExtension"/>.</summary>
    public const string TemplateExtension = ".prefab";

    /// <summary>Ends the files of templates and of all other authored XML.</summary>
    public const string FileExtension = ".xml";

    /// <summary>The form in which ids are compared: lower case, "/" between the parts.</summary>
    public static string Normalize(string id) => id.Replace('\\', '/').Trim('/').ToLowerInvariant();

    /// <summary>
    /// The normalised id without its extension. Only extensions that some kind of asset has are taken off: in
    /// "1.0_Battle/2.3_ChapterInfo" nothing after a point is one.
    /// </summary>
    public static string Stem(string id) => Stem(id, out _);

    internal static string Stem(string id, out string extension)
    {
        id = Normalize(id);
        int point = id.LastIndexOf('.');
        extension = point > id.LastIndexOf('/') && AssetKinds.IsExtension(id.AsSpan(point)) ? id[point..] : "";
        return id[..^extension.Length];
    }

    /// <summary>The last part of an id, without extension.</summary>
    internal static string Name(string id)
    {
        string stem = Stem(id);
        return id.Replace('\\', '/').TrimEnd('/').Split('/')[^1][..(stem.Length - stem.LastIndexOf('/') - 1)];
    }

    /// <summary>The folder part of an id, empty when it has none.</summary>
    internal static string Folder(string id) => id.LastIndexOf('/') is >= 0 and int end ? id[..end] : "";
}
