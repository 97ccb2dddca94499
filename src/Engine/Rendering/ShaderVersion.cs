namespace Engine;

/// <summary>The passes of a shader for one level of detail.</summary>
/// <param name="Passes">The passes for 3D meshes.</param>
/// <param name="ImagePasses">The passes for UI graphics and blits.</param>
internal sealed record ShaderVersion(int Detail, ShaderPass[] Passes, ShaderPass[] ImagePasses);
