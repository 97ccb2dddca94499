/*
 * Keeps one pending copy at a time: Request stores a target, replacing an unserved one, and the
 * next Serve blits the frame into it and clears the request.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>A request to copy a camera's next frame into a texture.</summary>
internal sealed class FrameCopyRequest
{
    private RenderTexture? externalRenderTexture;

    public bool IsPending { get; private set; }

    public void Request(RenderTexture? target) => (externalRenderTexture, IsPending) = (target, true);

    public void Serve(RenderTexture frame, Material? material = null, int pass = 0)
    {
        if (!IsPending)
            return;
        // A null target counts as a request too and is cleared below, so the error is logged once
        // per request.
        if (externalRenderTexture == null)
            LogManager.LogError("externalRenderTexture == null", LogChannel.RENDERING);
        else
            RenderTexture.Blit(frame, externalRenderTexture, material, pass);
        (externalRenderTexture, IsPending) = (null, false);
    }
}
