/*
 * Names the GLSL types that ShaderReader accepts for uniforms; Keyword is int.
 */
namespace Engine;

internal enum ShaderInputKind
{
    Number, Vector2, Vector3, Vector4, Keyword, Matrix, Texture,
}
