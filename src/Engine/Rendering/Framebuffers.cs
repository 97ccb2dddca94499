/*
 * Builds framebuffers and the renderbuffers attached to them. The public overloads only describe
 * their attachments as tuples; the private Create does the driver calls for each of them. The
 * buffers must exist first, since their ids are passed in.
 */
using Raylib_cs;

namespace Engine;

/// <summary>Creates framebuffers. Deleting a framebuffer also deletes its depth attachment.</summary>
internal static class Framebuffers
{
    public const uint READ = 0x8CA8;
    public const uint DRAW = 0x8CA9;

    /// <param name="depth">A depth renderbuffer, or 0 for none.</param>
    public static uint Create(uint texture, uint depth) =>
        Create((texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D), (depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer));

    public static uint CreateMultisampled(uint colors, uint depth) =>
        Create((colors, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Renderbuffer), (depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer));

    /// <summary>Creates a depth-only framebuffer whose texture shaders can sample.</summary>
    public static uint CreateDepthOnly(uint depthTexture) =>
        Create((depthTexture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D));

    /// <summary>
    /// The last argument asks for a renderbuffer instead of a texture, so shaders can't sample the
    /// result.
    /// </summary>
    public static uint MakeDepth(int width, int height) => Rlgl.LoadTextureDepth(width, height, true);

    public static uint MakeMultisampleBuffer(int width, int height, int samples, bool isDepth)
    {
        // This call serves to get a renderbuffer id, for colours too; AllocateStorage then gives
        // that id its multisampled storage.
        uint buffer = Rlgl.LoadTextureDepth(width, height, true);
        MultisampleGl.AllocateStorage(buffer, samples, isDepth, width, height);
        return buffer;
    }

    /// <summary>
    /// An id of 0 is skipped, which is how a framebuffer without depth is made. An incomplete
    /// framebuffer is logged, not signalled through the returned id.
    /// </summary>
    private static uint Create(params ReadOnlySpan<(uint Id, FramebufferAttachType Kind, FramebufferAttachTextureType Type)> parts)
    {
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        foreach (var (id, kind, type) in parts)
            if (id != 0)
                Rlgl.FramebufferAttach(frame, id, kind, type, 0);
        if (!Rlgl.FramebufferComplete(frame))
            Log.Error("The framebuffer is incomplete: the driver can't render to this format");
        return frame;
    }
}
