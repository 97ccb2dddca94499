/*
 * Loads and plays a one-shot effect on request, then checks it from OnFrame and hands this
 * component's object back to the pool once the effect is over.
 */
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Plays a death effect on a target, then returns its own object to the effect pool.</summary>
public sealed class CombatDeath : Component
{
    private FX? _currentFx;
    private string? poolKey;

    public void KickOffDeath(SceneObject t, string id, int useActorRenderer)
    {
        _currentFx = FXManager.Instance.LoadFX(id, t, AssetManager.AssetStorage.TEMPORARY, useFXCache: true, useActorRenderer);
        if (_currentFx == null)
            return;
        poolKey = _currentFx.Name;
        _currentFx.useStandardUpdate = true;
        _currentFx.loop = false;
        _currentFx.Play(null);
    }

    protected override void OnFrame()
    {
        // The key stays null until a load succeeds, so idle frames stop here; an effect that is no
        // longer live counts as finished.
        if (poolKey == null || _currentFx.Live() is { FinishedThisFrame: false })
            return;
        FXPoolManager.Instance?.Release(Object, poolKey);
        (_currentFx, poolKey) = (null, null);
    }
}
