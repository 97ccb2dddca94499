using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>The bar over all screens. It shows what the screen in front asks for, and stands in the <see cref="ServiceLocator"/> while it is there.</summary>
public abstract partial class OverlayController : UIComponentBase
{
    /// <summary>Rebuilds the bar.</summary>
    public abstract void SetConfig(Config? config);

    /// <param name="checkCached">Also one that the bar doesn't show now.</param>
    public abstract T? GetWidgetInstance<T>(OverlayWidgetConfig.WidgetType type, bool checkCached = false) where T : class;
}
