using Brask.Pellam;

namespace Brask.Sarvik.UI;

/// <summary>How long a battle has taken, or may still take, in words.</summary>
internal static class BattleTime
{
    public static string Format(int seconds) => Const.INLINE_ICON_TIME + TimeSpan.FromSeconds(seconds).GetFormattedTime(maxUnits: 2);

    /// <param name="timesUp">That is why the battle is lost, and says more than its length.</param>
    public static string FormatResult(int seconds, bool timesUp) =>
        timesUp ? Const.INLINE_ICON_TIME + Texts.Localize("ID_HUD_TIMES_UP") : Format(seconds);
}
