namespace Engine;

/// <summary>Per-renderer uniform values that take precedence over the material's.</summary>
public sealed class UniformOverrides : ShaderValues
{
    /// <summary>Removes all overrides.</summary>
    public void Clear() => RemoveAll();

    /// <summary>Removes one override, if it is set.</summary>
    public void Remove(UniformName name) => RemoveOne(name);
}
