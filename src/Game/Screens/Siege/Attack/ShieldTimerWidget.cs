/*
 * Starts a countdown to the castle's ShieldEnd and starts it anew on ON_CASTLE_UPDATED, because
 * that end can move; when the timer calls back, a localized default text replaces the time.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows how long the shield of the player's castle still lasts.</summary>
public sealed class ShieldTimerWidget : UIComponentBase
{
    [Stored] private TimerWidgetController TimerController = null!;

    public void UpdateTimer()
    {
        // Without a castle manager the timer stays as it is until the next castle event.
        if (ServiceLocator.Get<ICastleManager>() is { } castles)
            TimerController.Init(castles.Castle.ShieldEnd, SetTimerFinished);
    }

    public void SetTimerFinished() => TimerController.TimeLabel.SafeSetText(LocalizeText("ID_SHIELD_TIMER_WIDGET_DEFAULT_VALUE"));

    protected override void OnStart()
    {
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, UpdateTimer);
        UpdateTimer();
    }
}
