using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A reusable list cell.</summary>
public class ScrollViewCell : UIComponentBase
{
    private UIRect? _uiRect;

    /// <summary>The path of its template.</summary>
    public string ReuseId { get; set; } = "";

    /// <summary>The entry that it shows, or showed last.</summary>
    public int Index { get; set; } = -1;

    public UIRect UIRect => _uiRect ??= Rect;

    /// <summary>Called when it leaves the view.</summary>
    public virtual void OnRelease()
    {
    }
}
