using System.Globalization;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>How much the player has earned today by helping the clan, and when the next day begins.</summary>
public sealed class GuildLoyaltyWidget : UIComponentBase
{
    private const int DEFAULT_MAX_PER_DAY = 100;

    [Stored] private Image? _LoyaltyBar = null;
    [Stored] private Label? _LoyaltyText = null;
    [Stored] private TimerWidgetController? _ResetTimer = null;

    public void Init()
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        var earnings = ServiceLocator.Require<IUserStatProvider>().UserStat?.TodayGuildLoyalty;
        int earned = earnings?.GetValueOrDefault(now.ToString("yyyyMMdd", CultureInfo.InvariantCulture)) ?? 0;
        int max = Gamedata.Constants.GetIntConstant("max_loyalty_per_day", DEFAULT_MAX_PER_DAY);
        SetLoyaltyBar(max > 0 ? (float)earned / max : 0);
        SetLoyaltyText(LocalizeText("ID_GUILD_LOYALTY_COUNTER", earned, max));
        SetTimeText(UITimeUtility.ConvertToUnixTimestamp(now.Date.AddDays(1)));
    }

    public void SetLoyaltyBar(float progress) => _LoyaltyBar?.Amount = progress;

    public void SetLoyaltyText(string text) => _LoyaltyText.SafeSetText(text);

    /// <param name="resetTime">A Unix timestamp in seconds. Then the next day is shown.</param>
    public void SetTimeText(double resetTime) => _ResetTimer?.Init(resetTime, Init, LocalizeText("ID_GUILD_LOYALTY_RESET_TIMER"));
}
