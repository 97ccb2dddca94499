using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The library for sound that Linux systems have.</summary>
internal static unsafe class AlsaErrors
{
    /// <summary>Without a sound card it would print a page of complaints, where the game says one line.</summary>
    public static void Silence()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            _ = ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&IgnoreError);
    }

    // What it is told, a place and words with their arguments, lies in registers and on the caller's side of the stack.
    [UnmanagedCallersOnly]
    private static void IgnoreError()
    {
    }
}
