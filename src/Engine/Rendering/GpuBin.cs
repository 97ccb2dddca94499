using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine;

/// <summary>Frees what the garbage collector found unused: the graphics chip may only be spoken to from the main thread.</summary>
internal static class GpuBin
{
    private static readonly ConcurrentQueue<(GpuThing Kind, uint Id)> thrown = new();

    /// <summary>From any thread.</summary>
    public static void Throw(GpuThing kind, uint id)
    {
        if (id != 0)
            thrown.Enqueue((kind, id));
    }

    /// <summary>For a new window: the numbers of the last one mean nothing in it.</summary>
    public static void Forget() => thrown.Clear();

    public static void Empty()
    {
        while (GameWindow.IsOpen && thrown.TryDequeue(out var thing))
        {
            switch (thing.Kind)
            {
                case GpuThing.Texture: Rlgl.UnloadTexture(thing.Id); break;
                case GpuThing.VertexArray: Rlgl.UnloadVertexArray(thing.Id); break;
                case GpuThing.Buffer: Rlgl.UnloadVertexBuffer(thing.Id); break;
                case GpuThing.Shader: Rlgl.UnloadShaderProgram(thing.Id); break;
                case GpuThing.Framebuffer: Rlgl.UnloadFramebuffer(thing.Id); break;
                case GpuThing.Renderbuffer: DriverFunctions.Delete(thing.Id); break;
            }
        }
    }
}
