using System.Globalization;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A refresh button that is blocked for a moment after each use, and the age of the last refresh.</summary>
public sealed class TopBarRefreshWidgetController : TopBarActionButton
{
    public Label? LastRefresh;

    [Stored] private float refreshCooldown = 1;
    [Stored] private float blockCooldown = 5;

    private DateTime lastRefresh;
    private string format = "";

    // Seconds left; negative while stopped.
    private float refreshTimer = -1;
    private float blockTimer = -1;

    /// <param name="format">Has {0} for the age; empty shows the age alone.</param>
    public void Init(double lastRefresh, string format, Action? onClick)
    {
        (this.format, this.onClick) = (format, onClick);
        UpdateLastRefreshed(lastRefresh);
    }

    public void UpdateLastRefreshed(double unixSeconds)
    {
        lastRefresh = TimeCultureManager.FromUnixTime((long)unixSeconds);
        ResetRefreshTimer();
        StartBlockCooldown();
    }

    public void ResetRefreshTimer()
    {
        string age = UITimeUtility.GetDeltaFromDate(lastRefresh);
        LastRefresh.SafeSetText(string.IsNullOrEmpty(format) ? age : string.Format(CultureInfo.CurrentCulture, format, age));
        refreshTimer = refreshCooldown;
    }

    public void StartBlockCooldown()
    {
        SetButtonState(ButtonState.DISABLED);
        blockTimer = blockCooldown;
    }

    public void BlockTimerEnd()
    {
        SetButtonState(ButtonState.ACTIVE);
        blockTimer = -1;
    }

    public override void OnClick()
    {
        base.OnClick();
        StartBlockCooldown();
    }

    protected override void OnFrame()
    {
        if (CountDown(ref blockTimer))
            BlockTimerEnd();
        if (CountDown(ref refreshTimer))
            ResetRefreshTimer();
    }

    /// <returns>Whether the timer ran out in this frame.</returns>
    private static bool CountDown(ref float timer) => timer >= 0 && (timer -= Clock.Delta) <= 0;
}
