/*
 * Turns drags and direction keys into the tilt of one joystick, and reports that tilt to the
 * Listener each frame as a direction on the ground. Drag events and ReadKeys only place and tilt
 * the joystick; OnFrame sends the direction while either holds it, and ForceDragEnd releases it
 * and reports the end. A drag takes over from the keys, which are not read while it lasts. Taps go
 * separately through SendOnTapInput, which finds the point on the ground and marks it for a
 * moment.
 */
using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Moves the leader by the joystick, which a drag on the battlefield or the direction keys hold.</summary>
public sealed class CombatHudMoveController : UIComponentBase, InputLayerController.IInputLayerListener
{
    private const string TapIndicatorPath = Const.BATTLE_DIR + "TapIndicator";

    public InputLayerController? InputLayer;
    public CombatHudJoystick Joystick = null!;

    /// <summary>Shows the keys while the joystick is not held. The keys and the tutorial put the joystick there.</summary>
    public Transform? RestPlace;
    public float HideTapIndicatorDelay = 0.5f;

    /// <summary>
    /// Never true together with IsDragging: a drag clears it, and the keys are read only without a
    /// drag.
    /// </summary>
    private bool heldByKeys;

    public interface ICombatHudMoveControllerListener
    {
        /// <param name="direction">On the ground: the world's x and z.</param>
        void OnJoystickInput(Vector2 direction);

        void OnTapInput(Vector3 point);

        void OnEndJoystickInput();
    }

    public ICombatHudMoveControllerListener? Listener { get; set; }
    public SceneObject? TapIndicator { get; private set; }
    public bool IsDragging { get; private set; }

    /// <summary>
    /// Without a battle manager, input counts as not allowed.
    /// </summary>
    private static bool AllowsInput => CurrentBattle.Manager?.AllowInput == true;

    public void OnPointerDown(PointerEvent e)
    {
    }

    public void OnBeginDrag(PointerEvent e)
    {
        (IsDragging, heldByKeys) = (true, false);
        // Uses the point of the press, not the current one, so that the first tilt includes the
        // distance already dragged. This also sets the joystick alive, without which it would
        // ignore OnDrag.
        SetJoystickPosition(e.PressPosition);
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsDragging)
            Joystick.OnDrag(e);
    }

    /// <summary>
    /// Whichever of pointer up and end of drag comes first ends the drag; the other then finds
    /// IsDragging false.
    /// </summary>
    public void OnPointerUp(PointerEvent e) => OnEndDrag(e);

    public void OnEndDrag(PointerEvent e)
    {
        if (IsDragging)
            ForceDragEnd();
    }

    public void ForceDragEnd()
    {
        IsDragging = heldByKeys = false;
        // The joystick is released even when input is not allowed; only the report to the listener
        // is held back.
        Joystick.Release();
        if (AllowsInput)
            Listener?.OnEndJoystickInput();
    }

    public void SetJoystickPosition(Vector2 screenPoint)
    {
        Joystick.SetAlive(true);
        Joystick.Transform.LocalPosition = new(WindowsManager.ScreenPointToUIRect(new(screenPoint, 1)), 0);
    }

    public void SetJoystickOn()
    {
        MoveJoystickToRest();
        Joystick.ForceOn();
    }

    public void SetJoystickOff() => Joystick.ForceOff();

    /// <summary>Ends the lesson in walking for a player who wins without it.</summary>
    public void SkipWalkingLesson()
    {
        if (Joystick.IsForcedOn)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_MOVEMENT_INPUT);
    }

    public void SendOnJoystickInput()
    {
        if (!AllowsInput || SarvikCameraManager.RenderCam is not { } camera)
            return;
        // The stick's y becomes the camera's forward axis, so pushing up means away from the
        // viewer. The height is then dropped without normalising again: with an unscaled camera
        // pitched down by 45 degrees, a full push up gives a length of about 0.71.
        var direction = camera.Transform.VectorToWorld(new(Joystick.InputPosition.X, 0, Joystick.InputPosition.Y));
        Listener?.OnJoystickInput(new(direction.X, direction.Z));
        if (Joystick.IsForcedOn)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_MOVEMENT_INPUT);
    }

    public void SetTapPosition(Vector2 screenPoint) => SendOnTapInput(screenPoint);

    /// <summary>Reports the point on the ground under a tap that hits no character.</summary>
    public void SendOnTapInput(Vector2 screenPoint)
    {
        // Only a ray that points down can meet the ground, and this also keeps the division below
        // from dividing by zero. The mask leaves out just the CharacterPhys layer.
        if (!AllowsInput || SarvikCameraManager.RenderCam?.RayThrough(screenPoint) is not { Direction.Y: < 0 } ray
            || Physics.Ray(ray, layerMask: ~(1 << GameLayers.CharacterPhys))?.Collider.Get<CombatActor>() != null)
            return;
        // The ground is the plane y = 0. From a height of 10 with a direction y of -0.5, the point
        // lies 20 along the ray.
        var point = ray.At(-ray.Origin.Y / ray.Direction.Y);
        Listener?.OnTapInput(point);
        TapIndicator ??= UIPrefabsManager.Load(TapIndicatorPath);
        TapIndicator?.SetParent(CombatHudManager.Instance?.Object);
        TapIndicator?.Transform.WorldPosition = point;
        TapIndicator.SafeSetActive(true);
        // Drops the hiding still pending from an earlier tap. With a delay of 0.5 s, taps at 0 and
        // 0.3 s would otherwise hide the second mark at 0.5 s instead of 0.8 s.
        StopAllSteps();
        Later(HideTapIndicatorDelay, HideTapIndicator);
    }

    public void HideTapIndicator() => TapIndicator.SafeSetActive(false);

    protected override void OnCreate() => InputLayer?.AddListener(this);

    protected override void OnFrame()
    {
        if (!IsDragging)
            ReadKeys();
        if (IsDragging || heldByKeys)
            SendOnJoystickInput();
        // Without a HUD manager the comparison with false fails, so the keys stay hidden.
        RestPlace?.Object.Active = !IsDragging && !heldByKeys && CombatHudManager.Instance?.IsReplay == false;
    }

    /// <summary>
    /// Opposite keys cancel out to 0, and two keys for the same direction still count as 1.
    /// </summary>
    private static float ReadAxis(Key positive, Key otherPositive, Key negative, Key otherNegative) =>
        (Input.IsHeld(positive) || Input.IsHeld(otherPositive) ? 1 : 0) - (Input.IsHeld(negative) || Input.IsHeld(otherNegative) ? 1 : 0);

    private void ReadKeys()
    {
        var direction = new Vector2(ReadAxis(Key.D, Key.Right, Key.A, Key.Left), ReadAxis(Key.W, Key.Up, Key.S, Key.Down));
        // A zero direction must not reach Hold, which normalises it. Letting go of the keys, or a
        // HUD that stops accepting them, ends the hold once, because ForceDragEnd clears
        // heldByKeys.
        if (direction != Vector2.Zero && CombatHudManager.Instance?.AcceptsKeys == true)
        {
            heldByKeys = true;
            MoveJoystickToRest();
            // Must come before Hold, since a released joystick ignores any tilt.
            Joystick.SetAlive(true);
            Joystick.Hold(direction);
        }
        else if (heldByKeys)
        {
            ForceDragEnd();
        }
    }

    private void MoveJoystickToRest()
    {
        if (RestPlace != null)
            Joystick.Transform.WorldPosition = RestPlace.WorldPosition;
    }
}
