using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The C library's heap, which holds the pixels of pictures while they are drawn and uploaded.</summary>
internal static unsafe class NativeHeap
{
    private const int TRIM_THRESHOLD = -1, MMAP_THRESHOLD = -3;
    private const int LARGE_BLOCK = 256 * 1024, MAX_SPARE = 4 * 1024 * 1024;

    /// <summary>
    /// Makes Linux take back large blocks as soon as they are freed. By itself its C library learns to keep them, for each thread
    /// that ever freed one: after some battles that is half a gigabyte.
    /// </summary>
    public static void KeepNoLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()
            || !NativeLibrary.TryLoad("libc.so.6", out nint library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out nint address))
            return;
        var setOption = (delegate* unmanaged<int, int, int>)address;
        _ = setOption(MMAP_THRESHOLD, LARGE_BLOCK);
        // Setting one ends the automatic choice of both, and small blocks come and go with every frame.
        _ = setOption(TRIM_THRESHOLD, MAX_SPARE);
    }
}
