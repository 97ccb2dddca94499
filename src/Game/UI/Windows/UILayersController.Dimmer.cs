using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// The dimmer lies under the top popup, and one window is marked as the top one.
public sealed partial class UILayersController
{
    [Stored] private Image PopupDimmerImage = null!;
    [Stored] private Image CriticalDimmerImage = null!;

    [Stored] private UIPostEffectsController? Backdrop = null;

    private bool sendEvent;

    /// <summary>Closing popups no longer need the dimmer.</summary>
    private bool NeedsBackdrop => _orderedConfigs.Exists(static config =>
        config.Layer is UILayer.POPUP or UILayer.CRITICAL && config.winController.Live() is not { IsClosing: true });

    public void RefreshDimmer()
    {
        // A window destroyed without being closed must not block those below.
        _orderedConfigs.RemoveAll(static config => config.LayerObject.Live() == null);

        bool critical = false, popup = false;
        for (int i = _orderedConfigs.Count - 1; i >= 0; i--)
        {
            if (_orderedConfigs[i].winController.Live() is { } window)
                window.TopMostWindow = false;
            critical |= _orderedConfigs[i].Layer == UILayer.CRITICAL;
            popup |= _orderedConfigs[i].Layer == UILayer.POPUP;
        }

        bool marked = false;
        if (critical)
        {
            ShowBackdrop(UILayer.CRITICAL, CriticalDimmerImage);
            marked = SetFirstLayerObjectAsLastSibling(UILayer.CRITICAL);
        }
        else if (popup)
        {
            ShowBackdrop(UILayer.POPUP, PopupDimmerImage);
            marked = SetFirstLayerObjectAsLastSibling(UILayer.POPUP);
        }
        else
        {
            Backdrop?.UnBlurBackground();
        }
        if (!marked)
            FindLast(static _ => true)?.TopMostWindow = true;
        sendEvent = true;
    }

    /// <summary>Puts the newest object of the layer over the dimmer and all others there, and marks its window as the top one.</summary>
    public bool SetFirstLayerObjectAsLastSibling(UILayer layer)
    {
        if (_orderedConfigs.FindLast(config => config.Layer == layer) is not { } newest)
        {
            LogManager.LogError("Trying to set an object as last sibling in a layer that has no objects.", LogChannel.UI);
            return false;
        }
        if (newest.winController.Live() is { } window)
            window.TopMostWindow = true;
        PutLast(newest.LayerObject);
        return true;
    }

    /// <summary>Hides the dimmer if all popups are closing.</summary>
    public void LightUpAfterPopups()
    {
        if (!NeedsBackdrop)
            Backdrop?.UnBlurBackground();
    }

    /// <summary>Whether it may be taken off its layer: the dimmers stay.</summary>
    public bool IsValidObject(SceneObject target) =>
        target != PopupDimmerImage.Object && target != CriticalDimmerImage.Object;

    /// <summary>Tells effects once per frame to check whether their window is still on top.</summary>
    protected override void OnLateFrame()
    {
        if (!sendEvent)
            return;
        sendEvent = false;
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_REFRESH_UIFX);
    }

    private void ShowBackdrop(UILayer layer, Image dimmer)
    {
        if (NeedsBackdrop)
        {
            Backdrop?.PrepareToBlur(layer, dimmer);
            Backdrop?.BlurBackground();
        }
        PutLast(dimmer.Object);
    }

    private static void PutLast(SceneObject target)
    {
        if (target.Parent is { } parent)
            target.SiblingIndex = parent.Children.Count - 1;
    }
}
