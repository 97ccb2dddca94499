using System.Numerics;

namespace Engine;

/// <summary>A value that a shader declares.</summary>
/// <param name="Default">What it has where nobody sets it.</param>
internal sealed record ShaderInput(UniformName Name, ShaderInputKind Kind, Vector4 Default);
