/*
 * Finds the root folder from the path that this source had when it was compiled.
 */
using System.Runtime.CompilerServices;

namespace Brask.Benchmarks;

internal static class Repository
{
    public static string Root { get; } = Find();

    /// <summary>
    /// Call it without an argument: the compiler then fills in the caller's path.
    /// </summary>
    private static string Find([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, ".."));
}
