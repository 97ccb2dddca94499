using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A page that is loaded when it is first shown, and then kept.</summary>
public class AsyncTabViewCell : UIComponentBase
{
    private UIRect? _uiRect;
    private OpacityGroup? _canvasGroup;
    private bool inView;

    public int TabIndex { get; set; }

    public UIRect UIRect => _uiRect ??= Rect;

    public OpacityGroup CanvasGroup => _canvasGroup ??= GetOrAdd<OpacityGroup>();

    public bool InView => inView;

    /// <summary>Doesn't come when the page is shown for the first time.</summary>
    public virtual void OnTabWillBecomeActive()
    {
    }

    public virtual void OnTabWillBecomeInactive()
    {
    }

    public virtual void OnTabDidBecomeActive() => inView = true;

    public virtual void OnTabDidBecomeInactive() => inView = false;
}
