using System.Security.Cryptography;

namespace Brask.Pellam;

/// <summary>A random key in a file that only the player's account can read.</summary>
public static class KeyFile
{
    public const int KeySize = 32;

    /// <summary>Makes the file when there is none, or when it is damaged.</summary>
    public static byte[] LoadOrCreate(string path)
    {
        if (File.Exists(path))
        {
            byte[] key = File.ReadAllBytes(path);
            if (key.Length == KeySize)
                return key;
            LogManager.LogError($"The key file {path} is damaged, so the values it encrypted are lost");
        }
        return Create(path);
    }

    private static byte[] Create(string path)
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeySize);
        string draft = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.Delete(draft);

        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(draft, options))
        {
            file.Write(key);
            file.Flush(flushToDisk: true);
        }

        File.Move(draft, path, overwrite: true);
        return key;
    }
}
