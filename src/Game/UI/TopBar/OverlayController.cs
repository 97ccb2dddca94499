using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>
/// The top bar over all screens, configured by the front screen. It is registered in the <see cref="ServiceLocator"/>
/// while it exists.
/// </summary>
public abstract partial class OverlayController : UIComponentBase
{
    /// <summary>Rebuilds the bar.</summary>
    public abstract void SetConfig(Config? config);

    /// <param name="checkCached">Also one that the bar doesn't show now.</param>
    public abstract T? GetWidgetInstance<T>(OverlayWidgetConfig.WidgetType type, bool checkCached = false) where T : class;
}
