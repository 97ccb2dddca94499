using System.Security.Cryptography;
using Engine;

namespace Brask.Pellam;

/// <summary>A small file that must not be lost. There is a copy of it, and each of the two can tell whether it is whole.</summary>
public static class TwinFile
{
    private const string Copy = ".copy";

    public static bool Exists(string path) => File.Exists(path) || File.Exists(path + Copy);

    /// <returns>Null if neither of the two is whole. If only one is, it replaces the other.</returns>
    public static byte[]? Read(string path)
    {
        var (first, second) = (ReadWhole(path), ReadWhole(path + Copy));
        if ((first ?? second) is { } content && (first == null || second?.AsSpan().SequenceEqual(first) != true))
            Write(path, content);
        return first ?? second;
    }

    public static void Write(string path, byte[] content)
    {
        byte[] withChecksum = [.. SHA256.HashData(content), .. content];
        try
        {
            AtomicFile.Write(path, withChecksum);
            AtomicFile.Write(path + Copy, withChecksum);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogManager.LogError($"{path} couldn't be written: {error.Message}");
        }
    }

    /// <summary>Renames both, so that a damaged file is not overwritten.</summary>
    public static void KeepAside(string path)
    {
        foreach (string file in (string[])[path, path + Copy])
        {
            try
            {
                if (File.Exists(file))
                    File.Move(file, file + ".damaged", overwrite: true);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                LogManager.LogError($"{file} can't be renamed: {error.Message}");
            }
        }
    }

    private static byte[]? ReadWhole(string path)
    {
        try
        {
            byte[] bytes = File.Exists(path) ? File.ReadAllBytes(path) : [];
            return bytes.Length >= SHA256.HashSizeInBytes && SHA256.HashData(bytes.AsSpan(SHA256.HashSizeInBytes)).AsSpan().SequenceEqual(bytes.AsSpan(0, SHA256.HashSizeInBytes))
                ? bytes[SHA256.HashSizeInBytes..]
                : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogManager.LogError($"{path} can't be read: {error.Message}");
            return null;
        }
    }
}
