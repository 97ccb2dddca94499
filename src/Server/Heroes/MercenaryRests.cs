namespace Brask.Server;

internal static class MercenaryRests
{
    /// <summary>For <see cref="ServerFeature.LimitTimes(Player)"/>.</summary>
    /// <param name="restMinutes">The longest rest of any hero.</param>
    /// <param name="helpMinutes">The longest time for which a request for help stays open.</param>
    public static void LimitTimes(this MercStatsDict statuses, ServerCall call, int restMinutes, int helpMinutes)
    {
        foreach (var status in statuses.Values)
        {
            status.RestUntil = call.Limit(status.RestUntil, TimeSpan.FromMinutes(restMinutes));
            status.HelpCooldown = call.Limit(status.HelpCooldown, TimeSpan.FromMinutes(helpMinutes));
        }
    }
}
