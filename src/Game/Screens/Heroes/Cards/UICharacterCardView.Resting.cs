namespace Brask.Sarvik.UI;

// The shade over a hero that can't fight now, and the time until it can.
public partial class UICharacterCardView
{
    public void ShowRestingOverlay(bool isResting) => _RestingOverlay.SafeSetActive(isResting);

    /// <param name="isCoolingDown">False changes nothing.</param>
    public void ShowRestingOverlayForSupportMercenary(bool isCoolingDown)
    {
        if (!isCoolingDown)
            return;
        ShowRestingOverlay(true);
        SetTimer(_config?.Seconds ?? 0, null, "");
    }

    public void SetRestingText(string text) => _RestingTextOverlay.SafeSetText(text);

    /// <param name="endUnixSeconds">The moment to which it counts down.</param>
    public void SetTimer(double endUnixSeconds, Action? onExpire, string format)
    {
        _TimerWidget.SafeSetActive(true);
        _TimerWidget?.Init(endUnixSeconds, onExpire, format);
    }

    public void UpdateTimer(double endUnixSeconds) => _TimerWidget?.UpdateTime(endUnixSeconds);

    /// <summary>A list may give this card to another hero while it counts.</summary>
    public void StopTimer()
    {
        _TimerWidget?.RemoveTimerCallbacks();
        _TimerWidget.SafeSetActive(false);
    }
}
