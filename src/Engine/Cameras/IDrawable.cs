namespace Engine;

/// <summary>Something that cameras show. It adds itself to <see cref="Cameras"/> while it is on.</summary>
internal interface IDrawable
{
    /// <summary>Where in the camera's picture it comes, or null if the camera doesn't show it. No camera: what lies over the whole window, after all of them.</summary>
    DrawSortKey? GetSortKey(Camera? camera);

    void Draw(Camera? camera);
}
