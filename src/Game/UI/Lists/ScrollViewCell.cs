using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An entry of a list as long as it is in view; then it shows another.</summary>
public class ScrollViewCell : UIComponentBase
{
    private UIRect? _uiRect;

    /// <summary>The path of its template.</summary>
    public string ReuseId { get; set; } = "";

    public UIRect UIRect => _uiRect ??= Rect;

    /// <summary>It has left the view.</summary>
    public virtual void OnRelease()
    {
    }
}
