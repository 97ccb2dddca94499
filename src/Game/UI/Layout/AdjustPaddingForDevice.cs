using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Its padding keeps clear of the corners of very wide screens; on all others it fills its parent.</summary>
public sealed class AdjustPaddingForDevice : Component
{
    protected override void OnCreate()
    {
        if (WindowsManager.Instance?.GetScreenRatio() != ScreenRatio.RATIO_IPHONEX)
            RemoveIPhoneXPadding();
    }

    private void RemoveIPhoneXPadding() => Object.Rect?.StretchOverParent();
}
