namespace Brask.Sarvik.DevTools;

public static class FileNames
{
    /// <summary>Replaces all but plain characters, so that an id from a server can't lead to another folder.</summary>
    public static string MakePlain(string id) => string.Concat(id.Select(static c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_' ? c : '_'));
}
