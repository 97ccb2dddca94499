namespace Engine;

/// <summary>A file of GLSL 330 that says how meshes become pixels: numbered passes, for one or more levels of detail.</summary>
public sealed class Shader
{
    /// <summary>The highest detail first.</summary>
    private readonly (int Detail, ShaderPass[] Passes)[] versions;

    private Shader(string name, (int, ShaderPass[])[] versions)
    {
        Name = name;
        this.versions = versions;
    }

    public string Name { get; }

    /// <summary>Those of the best version that <see cref="ShaderGlobals.Detail"/> allows; the plainest if it allows none.</summary>
    internal ShaderPass[] Passes
    {
        get
        {
            foreach (var (detail, passes) in versions)
                if (detail <= ShaderGlobals.Detail)
                    return passes;
            return versions[^1].Passes;
        }
    }

    /// <summary>Reads a shader file.</summary>
    /// <exception cref="FormatException">It isn't written as one.</exception>
    public static Shader Read(string name, string text) => new(name, ShaderReader.Read(name, text));

    /// <summary>A shader that comes with the engine.</summary>
    internal static Shader BuiltIn(string name) => Read(name, ShaderReader.ReadBuiltIn(name));
}
