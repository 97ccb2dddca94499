using System.Numerics;

namespace Engine;

/// <summary>How a graphic turns texture and colour into pixels, where the usual way won't do.</summary>
public sealed class UIMaterial
{
    private readonly List<(string Name, Vector4 Value)> values = [];
    private readonly string? fragment;
    private ShaderProgram? program;
    private bool isBroken;

    /// <param name="fragment">
    /// GLSL that declares its <c>uniform vec4</c> values and the function <c>vec4 paint(vec4 texel, vec4 tint, vec2 place)</c>.
    /// Both colours have their opacity multiplied in, and so must the result; <c>place</c> runs from 0 to 1 over the graphic.
    /// None paints as usual.
    /// </param>
    public UIMaterial(string name, string? fragment = null, Blend blend = Blend.Cover)
    {
        Name = name;
        Blend = blend;
        this.fragment = fragment;
    }

    public string Name { get; }
    public Blend Blend { get; }

    /// <summary>Sets a value that the fragment declares; numbers and shorter vectors fill its first parts.</summary>
    public void Set(string name, Vector4 value)
    {
        for (int i = 0; i < values.Count; i++)
        {
            if (values[i].Name != name)
                continue;
            values[i] = (name, value);
            return;
        }
        values.Add((name, value));
    }

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    /// <summary>The program with all values handed over, or null for the usual one.</summary>
    internal ShaderProgram? Prepare()
    {
        if (fragment is null || isBroken)
            return null;
        try
        {
            program ??= new(Name, UIShader.VERTEX, UIShader.Fragment(fragment));
        }
        catch (InvalidDataException error)
        {
            isBroken = true;
            Log.Error($"The material '{Name}' paints as usual", error);
            return null;
        }
        program.Use();
        foreach (var (name, value) in values)
            ShaderProgram.Set(program.Find(name), value);
        return program;
    }
}
