/*
 * Compiles a vertex and a fragment shader through rlgl and keeps the program's id in a handle,
 * which the finalizer releases. Callers look up a location with Find and pass it to the static Set
 * methods. Those write to whichever program is enabled, so Use must come first.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>A compiled pair of GLSL 330 shaders.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly Dictionary<string, int> locations = [];
    private readonly GpuHandle handle;

    /// <exception cref="InvalidDataException">The driver refused them; its log line says where.</exception>
    public ShaderProgram(string name, string vertex, string fragment)
    {
        uint id;
        // The native side reads up to a zero byte, which GetBytes doesn't add by itself.
        fixed (byte* vertexCode = Encoding.UTF8.GetBytes(vertex + '\0'), fragmentCode = Encoding.UTF8.GetBytes(fragment + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)vertexCode, (sbyte*)fragmentCode);
        // On failure rlgl can return its own default program instead of 0, so both ids count as
        // refused.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidDataException($"The shader '{name}' doesn't compile");
        handle = new(GpuResourceKind.Shader, id);
    }

    ~ShaderProgram() => handle.Release();

    public void Use() => Rlgl.EnableShader(handle.Id);

    /// <summary>The cached uniform location, or -1 if there is no such uniform.</summary>
    public int Find(string value)
    {
        if (locations.TryGetValue(value, out int location))
            return location;
        fixed (byte* text = Encoding.UTF8.GetBytes(value + '\0'))
            location = Rlgl.GetLocationUniform(handle.Id, (sbyte*)text);
        // A missing uniform is cached too, as -1, so the driver is asked once per name.
        locations.Add(value, location);
        return location;
    }

    public static void Set(int location, int value)
    {
        if (location >= 0)
            Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Int, 1);
    }

    public static void Set(int location, ReadOnlySpan<Vector4> values)
    {
        if (location < 0)
            return;
        // The span's length is the element count, so one call can fill a uniform array.
        fixed (Vector4* all = values)
            Rlgl.SetUniform(location, all, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <param name="value">For row vectors, as in System.Numerics.</param>
    public static void Set(int location, in Matrix4x4 value) => Rlgl.SetUniformMatrix(location, Matrix4x4.Transpose(value));
}
