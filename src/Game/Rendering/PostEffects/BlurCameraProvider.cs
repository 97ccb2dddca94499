using Engine;

namespace Brask;

/// <summary>Copies a frame of a camera that has no post effects.</summary>
public sealed class BlurCameraProvider : ImagePass
{
    private readonly FrameCopyRequest copyRequest = new();

    protected override bool IsNeeded => copyRequest.IsPending;

    /// <summary>Copies the next frame into the target, once.</summary>
    public void CopyToRenderTexture(RenderTexture? target) => copyRequest.Request(target);

    protected override void Apply(RenderTexture from, RenderTexture? to)
    {
        copyRequest.Serve(from);
        RenderTexture.Blit(from, to);
    }
}
