namespace Engine;

/// <summary>Writes small files atomically.</summary>
internal static class AtomicFile
{
    /// <summary>Writes a temporary file and renames it. Only the current user can read it.</summary>
    public static void Write(string path, string text)
    {
        string aside = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(aside, options))
        {
            writer.Write(text);
            writer.Flush();
            ((FileStream)writer.BaseStream).Flush(flushToDisk: true);
        }
        File.Move(aside, path, overwrite: true);
    }
}
