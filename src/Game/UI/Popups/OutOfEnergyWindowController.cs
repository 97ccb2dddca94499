using Brask.Events;

namespace Brask.Sarvik.UI;

/// <summary>Says that the energy has run out, and closes as soon as the player's stats change.</summary>
public sealed class OutOfEnergyWindowController : SarvikWindowController
{
    protected override void OnCreate()
    {
        base.OnCreate();

        // The top bar stays as it is, so that the energy counter remains in sight.
        _topBar = null;
        Listen(GameEventsConstants.USER_STATS_UPDATED, () => Close());
    }
}
