using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>A texture that cameras and image passes render into. Keep one, or borrow one for the rest of the frame.</summary>
/// <remarks>Like every texture it stores its top row first, so rendering into it is flipped vertically.</remarks>
public sealed class RenderTexture : Texture
{
    /// <summary>The texel size of a blit's source.</summary>
    private static readonly UniformName texel = "texelSize";

    private bool isDepthOnly;
    private GpuHandle framebuffer;

    /// <summary>The multisampled buffers that are resolved into the texture.</summary>
    private GpuHandle multisampleFramebuffer, multisampleColors;

    /// <param name="samples">The multisample count: 0, 2 or 4.</param>
    public RenderTexture(int width, int height, int samples = 0) : base(width, height) => Samples = samples;

    public int Samples { get; }

    /// <summary>Borrows a pooled texture for the rest of this frame. Its initial content is undefined.</summary>
    public static RenderTexture Borrow(int width, int height, int samples = 0) => RenderTexturePool.Rent(width, height, samples);

    internal static RenderTexture CreateDepthOnly(int width, int height) => new(width, height) { isDepthOnly = true };

    /// <summary>
    /// Draws a texture stretched over another. A null target means the viewport of the drawing camera, or else the window.
    /// </summary>
    /// <param name="material">Supplies the <c>#picture</c> passes. If null, the texture is just copied.</param>
    public static void Blit(Texture from, RenderTexture? to, Material? material = null, int pass = 0)
    {
        var (into, pixels) = Painter.View;
        Cameras.BindTarget(to);
        ShaderGlobals.View.Set(texel, new Vector2(1f / from.Width, 1f / from.Height));
        Painter.DrawFullScreen(from, material, pass, covers: true);
        Painter.BeginView(into, pixels, ClearFlags.None, default);
    }

    internal Area FullArea => new(default, new(Width, Height));

    /// <summary>Binds it as the render target.</summary>
    internal void Bind()
    {
        if (framebuffer.Id == 0)
            CreateFramebuffers();
        Rlgl.EnableFramebuffer(multisampleFramebuffer.Id != 0 ? multisampleFramebuffer.Id : framebuffer.Id);
    }

    /// <summary>Resolves the multisampled buffer into the texture.</summary>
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
        // Deleting a framebuffer also deletes its depth attachment.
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
