/*
 * Looks up four OpenGL functions by name through the platform's loader and wraps them for
 * multisampled render textures. Static initializers fill the pointers once, and IsSupported then
 * tells whether all four were found. Check it before calling a wrapper, because the wrappers don't
 * test their pointers for null.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>The four OpenGL functions for multisampling that Raylib lacks, loaded from the driver.</summary>
internal static unsafe partial class MultisampleGl
{
    private const uint RENDERBUFFER = 0x8D41;
    private const uint RGBA8 = 0x8058;
    private const uint DEPTH24 = 0x81A6;
    private const uint COLOR_BITS = 0x4000;
    private const uint NEAREST = 0x2600;

    private static readonly delegate* unmanaged<uint, uint, void> bindRenderbuffer =
        (delegate* unmanaged<uint, uint, void>)Find("glBindRenderbuffer");

    private static readonly delegate* unmanaged<uint, int, uint, int, int, void> renderbufferStorageMultisample =
        (delegate* unmanaged<uint, int, uint, int, int, void>)Find("glRenderbufferStorageMultisample");

    private static readonly delegate* unmanaged<int, uint*, void> deleteRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");

    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> blitFramebuffer =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Find("glBlitFramebuffer");

    /// <summary>
    /// Static initializers run in textual order, so this must stay below the four pointers; above
    /// them it would see only nulls. When it is false, RenderTexture uses a framebuffer without
    /// multisampling.
    /// </summary>
    public static bool IsSupported { get; } =
        bindRenderbuffer is not null && renderbufferStorageMultisample is not null && deleteRenderbuffers is not null && blitFramebuffer is not null;

    /// <summary>Allocates multisampled storage for a renderbuffer.</summary>
    public static void AllocateStorage(uint buffer, int samples, bool isDepth, int width, int height)
    {
        // OpenGL allocates storage for whichever renderbuffer is bound, so the binding comes first
        // and is cleared afterwards.
        bindRenderbuffer(RENDERBUFFER, buffer);
        renderbufferStorageMultisample(RENDERBUFFER, samples, isDepth ? DEPTH24 : RGBA8, width, height);
        bindRenderbuffer(RENDERBUFFER, 0);
    }

    public static void Delete(uint buffer) => deleteRenderbuffers(1, &buffer);

    /// <summary>Resolves the read framebuffer's samples into the draw framebuffer.</summary>
    public static void Resolve(int width, int height) =>
        blitFramebuffer(0, 0, width, height, 0, 0, width, height, COLOR_BITS, NEAREST);

    private static void* Find(string name)
    {
        var text = stackalloc byte[64];
        // The span is one byte shorter than the buffer, so a name longer than 63 characters makes
        // GetBytes throw.
        Encoding.ASCII.GetBytes(name, new Span<byte>(text, 63));
        nint found = 0;
        try
        {
            if (OperatingSystem.IsWindows())
                found = GetWindowsFunction(text);
            else if (OperatingSystem.IsLinux())
                found = GetLinuxFunction(text);
            else if (NativeLibrary.TryLoad("/System/Library/Frameworks/OpenGL.framework/OpenGL", out nint library))
                NativeLibrary.TryGetExport(library, name, out found);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // The result stays 0 here, so a missing library or entry point turns IsSupported off
            // instead of failing the static initializer.
            Log.Warn($"The driver's function {name} can't be found: {e.Message}");
        }
        return (void*)found;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetProcAddressARB")]
    private static partial nint GetLinuxFunction(byte* name);

    /// <summary>
    /// This returns null without a current OpenGL context, so the class must first be used after
    /// the window has opened.
    /// </summary>
    [LibraryImport("opengl32.dll", EntryPoint = "wglGetProcAddress")]
    private static partial nint GetWindowsFunction(byte* name);
}
