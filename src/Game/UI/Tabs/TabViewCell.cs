using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A tab page. It is notified before it is shown or hidden, and when scrolling comes to rest on it.</summary>
public class TabViewCell : UIComponentBase
{
    private UIRect? _uiRect;
    private OpacityGroup? _canvasGroup;

    public UIRect UIRect => _uiRect ??= Rect;

    public OpacityGroup CanvasGroup => _canvasGroup ??= GetOrAdd<OpacityGroup>();

    public virtual void OnTabWillBecomeActive()
    {
    }

    public virtual void OnTabWillBecomeInactive()
    {
    }

    public virtual void OnTabDidBecomeActive()
    {
    }

    public virtual void OnTabDidBecomeInactive()
    {
    }
}
