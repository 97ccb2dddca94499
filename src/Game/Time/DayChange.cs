using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>Tells an open screen that a new day has begun, at midnight UTC on the server's clock.</summary>
public sealed class DayChange : Component
{
    public Signal NewDay = new();

    private ITimeProvider? clock;
    private DateTime today;

    private DateTime Now => (clock ??= ServiceLocator.Require<ITimeProvider>()).GetUTCDateTime();

    // Not in OnStart: the opener may have looked at the day just before, and midnight may come between them.
    protected override void OnCreate() => today = Now.Date;

    protected override void OnFrame()
    {
        if (Now.Date == today)
            return;
        today = Now.Date;
        NewDay.Raise();
    }
}
