namespace Engine;

/// <summary>A post-processing effect for the camera on its object, applied before the UI. Several run in component order.</summary>
public abstract class ImagePass : Component
{
    /// <summary>While this is false the pass is skipped, and so is the copy of the frame that it would need.</summary>
    protected internal virtual bool IsNeeded => true;

    /// <summary>Writes the processed image with one or more calls of <see cref="RenderTexture.Blit"/>.</summary>
    /// <param name="to">Null means the camera's viewport; the blit to it must come last.</param>
    protected abstract void Apply(RenderTexture from, RenderTexture? to);

    internal void Run(RenderTexture from, RenderTexture? to)
    {
        try
        {
            Apply(from, to);
        }
        catch (Exception error)
        {
            Log.Error($"{this} failed", error);
        }
    }
}
