using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// A painted backdrop with a place for the hero. It stays under the hero in every window; in wide ones it goes on mirrored.
/// </summary>
public sealed class StageBackdrop : Component
{
    /// <summary>Where the hero stands, in pixels from the left.</summary>
    public float Place = 640;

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
}
