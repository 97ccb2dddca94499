/*
 * Tells GpuBin.Empty which unload call fits a thrown id.
 */
namespace Engine;

internal enum GpuThing
{
    Texture, VertexArray, Buffer, Shader, Framebuffer, Renderbuffer,
}
