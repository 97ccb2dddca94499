using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>The only road from a canvas to the graphics chip. Without a window it only counts.</summary>
internal static class Painter
{
    private static ShaderProgram? usual;
    private static PixelRect view;

    /// <summary>Draw calls since the frame began.</summary>
    public static int Draws { get; private set; }

    /// <summary>Meshes sent to the graphics chip since the frame began.</summary>
    public static int Uploads { get; private set; }

    /// <summary>The counts of the last finished frame, for measurements.</summary>
    public static (int Draws, int Uploads) LastFrame { get; private set; }

    public static void BeginFrame()
    {
        LastFrame = (Draws, Uploads);
        Draws = Uploads = 0;
        GpuBin.Empty();
        BeginView(new(default, Screen.Size), ClearMode.Color, Color.Black);
    }

    /// <summary>What follows goes into these pixels of the window.</summary>
    public static void BeginView(in Area pixels, ClearMode clear, Color background)
    {
        int x = (int)MathF.Round(pixels.Min.X), y = (int)MathF.Round(pixels.Min.Y);
        view = new(x, y, (int)MathF.Round(pixels.Max.X) - x, (int)MathF.Round(pixels.Max.Y) - y);
        if (!GameWindow.IsOpen)
            return;
        Rlgl.Viewport(view.X, view.Y, view.Width, view.Height);
        if (clear == ClearMode.Nothing)
            return;
        Rlgl.EnableDepthMask();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(view.X, view.Y, view.Width, view.Height);
        bool withColor = clear == ClearMode.Color;
        Rlgl.ColorMask(withColor, withColor, withColor, withColor);
        Color32 color = background;
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }

    /// <param name="toClip">From the mesh's space to the view's cube, for row vectors as in System.Numerics.</param>
    /// <param name="clip">Nothing is drawn outside these window pixels.</param>
    public static void Draw(UIMesh mesh, in Matrix4x4 toClip, in PixelRect? clip)
    {
        if (clip is { IsEmpty: true })
            return;
        if (!GameWindow.IsOpen)
        {
            foreach (var span in mesh.Spans)
                if (span.IndexCount > 0)
                    Draws++;
            return;
        }
        if (mesh.IndexCount == 0)
            return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        if (clip is { } area)
        {
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(area.X, area.Y, area.Width, area.Height);
        }
        var buffers = mesh.Buffers ??= new(VertexLayout.UI);
        if (buffers.Send<UIVertex>(mesh.Version, mesh.Vertices, mesh.Indices))
            Uploads++;
        UIMaterial? material = null;
        Begin(null, toClip, buffers);
        foreach (var span in mesh.Spans)
        {
            // A texture that nobody has written shows nothing.
            if (span.IndexCount == 0 || span.Texture is { GpuId: 0 })
                continue;
            if (span.Material != material)
                Begin(material = span.Material, toClip, buffers);
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(span.Texture?.GpuId ?? Rlgl.GetTextureIdDefault());
            buffers.Draw(span.FirstIndex, span.IndexCount, span.BaseVertex);
            Draws++;
        }
        Rlgl.DisableVertexArray();
        if (clip is not null)
            Rlgl.DisableScissorTest();
    }

    public static void CountDraw() => Draws++;

    public static void CountUpload() => Uploads++;

    /// <summary>How colours meet what is there; null covers it completely.</summary>
    public static void Use(Blend? blend)
    {
        if (blend is null)
        {
            Rlgl.DisableColorBlend();
            return;
        }
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(blend switch
        {
            Blend.Add => BlendMode.AddColors,
            Blend.Multiply => BlendMode.Multiplied,
            _ => BlendMode.AlphaPremultiply,
        });
    }

    private static void Begin(UIMaterial? material, in Matrix4x4 toClip, MeshBuffers buffers)
    {
        // First of all: a change of blending lets go of buffers and shader.
        Use(material?.Blend ?? Blend.Cover);
        usual ??= new("usual", UIShader.VERTEX, UIShader.Fragment(UIShader.PAINT));
        var program = material?.Prepare() ?? usual;
        program.Use();
        ShaderProgram.Set(program.Find("toClip"), toClip);
        buffers.Bind();
    }
}
