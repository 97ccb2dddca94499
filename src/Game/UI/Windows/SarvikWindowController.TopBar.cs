using Engine;

namespace Brask.Sarvik.UI;

// Buttons of the top bar that act for the screen in front.
public partial class SarvikWindowController
{
    private readonly List<(Signal Clicks, Action Listener)> topBarButtons = [];

    /// <summary>Lets the button act for this screen until another one covers it. Call it in <see cref="SetTopBarConfig()"/>.</summary>
    protected void UseTopBarButton(OverlayWidgetConfig.WidgetType type, Action onClick)
    {
        if (_topBar.Live()?.GetWidgetInstance<ButtonBaseController>(type) is not { } button)
            return;
        Action listener = () =>
        {
            if (!Destroyed && !IsClosing)
                onClick();
        };
        button.onClick.Add(listener);
        topBarButtons.Add((button.onClick, listener));
    }

    protected override void OnDestroy()
    {
        ReleaseTopBarButtons();
        base.OnDestroy();
    }

    private void ReleaseTopBarButtons()
    {
        foreach (var (clicks, listener) in topBarButtons)
            clicks.Remove(listener);
        topBarButtons.Clear();
    }
}
