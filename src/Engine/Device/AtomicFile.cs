namespace Engine;

/// <summary>Small files that must never be found half written.</summary>
internal static class AtomicFile
{
    /// <summary>Writes it aside and renames it. Only the player can read it.</summary>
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
