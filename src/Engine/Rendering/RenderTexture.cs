using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>A texture that cameras and image passes draw into. Keep one, or borrow one for the rest of the frame.</summary>
/// <remarks>Like every texture it holds its upper row first: what is drawn into it is drawn upside down.</remarks>
public sealed class RenderTexture : Texture
{
    /// <summary>The size of one pixel of the picture that is being drawn into another.</summary>
    private static readonly UniformName texel = "texelSize";

    private readonly bool isDepthOnly;
    private GpuHandle framebuffer;

    /// <summary>Where several samples a pixel are drawn before they are mixed into the texture.</summary>
    private GpuHandle multisampleFramebuffer, multisampleColors;

    /// <param name="samples">Drawn for each pixel, for smooth edges: 0, 2 or 4.</param>
    public RenderTexture(int width, int height, int samples = 0) : base(width, height) => Samples = samples;

    private RenderTexture(int size) : base(size, size) => isDepthOnly = true;

    public int Samples { get; }

    /// <summary>A texture of that size for the rest of this frame; what it shows at first is left over from others.</summary>
    public static RenderTexture Borrow(int width, int height, int samples = 0) => RenderTexturePool.Rent(width, height, samples);

    /// <summary>One that takes no colours, only how far things are.</summary>
    internal static RenderTexture CreateDepthOnly(int size) => new(size);

    /// <summary>
    /// Draws one picture into another, stretched to its size. Without a target it goes to the place of the camera that
    /// is drawing, else into the window.
    /// </summary>
    /// <param name="material">Its shader's <c>#picture</c> passes say how; without one it is copied.</param>
    public static void Blit(Texture from, RenderTexture? to, Material? material = null, int pass = 0)
    {
        var (into, pixels) = Painter.View;
        Cameras.BindTarget(to);
        ShaderGlobals.View.Set(texel, new Vector2(1f / from.Width, 1f / from.Height));
        Painter.DrawFullScreen(from, material, pass, covers: true);
        Painter.BeginView(into, pixels, ClearFlags.None, default);
    }

    internal Area FullArea => new(default, new(Width, Height));

    /// <summary>What is drawn from now on goes here.</summary>
    internal void Bind()
    {
        if (framebuffer.Id == 0)
            CreateFramebuffers();
        Rlgl.EnableFramebuffer(multisampleFramebuffer.Id != 0 ? multisampleFramebuffer.Id : framebuffer.Id);
    }

    /// <summary>Brings what was drawn into the texture.</summary>
    internal void Resolve()
    {
        if (multisampleFramebuffer.Id == 0)
            return;
        Rlgl.BindFramebuffer(Framebuffers.READ, multisampleFramebuffer.Id);
        Rlgl.BindFramebuffer(Framebuffers.DRAW, framebuffer.Id);
        MultisampleGl.Resolve(Width, Height);
    }

    protected override void Dispose(bool disposing)
    {
        Painter.Forget(this);
        // Depths go with their frame.
        if (isDepthOnly)
            Handle = default;
        base.Dispose(disposing);
        framebuffer.Release();
        multisampleFramebuffer.Release();
        multisampleColors.Release();
        framebuffer = multisampleFramebuffer = multisampleColors = default;
    }

    private void CreateFramebuffers()
    {
        if (isDepthOnly)
        {
            Handle = new(GpuResourceKind.Texture, Rlgl.LoadTextureDepth(Width, Height, false));
            framebuffer = new(GpuResourceKind.Framebuffer, Framebuffers.CreateDepthOnly(GpuId));
            return;
        }
        Create();
        bool isMultisampled = Samples > 0 && MultisampleGl.IsSupported;
        framebuffer = new(GpuResourceKind.Framebuffer, Framebuffers.Create(GpuId, isMultisampled ? 0 : Framebuffers.MakeDepth(Width, Height)));
        if (!isMultisampled)
            return;
        multisampleColors = new(GpuResourceKind.Renderbuffer, Framebuffers.MakeMultisampleBuffer(Width, Height, Samples, isDepth: false));
        uint depth = Framebuffers.MakeMultisampleBuffer(Width, Height, Samples, isDepth: true);
        multisampleFramebuffer = new(GpuResourceKind.Framebuffer, Framebuffers.CreateMultisampled(multisampleColors.Id, depth));
    }
}
