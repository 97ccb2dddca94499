/*
 * Finds the content folder from the path of this source file at compile time, so the sources must
 * still lie where they were compiled.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>The files that the game ships with.</summary>
public static class RepositoryFiles
{
    public static string ContentFolder { get; } = Path.Combine(Root(), "content");

    public static byte[] Content(string path) => File.ReadAllBytes(Path.Combine(ContentFolder, path));

    private static string Root([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../.."));
}
