using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Scrolls an area's content to a position, easing out.</summary>
internal sealed class ScrollSnap(ScrollArea scrollArea)
{
    // It snaps to the target within this distance, in units.
    private const float ARRIVED = 1;

    private int _axis;
    private float _lerpTarget;
    private bool _blocksInput;
    private Action? _onComplete;

    public bool IsRunning { get; private set; }

    /// <param name="axis">0: from the left to the right, 1: from the foot to the top.</param>
    /// <param name="target">A normalized position.</param>
    /// <param name="blocksInput">Blocks the player's scrolling until it arrives.</param>
    public void Start(int axis, float target, bool blocksInput, Action? onComplete = null)
    {
        _axis = axis;
        _lerpTarget = Math.Clamp(target, 0, 1);
        IsRunning = true;
        _onComplete += onComplete;
        scrollArea.StopMoving();
        if (!blocksInput || !scrollArea.Enabled)
            return;
        scrollArea.Enabled = false;
        _blocksInput = true;
    }

    /// <param name="speed">The initial speed, as a fraction of the distance per second.</param>
    public void Step(float speed)
    {
        if (!IsRunning)
            return;
        var position = scrollArea.Normalized;
        position[_axis] = Ease.Lerp(position[_axis], _lerpTarget, speed * Clock.RealDelta);
        float hidden = scrollArea.Content!.Size[_axis] - scrollArea.Rect.Size[_axis];
        bool arrives = MathF.Abs(_lerpTarget - position[_axis]) * hidden < ARRIVED;
        if (arrives)
            position[_axis] = _lerpTarget;
        scrollArea.Normalized = position;
        if (arrives)
            Stop();
    }

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        // If the screen had disabled scrolling itself, it stays disabled.
        if (_blocksInput)
            scrollArea.Enabled = true;
        _blocksInput = false;
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
