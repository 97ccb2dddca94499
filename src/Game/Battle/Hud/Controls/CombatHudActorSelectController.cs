/*
 * Turns a press and a quick release without a drag into a selection, by casting a ray from the
 * main camera at the Character layer and handing the object it hits to Listener.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Reports short taps on characters.</summary>
public sealed class CombatHudActorSelectController : UIComponentBase, InputLayerController.IInputLayerListener
{
    private const double MaxTapSeconds = 0.5;

    public InputLayerController? InputLayer;

    /// <summary>Until then a release counts as a tap.</summary>
    private double _releaseTime;

    public interface ICombatHudActorSelectControllerListener
    {
        void OnActorSelect(SceneObject selected);
    }

    public ICombatHudActorSelectControllerListener? Listener { get; set; }

    public void OnPointerDown(PointerEvent e) => _releaseTime = Clock.Now + MaxTapSeconds;

    /// <summary>
    /// Zero fails the test in OnPointerUp, so the release after a drag selects nothing.
    /// </summary>
    public void OnBeginDrag(PointerEvent e) => _releaseTime = 0;

    public void OnDrag(PointerEvent e)
    {
    }

    public void OnEndDrag(PointerEvent e)
    {
    }

    public void OnPointerUp(PointerEvent e)
    {
        // Pressed at 10.0, a release counts before 10.5 but not at 10.5 itself.
        if (_releaseTime > Clock.Now && Camera.Main is { } camera && Physics.Ray(camera.RayThrough(e.Position), layerMask: 1 << GameLayers.Character) is { } hit)
            Listener?.OnActorSelect(hit.Collider.Object);
    }

    protected override void OnCreate() => InputLayer?.AddListener(this);
}
