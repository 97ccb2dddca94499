namespace Engine;

/// <summary>Changes the finished picture of the camera on its object, before the interface comes over it. Several follow in their order.</summary>
public abstract class ImagePass : Component
{
    /// <summary>Writes the next picture, by one or more calls of <see cref="RenderTexture.Blit"/>.</summary>
    /// <param name="to">Null is the camera's own place: the blit that leads there comes last.</param>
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
