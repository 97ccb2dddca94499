using System.Numerics;

namespace Engine;

/// <summary>Global uniforms, used where neither the renderer nor the material sets a value.</summary>
public static class ShaderGlobals
{
    /// <summary>The max detail level. Shaders use their highest version that doesn't exceed it.</summary>
    public static int Detail { get; set; } = int.MaxValue;

    internal static UniformOverrides Values { get; } = new();

    /// <summary>The camera uniforms set by the engine. They have the lowest precedence.</summary>
    internal static UniformOverrides View { get; } = new();

    public static void Set(UniformName name, float value) => Values.Set(name, value);

    public static void Set(UniformName name, Vector2 value) => Values.Set(name, value);

    public static void Set(UniformName name, Vector3 value) => Values.Set(name, value);

    public static void Set(UniformName name, Vector4 value) => Values.Set(name, value);

    public static void Set(UniformName name, Color value) => Values.Set(name, value);

    public static void Set(UniformName name, in Matrix4x4 value) => Values.Set(name, value);

    public static void Set(UniformName name, Texture? value) => Values.Set(name, value);

    /// <summary>Switches a keyword on or off.</summary>
    public static void Set(UniformName keyword, bool isOn) => Values.Set(keyword, isOn);

    /// <summary>The number, vector, colour or keyword of that name, or null when it isn't set.</summary>
    public static Vector4? Find(UniformName name) => Values.Find(name);

    /// <summary>The matrix of that name, or null when it isn't set.</summary>
    public static Matrix4x4? FindMatrix(UniformName name) => Values.Has(name.Number, out int at) ? Values.At(at).Matrix?.Value : null;

    internal static void Start() => EngineHost.OnReset(Reset);

    private static void Reset()
    {
        Detail = int.MaxValue;
        Values.Clear();
        View.Clear();
    }
}
