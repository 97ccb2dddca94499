/*
 * Finds what keeps the party from the next tower floor and shows it on the results window.
 * InitTower fetches the tower's state and, once that arrives, dims the next button if
 * CanLoadNextPODLevel refuses. FindObstacle holds the rules, and _podManager stays null outside
 * the tower.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// Whether the party can climb on to the tower's next floor.
public sealed partial class CombatHudResultsController
{
    private const string PodKeys = "pod_keys";

    /// <summary>Says beside the button why the party can't climb on.</summary>
    [Stored] private Label? _NextObstacle = null;

    private PODManager? _podManager;

    public bool IsMercenaryUnableToBattle()
    {
        // Without a tower manager or a party nothing can be checked, so the answer is that the
        // party can't fight.
        if (_podManager is not { } tower || ServiceLocator.Get<CharacterCardContextProvider>()?.PartyProvider is not { } party)
            return true;
        // One time is taken for the whole party. A hero without a status counts as unable, like
        // one with no health or one still resting.
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        return party.GetCurrentParty(includeEmpty: false)
            .Any(hero => tower.GetMercenaryStatus(hero!.ID) is not { Hp: > 0 } status || status.IsResting(now));
    }

    /// <summary>Tells the player in a callout why not.</summary>
    public bool CanLoadNextPODLevel()
    {
        // No next floor means a refusal without a callout.
        if (NextLevelData == null)
            return false;
        string? obstacle = FindObstacle(NextLevelData);
        if (obstacle != null)
            GlobalCalloutsController.ShowInMiddle(LocalizeText(obstacle));
        return obstacle == null;
    }

    /// <summary>
    /// The first obstacle in this order is the one reported, and null means the way is free. With a
    /// key cost of 3, 2 keys block and 3 pass; a floor without an additional cost needs 0.
    /// </summary>
    private string? FindObstacle(ChapterLevelData next) =>
        _podManager?.IsUserPitOpen() == false ? "ID_POD_CLIMB_ENDED"
        : IsMercenaryUnableToBattle() ? "ID_POD_MERCENARIES_UNAVAILABLE"
        : ServiceLocator.Require<InventoryManager>().GetQuantity(PodKeys) < (next.AdditionalCost.FirstOrDefault()?.GetValue() ?? 0)
            ? "ID_ERROR_NOT_ENOUGH_POD_KEYS_HEADER"
        : null;

    private void InitTower()
    {
        _podManager = IsTower ? ServiceLocator.Get<CharacterCardContextProvider>()?.MercenaryStatusProvider as PODManager : null;
        _podManager?.GetActivePOD(_ =>
        {
            // CanLoadNextPODLevel comes last because it can show a callout, which must not appear
            // once the window is going or the button is hidden.
            if (Destroyed || isLeaving || !_NextButton.Object.Active || CanLoadNextPODLevel())
                return;

            // It looks disabled, but still answers a click.
            _NextButton.Object.GetOrAdd<OpacityGroup>().Alpha = 0.5f;
            _NextObstacle?.TextKey = NextLevelData is { } next ? FindObstacle(next) : null;
            StopAutoLoadIfRunning();
        });
    }
}
