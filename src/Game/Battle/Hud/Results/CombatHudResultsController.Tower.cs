using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// Whether the party can climb on to the tower's next floor.
public sealed partial class CombatHudResultsController
{
    private const string PodKeys = "pod_keys";

    private PODManager? _podManager;

    public bool IsMercenaryUnableToBattle()
    {
        if (_podManager is not { } tower || ServiceLocator.Get<CharacterCardContextProvider>()?.PartyProvider is not { } party)
            return true;
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        return party.GetCurrentParty(includeEmpty: false)
            .Any(hero => tower.GetMercenaryStatus(hero!.ID) is not { Hp: > 0 } status || status.IsResting(now));
    }

    /// <summary>Tells the player in a callout why not.</summary>
    public bool CanLoadNextPODLevel()
    {
        if (NextLevelData == null)
            return false;
        int keysNeeded = NextLevelData.AdditionalCost.FirstOrDefault()?.GetValue() ?? 0;
        string? obstacle = _podManager?.IsUserPitOpen() == false ? "ID_POD_CLIMB_ENDED"
            : IsMercenaryUnableToBattle() ? "ID_POD_MERCENARIES_UNAVAILABLE"
            : ServiceLocator.Require<InventoryManager>().GetQuantity(PodKeys) < keysNeeded ? "ID_ERROR_NOT_ENOUGH_POD_KEYS_HEADER"
            : null;
        if (obstacle != null)
            GlobalCalloutsController.ShowInMiddle(LocalizeText(obstacle));
        return obstacle == null;
    }

    private void InitTower()
    {
        _podManager = IsTower ? ServiceLocator.Get<CharacterCardContextProvider>()?.MercenaryStatusProvider as PODManager : null;
        _podManager?.GetActivePOD(_ =>
        {
            if (Destroyed || isLeaving || !_NextButton.Object.Active || CanLoadNextPODLevel())
                return;

            // It looks disabled, but a click still explains why.
            _NextButton.Object.GetOrAdd<OpacityGroup>().Alpha = 0.5f;
            StopAutoLoadIfRunning();
        });
    }
}
