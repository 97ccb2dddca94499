/*
 * Collects handles from GpuHandle.Release on any thread and deletes their objects in Flush. Flush
 * must run on the main thread with the window's context, and it drains the queue in order. Delete
 * picks the driver call by the handle's kind.
 */
using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine;

/// <summary>Defers deleting GPU objects to the main thread, since finalizers run on a thread without an OpenGL context.</summary>
internal static class GpuReleaseQueue
{
    private static readonly ConcurrentQueue<GpuHandle> queue = new();

    public static void Enqueue(GpuHandle handle) => queue.Enqueue(handle);

    public static void Flush()
    {
        // The window may have closed since the handle was queued. Its Id then reads 0, and
        // deleting the old number could hit a new object.
        while (queue.TryDequeue(out var handle))
            if (handle.Id != 0)
                Delete(handle);
    }

    private static void Delete(GpuHandle handle)
    {
        switch (handle.Kind)
        {
            case GpuResourceKind.Texture: Rlgl.UnloadTexture(handle.Id); break;
            case GpuResourceKind.VertexArray: Rlgl.UnloadVertexArray(handle.Id); break;
            case GpuResourceKind.Buffer: Rlgl.UnloadVertexBuffer(handle.Id); break;
            case GpuResourceKind.Shader: Rlgl.UnloadShaderProgram(handle.Id); break;
            case GpuResourceKind.Framebuffer: Rlgl.UnloadFramebuffer(handle.Id); break;
            case GpuResourceKind.Renderbuffer: MultisampleGl.Delete(handle.Id); break;
        }
    }
}
