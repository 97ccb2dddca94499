using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// A painted backdrop with a place for the hero. It stays under the hero in every window; in wide ones it goes on mirrored.
/// </summary>
public sealed class StageBackdrop : Component
{
    /// <summary>Where the hero stands, in pixels from the left.</summary>
    public float Place = 640;

    /// <summary>Below it, the picture would leave gaps above and below.</summary>
    private const float MIN_SCALE = 0.75f;

    [Stored] private List<Image> _Pictures = [];

    public Sprite? Sprite
    {
        set => _Pictures.ForEach(picture => picture.Sprite = value);
    }

    /// <param name="hero">The hero's position in the view, from 0 to 1.</param>
    public void MoveTo(float hero)
    {
        float width = Object.Parent?.Rect?.Size.X ?? 0;
        Rect.Position = Rect.Position with { X = hero * width - Place };
    }

    /// <summary>Shrinks the picture until a narrow window shows its whole width.</summary>
    /// <returns>Its scale.</returns>
    public float ShowWholeWidth()
    {
        float width = Object.Parent?.Rect?.Size.X ?? Rect.Size.X;
        float scale = Math.Clamp(width / Rect.Size.X, MIN_SCALE, 1);
        Rect.LocalScale = new(scale, scale, 1);
        return scale;
    }
}
