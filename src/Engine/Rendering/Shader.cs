namespace Engine;

/// <summary>A file of GLSL 330 that says how things become pixels: numbered passes, for one or more levels of detail.</summary>
public sealed class Shader
{
    private readonly ShaderVersion[] versions;

    private Shader(string name, ShaderVersion[] versions)
    {
        Name = name;
        this.versions = versions;
    }

    public string Name { get; }

    /// <summary>All values that one of its passes declares.</summary>
    internal List<ShaderInput> Inputs =>
        [.. versions.SelectMany(version => version.Passes.Concat(version.ImagePasses)).SelectMany(pass => pass.Inputs).DistinctBy(input => input.Name)];

    internal ShaderPass[] Passes => Current.Passes;

    internal ShaderPass[] ImagePasses => Current.ImagePasses;

    /// <summary>The best version that <see cref="ShaderGlobals.Detail"/> allows; the plainest if it allows none.</summary>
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
