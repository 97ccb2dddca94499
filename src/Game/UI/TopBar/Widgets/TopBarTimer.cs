using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A countdown with an optional caption and background.</summary>
public sealed class TopBarTimer : Component
{
    public Label? LabelTitle;
    public Image? Background;

    [Stored] private TimerWidgetController Countdown = null!;

    private Action? onExpire;
    private string timerFormat = "";

    public TimeSpan TimeLeft => Countdown.TimeLeft;

    /// <param name="time">The end, in unix seconds.</param>
    /// <param name="timerFormat">Has {0} for the time left; empty shows the time alone.</param>
    public void Init(double time, Action? onExpire = null, string timerFormat = "", string labelText = "", bool needsBackground = true)
    {
        (this.onExpire, this.timerFormat) = (onExpire, timerFormat);
        SetBackgroundActive(needsBackground);
        SetLabelActive(!string.IsNullOrEmpty(labelText));
        SetLabelText(labelText);
        SetTime(time);
    }

    public void SetTime(double time) => Countdown.Init(time, onExpire, timerFormat);

    public void SetLabelText(string text) => LabelTitle.SafeSetText(text);

    public void SetLabelActive(bool active) => LabelTitle.SafeSetActive(active);

    public void SetBackgroundActive(bool active) => Background?.Enabled = active;
}
