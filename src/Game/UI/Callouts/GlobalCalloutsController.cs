using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows callouts (toasts). A new one replaces the last, unless that allows multiple.</summary>
public static partial class GlobalCalloutsController
{
    public const string GLOBAL_CALLOUT_PREFAB = Const.GLOBAL_CALLOUT_PREFAB;

    private const UILayer _defaultCanvasLayer = UILayer.DIALOGUE;

    private static UILayer _overrideCanvasLayer = _defaultCanvasLayer;

    /// <summary>The one shown last, until it has gone.</summary>
    public static BaseCalloutController? CurrentCallout
    {
        get => field.Live();
        private set;
    }

    /// <summary>Applies only to the next callout.</summary>
    public static void SetCanvasLayerOverride(UILayer layer) => _overrideCanvasLayer = layer;

    /// <summary>Takes a callout from its pool and puts it on its layer. The caller sets it up and shows it.</summary>
    /// <param name="closePrevious">Also closes a previous callout that allows multiple.</param>
    public static BaseCalloutController? OpenCallout(string path, bool closePrevious = false)
    {
        var callout = ScenePoolManager.GetObject<BaseCalloutController>(Const.UI_BUNDLE + path);
        if (callout == null)
            return null;
        var layer = _overrideCanvasLayer;
        _overrideCanvasLayer = _defaultCanvasLayer;
        WindowsManager.AddToCanvas(callout.Object, layer);
        if (CurrentCallout is { } previous && (closePrevious || !previous._AllowMultiple))
            previous.CompleteCallout();
        return CurrentCallout = callout;
    }

    public static T? OpenCallout<T>(string path) where T : BaseCalloutController => OpenCallout(path) as T;

    internal static void Forget(BaseCalloutController callout)
    {
        if (CurrentCallout == callout)
            CurrentCallout = null;
    }

    internal static void ResetStatics() => _overrideCanvasLayer = _defaultCanvasLayer;
}
