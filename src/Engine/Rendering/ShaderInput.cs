using System.Numerics;

namespace Engine;

/// <summary>A uniform that a shader declares.</summary>
/// <param name="Default">The value used if nothing sets it.</param>
internal sealed record ShaderInput(UniformName Name, ShaderInputKind Kind, Vector4 Default);
