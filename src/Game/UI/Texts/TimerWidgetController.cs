using System.Globalization;
using System.Text;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Counts down to a moment on the server's clock.</summary>
public sealed class TimerWidgetController : Component
{
    public Label? TimeLabel;

    /// <summary>How many of days, hours, minutes and seconds are shown; below 1 uses a fixed clock format.</summary>
    public int MaxTimeUnits;

    private readonly StringBuilder text = new();
    private ITimeProvider? timeProvider;
    private TimeSpan expiryTime;
    private double time = -1;
    private Action? onExpire;
    private string format = "";

    // What the label shows, so that it is written only when that changes.
    private string shown = "";

    public TimeSpan TimeLeft => expiryTime;

    /// <param name="time">A Unix timestamp in seconds.</param>
    /// <param name="onExpire">Called when the time is up, also when it is shown again later.</param>
    /// <param name="format">With {0} for the time left; empty: the time alone.</param>
    public void Init(double time, Action? onExpire = null, string format = "")
    {
        this.time = time;
        this.onExpire = onExpire;
        this.format = format;
        shown = "";
        StopAllSteps();
        UpdateTimeLeft();
        // Even when the time is up: a list's cell has shown another time before.
        WriteLabel();
        if (IsActive)
            Run(CountDown());
    }

    /// <summary>Shows how long ago a moment was, in place of a countdown.</summary>
    /// <param name="time">A Unix timestamp in seconds.</param>
    /// <param name="format">With {0} for the time.</param>
    public void ShowTimeSince(double time, string format)
    {
        Stop();
        var ago = UnixTime.ToSpan(ServiceLocator.Require<ITimeProvider>().GetUTCTime() - time);
        TimeLabel.SafeSetText(string.Format(CultureInfo.CurrentCulture, format, ago.GetFormattedTime(MaxTimeUnits)));
    }

    /// <summary>Ends the countdown and leaves the label as it is.</summary>
    public void Stop()
    {
        (time, onExpire) = (-1, null);
        StopAllSteps();
    }

    /// <summary>The next tick counts to that moment.</summary>
    public void UpdateTime(double time) => this.time = time;

    public void RemoveTimerCallbacks() => onExpire = null;

    protected override void OnEnable()
    {
        if (time >= 0)
            Start();
    }

    protected override void OnDisable() => StopAllSteps();

    private void Start()
    {
        UpdateTimeLeft();
        Run(CountDown());
    }

    private IEnumerator<Wait> CountDown()
    {
        while (expiryTime > TimeSpan.Zero)
        {
            WriteLabel();
            yield return Wait.RealSeconds(1);
            UpdateTimeLeft();
        }
        onExpire?.Invoke();
    }

    private void UpdateTimeLeft()
    {
        timeProvider ??= ServiceLocator.Require<ITimeProvider>();
        expiryTime = UnixTime.ToSpan(time - timeProvider.GetUTCTime());
    }

    private void WriteLabel()
    {
        if (TimeLabel.Live() is not { } label)
            return;
        text.Clear();
        (expiryTime > TimeSpan.Zero ? expiryTime : TimeSpan.Zero).GetFormattedTime(text, MaxTimeUnits);
        if (text.Equals(shown))
            return;
        shown = text.ToString();
        label.Text = format.Length == 0 ? shown : string.Format(CultureInfo.CurrentCulture, format, shown);
    }
}
