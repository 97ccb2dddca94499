using System.Numerics;
using Engine;

namespace Brask.Pellam;

// Dragging, pinching and the wheel. The engine reports the left mouse button as the first touch, so one path serves both.
public sealed partial class PanCamController
{
    private const float MAX_ZOOM_STEP = 5;

    // Fractions of the screen, from each edge, in which no drag starts.
    private const float SIDE_STRIP = 0.135f;
    private const float BAR_STRIP = 0.1f;

    /// <summary>Drags are scaled to a window of this height, so that they pan equally at every resolution.</summary>
    private const float REFERENCE_HEIGHT = 720;

    /// <summary>Map units per pixel of a drag.</summary>
    public float SpeedMultiplier = 0.05f;

    /// <summary>The pointer's travel in pixels before a drag pans.</summary>
    public float DragThreshold = 10;
    public bool XPan = true, YPan = true;

    private readonly Signal _onStartMoveActions = new();
    private readonly Signal _onFinishMoveActions = new();

    /// <summary>The pointer's position in the previous frame, while a press that began in the input area is held.</summary>
    private Vector2? _lastPosition;
    private float _accumulatedDelta;
    private bool _isMoving, _isZooming;
    private bool _blockInputLeftSide, _blockInputRightSide;

    public bool IsMoving() => _isMoving;

    public void RegisterOnStartMoveAction(Action action) => _onStartMoveActions.Add(action);

    public void UnregisterOnStartMoveAction(Action action) => _onStartMoveActions.Remove(action);

    public void RegisterOnFinishMoveAction(Action action) => _onFinishMoveActions.Add(action);

    public void UnregisterOnFinishMoveAction(Action action) => _onFinishMoveActions.Remove(action);

    public void BlockInputOnLeftSideOfScreen() => _blockInputLeftSide = true;

    public void AcceptInputOnLeftSideOfScreen() => _blockInputLeftSide = false;

    public void BlockInputOnRightSideOfScreen() => _blockInputRightSide = true;

    public void AcceptInputOnRightSideOfScreen() => _blockInputRightSide = false;

    /// <summary>Whether the pointer is clear of the top bar, the bottom bar and the blocked sides.</summary>
    public bool ShouldTakeMovementInput()
    {
        var at = Input.PointerPosition / new Vector2(Screen.Width, Screen.Height);
        return at.Y is > BAR_STRIP and < 1 - BAR_STRIP
            && (!_blockInputLeftSide || at.X > SIDE_STRIP)
            && (!_blockInputRightSide || at.X < 1 - SIDE_STRIP);
    }

    public void HandleInput()
    {
        if (Input.Touches is [var first, var second] && !_isMoving)
            Pinch(first, second);
        else if (Input.IsHeld(PointerButton.Left))
            Drag();
        else
            EndGesture();

        if (Input.Wheel.Y != 0 && ShouldTakeMovementInput())
            ZoomCamera(-Math.Sign(Input.Wheel.Y) * MAX_ZOOM_STEP);
    }

    private void Pinch(Touch first, Touch second)
    {
        _isZooming = true;
        float before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
        float change = before - Vector2.Distance(first.Position, second.Position);
        if (change != 0)
            ZoomCamera(Math.Clamp(change, -MAX_ZOOM_STEP, MAX_ZOOM_STEP));
    }

    private void Drag()
    {
        if (Input.IsPressed(PointerButton.Left) && ShouldTakeMovementInput())
            _lastPosition = Input.PointerPosition;
        if (_isZooming || _lastPosition is not { } last)
            return;

        var delta = Input.PointerPosition - last;
        _lastPosition = Input.PointerPosition;
        _accumulatedDelta += delta.Length();
        if (_accumulatedDelta <= DragThreshold)
            return;

        if (!_isMoving)
        {
            _isMoving = true;
            _cameraTarget = Position;
            _onStartMoveActions.Raise();
        }

        delta *= SpeedMultiplier * REFERENCE_HEIGHT / Screen.Height;
        _cameraTarget -= new Vector3(XPan ? delta.X : 0, 0, YPan ? delta.Y : 0);
    }

    private void EndGesture()
    {
        bool hasMoved = _isMoving;
        _lastPosition = null;
        _accumulatedDelta = 0;
        _isMoving = false;
        _isZooming = false;
        if (hasMoved)
            _onFinishMoveActions.Raise();
    }
}
