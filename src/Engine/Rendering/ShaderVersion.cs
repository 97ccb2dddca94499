namespace Engine;

/// <summary>The passes of a shader for one level of detail.</summary>
/// <param name="Passes">For meshes of the world.</param>
/// <param name="ImagePasses">For graphics of the interface and for whole pictures.</param>
internal sealed record ShaderVersion(int Detail, ShaderPass[] Passes, ShaderPass[] ImagePasses);
