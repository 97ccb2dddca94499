using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine;

/// <summary>Frees what the garbage collector found unused: the graphics chip may only be spoken to from the main thread.</summary>
internal static class GpuReleaseQueue
{
    private static readonly ConcurrentQueue<(GpuResourceKind Kind, uint Id)> queue = new();

    /// <summary>From any thread.</summary>
    public static void Enqueue(GpuResourceKind kind, uint id)
    {
        if (id != 0)
            queue.Enqueue((kind, id));
    }

    /// <summary>For a new window: the numbers of the last one mean nothing in it.</summary>
    public static void Forget() => queue.Clear();

    public static void Flush()
    {
        while (GameWindow.IsOpen && queue.TryDequeue(out var thing))
        {
            switch (thing.Kind)
            {
                case GpuResourceKind.Texture: Rlgl.UnloadTexture(thing.Id); break;
                case GpuResourceKind.VertexArray: Rlgl.UnloadVertexArray(thing.Id); break;
                case GpuResourceKind.Buffer: Rlgl.UnloadVertexBuffer(thing.Id); break;
                case GpuResourceKind.Shader: Rlgl.UnloadShaderProgram(thing.Id); break;
                case GpuResourceKind.Framebuffer: Rlgl.UnloadFramebuffer(thing.Id); break;
                case GpuResourceKind.Renderbuffer: MultisampleGl.Delete(thing.Id); break;
            }
        }
    }
}
