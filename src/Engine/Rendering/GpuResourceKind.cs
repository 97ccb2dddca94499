/*
 * Tells GpuReleaseQueue which delete call fits a handle's id.
 */
namespace Engine;

internal enum GpuResourceKind
{
    Texture, VertexArray, Buffer, Shader, Framebuffer, Renderbuffer,
}
