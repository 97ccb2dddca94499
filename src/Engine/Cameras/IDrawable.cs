namespace Engine;

/// <summary>Something that cameras draw. It registers with <see cref="Cameras"/> while enabled.</summary>
internal interface IDrawable
{
    /// <summary>
    /// Its draw order for that camera, or null if it isn't visible. A null camera is the overlay, drawn after all cameras.
    /// </summary>
    DrawSortKey? GetSortKey(Camera? camera);

    void Draw(Camera? camera);
}
