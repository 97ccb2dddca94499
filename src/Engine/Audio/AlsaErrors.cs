using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Controls the error output of Linux's sound library.</summary>
internal static unsafe class AlsaErrors
{
    /// <summary>Suppresses the page of errors printed when there is no sound card; the game logs one line instead.</summary>
    public static void Silence()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            _ = ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&IgnoreError);
    }

    // The callback is variadic, but the caller cleans up the stack, so the arguments can be ignored.
    [UnmanagedCallersOnly]
    private static void IgnoreError()
    {
    }
}
