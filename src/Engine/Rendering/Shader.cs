namespace Engine;

/// <summary>A GLSL 330 shader file with its passes, for one or more detail levels.</summary>
public sealed class Shader
{
    private readonly ShaderVersion[] versions;

    private Shader(string name, ShaderVersion[] versions)
    {
        Name = name;
        this.versions = versions;
    }

    public string Name { get; }

    /// <summary>The uniforms declared by any of its passes.</summary>
    internal List<ShaderInput> Inputs =>
        [.. versions.SelectMany(version => version.Passes.Concat(version.ImagePasses)).SelectMany(pass => pass.Inputs).DistinctBy(input => input.Name)];

    internal ShaderPass[] Passes => Current.Passes;

    internal ShaderPass[] ImagePasses => Current.ImagePasses;

    /// <summary>The best version that <see cref="ShaderGlobals.Detail"/> allows, or the simplest if it allows none.</summary>
    private ShaderVersion Current
    {
        get
        {
            foreach (var version in versions)
                if (version.Detail <= ShaderGlobals.Detail)
                    return version;
            return versions[^1];
        }
    }

    /// <summary>Reads a shader file.</summary>
    /// <exception cref="FormatException">Says what is wrong with it.</exception>
    public static Shader Read(string name, string text) => new(name, ShaderReader.Read(name, text));

    /// <summary>A shader that comes with the engine.</summary>
    internal static Shader BuiltIn(string name) => Read(name, ShaderReader.ReadBuiltIn(name));
}
