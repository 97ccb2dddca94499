/*
 * Parks its object far from the origin with its first child switched off, and can play a looping
 * effect on it. `StartEC` holds the effect in `_currentFx`, but `OnFrame` calls `StopEC` every
 * frame, so the effect lasts only until the next one.
 */
using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>A marker for the way ahead. It is never activated: the leader's own waypoint arrow shows the way.</summary>
public sealed class CombatPathArrowController : Component
{
    private const string ARROW_EC = "ec_combat_path_arrow";

    /// <summary>
    /// The single argument fills all three axes, giving (1000, 1000, 1000).
    /// </summary>
    private static readonly Vector3 parkingPlace = new(1000);

    public float Speed = 10;
    public float IdleDuration = 1, StartDuration = 1, EndDuration = 1, StartDelayDuration = 1;
    public int PathEndCount = 4;
    public Curve? StartCurve, EndCurve;

    private FX? _currentFx;

    public bool Active => false;

    public void Init(SimSystem sim, CombatGameManager gameManager)
    {
        Transform.WorldPosition = parkingPlace;
        Object.Children.FirstOrDefault()?.Active = false;
    }

    public void ToggleActive(bool on)
    {
    }

    public bool StartEC()
    {
        _currentFx = FXManager.Instance.LoadFX(ARROW_EC, Object, AssetManager.AssetStorage.TEMPORARY);
        _currentFx?.loop = true;
        _currentFx?.Play(null);
        // False means that no effect was loaded, and then nothing plays.
        return _currentFx != null;
    }

    public void StopEC()
    {
        _currentFx?.loop = false;
        _currentFx?.Stop();
        // With the reference cleared, the calls in later frames do nothing until `StartEC` loads
        // another effect.
        _currentFx = null;
    }

    protected override void OnFrame() => StopEC();
}
