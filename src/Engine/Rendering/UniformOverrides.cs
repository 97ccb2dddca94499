namespace Engine;

/// <summary>Per-renderer uniform values that take precedence over the material's.</summary>
public sealed class UniformOverrides : ShaderValues
{
    /// <summary>Removes all overrides.</summary>
    public void Clear() => RemoveAll();
}
