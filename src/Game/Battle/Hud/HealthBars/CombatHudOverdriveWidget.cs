/*
 * Draws a boss's overdrive amount as a bar. Init takes the controller and decides whether the
 * gauge is visible, OnHpUpdate sets the target scale, and OnFrame eases the bar towards it and
 * switches the overdrive and break markers.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The gauge under the boss bar that fills until the boss goes into overdrive, and empties until it breaks.</summary>
public sealed class CombatHudOverdriveWidget : UIComponentBase
{
    private const float Easing = 0.25f;

    [Stored] private SceneObject _Container = null!;
    [Stored] private Transform _Bar = null!;
    [Stored] private SceneObject? _OverdriveState = null;
    [Stored] private SceneObject? _BreakState = null;

    private SimAgentOverdriveController? overdrive;
    private OverdriveStates shownState;
    private float _barScale;

    public void Init(CombatActor actor)
    {
        overdrive = actor.MercReg?.OverdriveController;
        _Container.Active = overdrive?.CanOverdrive() == true;
        OnHpUpdate();
    }

    /// <summary>
    /// The cast avoids integer division, so 30 of 120 gives 0.25. Without a controller or a
    /// positive maximum the bar is empty.
    /// </summary>
    public void OnHpUpdate() => _barScale = overdrive is { OverdriveMax: > 0 } ? Math.Clamp((float)overdrive.OverdriveAmount / overdrive.OverdriveMax, 0, 1) : 0;

    protected override void OnFrame()
    {
        if (overdrive == null)
            return;
        // Refreshes the target when the state changes, even if no HP update comes with it.
        if (overdrive.OverdriveState != shownState)
            OnHpUpdate();
        shownState = overdrive.OverdriveState;
        _OverdriveState?.Active = shownState == OverdriveStates.OVERDRIVE;
        _BreakState?.Active = shownState == OverdriveStates.BREAK;
        // Each frame closes a quarter of the gap, so from 0 towards 1 the bar goes to 0.25, then
        // about 0.44. The threshold ends the endless approach.
        if (Math.Abs(_Bar.LocalScale.X - _barScale) > 0.001f)
            _Bar.LocalScale = new(Ease.Lerp(_Bar.LocalScale.X, _barScale, Easing), 1, 1);
    }
}
