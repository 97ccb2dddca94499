using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>The files that the game ships with.</summary>
public static class RepositoryFiles
{
    public static byte[] Content(string path) => File.ReadAllBytes(Path.Combine(Root(), "content", path));

    private static string Root([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../.."));
}
