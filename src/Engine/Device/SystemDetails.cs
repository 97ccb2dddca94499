/*
 * Names the machine's model, processor and graphics hardware from system files, sysctl, an
 * environment variable or the OpenGL driver. Model and Processor are found once, when the class is
 * initialized, while GpuName asks the driver at each call. A source that fails yields null inside
 * the class, and each property replaces that with a general name, so callers never see null.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Hardware details that .NET doesn't provide, read in each operating system's own way.</summary>
internal static partial class SystemDetails
{
    private const int GL_RENDERER = 0x1F01;

    public static string Model { get; } =
        OperatingSystem.IsLinux() ? ReadLine("/sys/class/dmi/id/product_name", "") ?? "PC" :
        OperatingSystem.IsMacOS() ? ReadControl("hw.model") ?? "Mac" : "PC";

    public static string Processor { get; } =
        (OperatingSystem.IsLinux() ? ReadLine("/proc/cpuinfo", "model name") :
        OperatingSystem.IsMacOS() ? ReadControl("machdep.cpu.brand_string") :
        Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")) ?? RuntimeInformation.ProcessArchitecture.ToString();

    /// <summary>The renderer name reported by the driver. Needs the window.</summary>
    public static unsafe string GpuName
    {
        get
        {
            string library = OperatingSystem.IsWindows() ? "opengl32.dll" : OperatingSystem.IsMacOS()
                ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
                : "libGL.so.1";
            if (!NativeLibrary.TryLoad(library, out nint driver) || !NativeLibrary.TryGetExport(driver, "glGetString", out nint function))
                return "unknown";
            // glGetString needs an OpenGL context that is current on the calling thread. A null
            // pointer becomes a null string and so "unknown".
            return Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)function)(GL_RENDERER)) ?? "unknown";
        }
    }

    /// <summary>The rest of the first line that starts with the prefix.</summary>
    private static string? ReadLine(string file, string beginning)
    {
        try
        {
            // From "model name : X1" the cut removes the prefix and the trim the spaces and colon,
            // which leaves "X1". A matching line with nothing left is passed over.
            foreach (string line in File.ReadLines(file))
                if (line.StartsWith(beginning, StringComparison.Ordinal) && line[beginning.Length..].Trim(' ', '\t', ':') is { Length: > 0 } rest)
                    return rest;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Some machines deny access.
        }
        return null;
    }

    private static string? ReadControl(string name)
    {
        Span<byte> value = stackalloc byte[256];
        nint length = value.Length;
        // On success length counts the bytes written with the closing zero: "Mac" gives 4, of
        // which 3 are decoded. A value too long for the buffer makes the call fail, hence null.
        return sysctlbyname(name, value, ref length, 0, 0) == 0 && length > 1
            ? global::System.Text.Encoding.UTF8.GetString(value[..((int)length - 1)])
            : null;
    }

    [LibraryImport("libSystem.dylib", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sysctlbyname(string name, Span<byte> value, ref nint length, nint newValue, nint newLength);
}
