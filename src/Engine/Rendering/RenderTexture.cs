using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>A texture that cameras and image passes draw into. Keep one, or borrow one for the rest of the frame.</summary>
/// <remarks>Like every texture it holds its upper row first: what is drawn into it is drawn upside down.</remarks>
public sealed class RenderTexture : Texture
{
    /// <summary>The size of one pixel of the picture that is being drawn into another.</summary>
    private static readonly UniformName texel = "texelSize";

    private readonly bool holdsDistances;
    private uint frame;

    /// <summary>Where several samples a pixel are drawn before they are mixed into the texture.</summary>
    private uint sampleFrame, sampleColors;

    /// <param name="samples">Drawn for each pixel, for smooth edges: 0, 2 or 4.</param>
    public RenderTexture(int width, int height, int samples = 0) : base(width, height) => Samples = samples;

    private RenderTexture(int size) : base(size, size) => holdsDistances = true;

    public int Samples { get; }

    /// <summary>A texture of that size for the rest of this frame; what it shows at first is left over from others.</summary>
    public static RenderTexture Borrow(int width, int height, int samples = 0) => RenderTexturePool.Take(width, height, samples);

    /// <summary>One that takes no colours, only how far things are.</summary>
    internal static RenderTexture ForDistances(int size) => new(size);

    /// <summary>
    /// Draws one picture into another, stretched to its size. Without a target it goes to the place of the camera that
    /// is drawing, else into the window.
    /// </summary>
    /// <param name="material">Its shader's <c>#picture</c> passes say how; without one it is copied.</param>
    public static void Blit(Texture from, RenderTexture? to, Material? material = null, int pass = 0)
    {
        var (into, pixels) = Painter.View;
        Cameras.BeginPicture(to);
        ShaderGlobals.View.Set(texel, new Vector2(1f / from.Width, 1f / from.Height));
        Painter.DrawPicture(from, material, pass, covers: true);
        Painter.BeginView(into, pixels, Clearing.Nothing, default);
    }

    internal Area Whole => new(default, new(Width, Height));

    /// <summary>What is drawn from now on goes here.</summary>
    internal void Begin()
    {
        if (frame == 0)
            MakeFrames();
        Rlgl.EnableFramebuffer(sampleFrame != 0 ? sampleFrame : frame);
    }

    /// <summary>Brings what was drawn into the texture.</summary>
    internal void Finish()
    {
        if (sampleFrame == 0)
            return;
        Rlgl.BindFramebuffer(Framebuffers.READ, sampleFrame);
        Rlgl.BindFramebuffer(Framebuffers.DRAW, frame);
        DriverFunctions.Mix(Width, Height);
    }

    protected override void Dispose(bool disposing)
    {
        Painter.Forget(this);
        // Depths go with their frame.
        if (holdsDistances)
            GpuId = 0;
        base.Dispose(disposing);
        GpuBin.Throw(GpuThing.Framebuffer, frame);
        GpuBin.Throw(GpuThing.Framebuffer, sampleFrame);
        GpuBin.Throw(GpuThing.Renderbuffer, sampleColors);
        frame = sampleFrame = sampleColors = 0;
    }

    private void MakeFrames()
    {
        if (holdsDistances)
        {
            GpuId = Rlgl.LoadTextureDepth(Width, Height, false);
            frame = Framebuffers.CreateDepthOnly(GpuId);
            return;
        }
        Create();
        frame = Framebuffers.Create(GpuId, Samples > 0 && DriverFunctions.AreThere ? 0 : Framebuffers.MakeDepth(Width, Height));
        if (Samples == 0 || !DriverFunctions.AreThere)
            return;
        sampleColors = Framebuffers.MakeSamples(Width, Height, Samples, isDepth: false);
        sampleFrame = Framebuffers.CreateSampled(sampleColors, Framebuffers.MakeSamples(Width, Height, Samples, isDepth: true));
    }
}
