namespace Engine;

/// <summary>Helpers for asset ids, which are case-insensitive paths separated by "/".</summary>
public static class AssetId
{
    /// <summary>The extension in template ids. The files on disk end in <see cref="FileExtension"/>.</summary>
    public const string TemplateExtension = ".prefab";

    /// <summary>The file extension of templates and all other authored XML.</summary>
    public const string FileExtension = ".xml";

    /// <summary>The form in which ids are compared: lower case, "/" between the parts.</summary>
    public static string Normalize(string id) => id.Replace('\\', '/').Trim('/').ToLowerInvariant();

    /// <summary>
    /// The normalized id without its extension. Only registered asset extensions are removed, so
    /// "1.0_Battle/2.3_ChapterInfo" stays whole.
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
