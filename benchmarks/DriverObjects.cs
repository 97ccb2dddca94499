using System.Runtime.InteropServices;

namespace Brask.Benchmarks;

/// <summary>Counts what the graphics driver of a Linux window holds, whether or not the engine knows of it.</summary>
internal static class DriverObjects
{
    // The driver gives out the lowest free number.
    private const uint MaxId = 20_000;

    public static string Count() => $"{Count(IsTexture)} driver textures   {Count(IsBuffer)} buffers   {Count(IsFramebuffer)} framebuffers   {Count(IsProgram)} shaders";

    private static int Count(Func<uint, bool> exists)
    {
        int count = 0;
        for (uint id = 1; id < MaxId; id++)
            count += exists(id) ? 1 : 0;
        return count;
    }

    [DllImport("libGL.so.1", EntryPoint = "glIsTexture")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static extern bool IsTexture(uint id);

    [DllImport("libGL.so.1", EntryPoint = "glIsBuffer")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static extern bool IsBuffer(uint id);

    [DllImport("libGL.so.1", EntryPoint = "glIsFramebuffer")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static extern bool IsFramebuffer(uint id);

    [DllImport("libGL.so.1", EntryPoint = "glIsProgram")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static extern bool IsProgram(uint id);
}
