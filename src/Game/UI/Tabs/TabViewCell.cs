using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A page. It hears when it is about to be shown or hidden, and when a movement of pages has come to rest at it.</summary>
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
