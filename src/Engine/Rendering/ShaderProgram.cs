using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>A compiled pair of GLSL 330 shaders.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly Dictionary<string, int> places = [];
    private readonly uint id;

    /// <exception cref="InvalidDataException">The driver refused them; its log line says where.</exception>
    public ShaderProgram(string name, string vertex, string fragment)
    {
        fixed (byte* vertexCode = Encoding.UTF8.GetBytes(vertex + '\0'), fragmentCode = Encoding.UTF8.GetBytes(fragment + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)vertexCode, (sbyte*)fragmentCode);
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidDataException($"The shader '{name}' doesn't compile");
    }

    ~ShaderProgram() => GpuBin.Throw(GpuThing.Shader, id);

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>Resolved once; −1 when the shaders know no such value.</summary>
    public int Find(string value)
    {
        if (places.TryGetValue(value, out int place))
            return place;
        fixed (byte* text = Encoding.UTF8.GetBytes(value + '\0'))
            place = Rlgl.GetLocationUniform(id, (sbyte*)text);
        places.Add(value, place);
        return place;
    }

    public static void Set(int place, Vector4 value)
    {
        if (place >= 0)
            Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);
    }

    public static void Set(int place, int value)
    {
        if (place >= 0)
            Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Int, 1);
    }

    public static void Set(int place, ReadOnlySpan<Vector4> values)
    {
        if (place < 0)
            return;
        fixed (Vector4* all = values)
            Rlgl.SetUniform(place, all, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <param name="value">For row vectors, as in System.Numerics.</param>
    public static void Set(int place, in Matrix4x4 value) => Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));
}
