using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Draws UI meshes and full-screen blits. Headless, it only counts draw calls.</summary>
internal static partial class Painter
{
    private static UIMesh fullScreenQuad = MakeFullScreenQuad();

    /// <summary>Draw calls since the frame began.</summary>
    public static int Draws { get; private set; }

    /// <summary>The number of mesh uploads in this frame.</summary>
    public static int Uploads { get; private set; }

    /// <summary>The counts of the last finished frame, for measurements.</summary>
    public static (int Draws, int Uploads) LastFrame { get; private set; }

    public static void Start() => EngineHost.OnReset(() => (fullScreenQuad, target) = (MakeFullScreenQuad(), null));

    public static void BeginFrame()
    {
        LastFrame = (Draws, Uploads);
        Draws = Uploads = 0;
        GpuReleaseQueue.Flush();
        BeginView(null, new(default, Screen.Size), ClearFlags.All, Color.Black);
    }

    public static void CountDraw() => Draws++;

    public static void CountUpload() => Uploads++;

    /// <param name="toClip">The mesh-to-clip matrix, for row vectors as in System.Numerics.</param>
    public static void Draw(UIMesh mesh, in Matrix4x4 toClip)
    {
        if (!GameWindow.IsOpen)
        {
            foreach (var span in mesh.Spans)
                if (span.IndexCount > 0)
                    Draws++;
            return;
        }
        if (mesh.IndexCount == 0)
            return;
        Use2DState();
        var buffers = Upload(mesh);
        Material? material = null;
        Begin(null, 0, toClip, buffers);
        foreach (var span in mesh.Spans)
        {
            // Skip textures that have no pixels yet.
            if (span.IndexCount == 0 || span.Texture is { GpuId: 0 })
                continue;
            if (span.Material != material)
                Begin(material = span.Material, 0, toClip, buffers);
            Draw(buffers, span, span.Texture);
        }
        Rlgl.DisableVertexArray();
    }

    /// <summary>Fills the viewport with a texture.</summary>
    /// <param name="covers">Replaces the destination instead of blending.</param>
    public static void DrawFullScreen(Texture texture, Material? material, int pass, bool covers)
    {
        if (!GameWindow.IsOpen)
        {
            Draws++;
            return;
        }
        if (texture.GpuId == 0)
            return;
        Use2DState();
        var buffers = Upload(fullScreenQuad);
        Begin(material, pass, Matrix4x4.Identity, buffers, covers);
        Draw(buffers, fullScreenQuad.Spans[0], texture);
        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// Sets the blend mode; null disables blending. Call it first, since a change unbinds the buffers and the shader.
    /// </summary>
    public static void SetBlend(BlendMode? blend)
    {
        if (blend is null)
        {
            Rlgl.DisableColorBlend();
            return;
        }
        Rlgl.EnableColorBlend();
        if (blend == BlendMode.Add)
        {
            // Additive light must not raise alpha, since the target may be composited later.
            Rlgl.SetBlendFactorsSeparate(Rlgl.ONE, Rlgl.ONE, Rlgl.ZERO, Rlgl.ONE, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
            Rlgl.SetBlendMode(Raylib_cs.BlendMode.CustomSeparate);
        }
        else
        {
            Rlgl.SetBlendMode(blend == BlendMode.Multiply ? Raylib_cs.BlendMode.Multiplied : Raylib_cs.BlendMode.AlphaPremultiply);
        }
    }

    private static void Use2DState()
    {
        graphicsOnTop = true;
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
    }

    private static MeshBuffers Upload(UIMesh mesh)
    {
        var buffers = mesh.Buffers ??= new(VertexLayout.UI);
        buffers.Upload<UIVertex>(mesh.Version, mesh.Vertices, mesh.Indices);
        return buffers;
    }

    private static void Begin(Material? material, int pass, in Matrix4x4 toClip, MeshBuffers buffers, bool covers = false)
    {
        var own = material?.Shader.ImagePasses is { Length: > 0 } passes ? passes[pass] : null;
        var blend = own?.Blend ?? BlendMode.Alpha;
        SetBlend(covers && blend == BlendMode.Alpha ? null : blend);
        var program = own?.FindProgram() ?? Material.UI.Shader.ImagePasses[0].FindProgram()!;
        program.Use();
        program.UploadUniforms(null, material);
        ShaderProgram.Set(program.ToClip, toClip * FlipMatrix);
        buffers.Bind();
    }

    private static void Draw(MeshBuffers buffers, in UIMesh.Span span, Texture? texture)
    {
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture?.GpuId ?? Rlgl.GetTextureIdDefault());
        buffers.Draw(span.FirstIndex, span.IndexCount, span.BaseVertex);
        Draws++;
    }

    private static UIMesh MakeFullScreenQuad()
    {
        var mesh = new UIMesh();
        mesh.AddQuad(-Vector2.One, Vector2.One, UvRect.Full, Color32.White);
        return mesh;
    }
}
