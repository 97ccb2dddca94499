namespace Engine;

/// <summary>Values of one renderer that come before those of its materials.</summary>
public sealed class UniformOverrides : ShaderValues
{
    /// <summary>Brings the materials' own values back.</summary>
    public void Clear() => RemoveAll();
}
