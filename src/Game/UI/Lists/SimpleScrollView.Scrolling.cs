using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Programmatic scrolling and visibility.
public sealed partial class SimpleScrollView
{
    // The tolerance for float rounding far down a long list.
    private const float ROUNDING = 0.5f;

    private float ContentLength => Content.Size[Along];

    /// <param name="immediate">Jumps there. Otherwise it animates and blocks the player's scrolling meanwhile.</param>
    /// <param name="center">Aims at the middle of the entry. The first and the last are shown whole in any case.</param>
    public void ScrollToIndex(int index, bool immediate, bool center = false, Action? onComplete = null) =>
        WhenLaidOut(() => MoveToIndex(index, immediate, center, onComplete));

    /// <summary>Scrolls that far from the start, or to the end.</summary>
    public void ScrollToPosition(float pos, bool immediate, Action? onComplete = null) =>
        WhenLaidOut(() => MoveToPosition(pos, immediate, onComplete));

    public void ScrollToBottom(bool immediate, Action? onComplete = null) =>
        WhenLaidOut(() => MoveToPosition(ContentLength, immediate, onComplete));

    /// <summary>Scrolls just as far as it needs to bring all from one place to another into view.</summary>
    public void ScrollToRange(Vector2 start, Vector2 end, bool immediate, Action? onComplete = null) =>
        WhenLaidOut(() =>
        {
            float margin = _directionHelper.GetCoordinate(CellMargins);
            float target = DistanceOf(start) < GetMinVisibleBound() ? DistanceOf(start) - margin
                : DistanceOf(end) > GetMaxVisibleBound() ? DistanceOf(end) - ViewLength + margin
                : GetMinVisibleBound();
            MoveToPosition(target, immediate, onComplete);
        });

    /// <summary>Reloads the entries and restores a scroll position.</summary>
    /// <param name="vertical">How far it is to be scrolled.</param>
    /// <param name="wait">Until the end of this frame, when all sizes are final.</param>
    public void Sort(float vertical, bool wait)
    {
        SetDirty();
        if (!wait && Delegate.Live() != null)
            LayoutNow();
        WhenLaidOut(() => SetOffset(vertical));
        Run(RaiseChangedInNextFrame());
    }

    public bool IsCellInView(int index) =>
        IsLaidOut(index) && IsInView(DistanceOf(_cellPosByIndex[index]), DistanceOf(_cellPosByIndex[index]) + LengthOf(index));

    public bool IsRangeVisible(Vector2 start, Vector2 end) => IsInView(DistanceOf(start), DistanceOf(end));

    public float GetMinVisibleBound() => Math.Max(0, GetOffset());

    public float GetMaxVisibleBound() => GetMinVisibleBound() + ViewLength;

    /// <summary>Whether the player can scroll.</summary>
    public void ToggleScrolling(bool isOn) => ScrollArea.Enabled = isOn;

    private void MoveToIndex(int index, bool immediate, bool center, Action? onComplete)
    {
        if (!IsLaidOut(index))
        {
            LogManager.LogError("Index out of bounds: " + index);
            return;
        }
        float target = _directionHelper.CalculateScrollTarget(GetScrollFraction(index, center));
        if (!immediate)
        {
            _snap.Start(Along, target, blocksInput: true, onComplete);
            return;
        }
        ScrollArea.StopMoving();
        _directionHelper.SetNormalizedPosition(target);
        onComplete?.Invoke();
    }

    /// <summary>The scroll fraction at which the entry's relative position in the view equals that in the list.</summary>
    private float GetScrollFraction(int index, bool center)
    {
        float hidden = ContentLength - ViewLength;
        if (hidden <= 0 || index == 0)
            return 0;
        if (index == _cellPosByIndex.Count - 1)
            return 1;
        float start = DistanceOf(_cellPosByIndex[index]), length = LengthOf(index);
        float offset = (start + (center ? length / 2 : 0)) / ContentLength * hidden;
        // Near the end it would be cut off.
        return Math.Min(start, Math.Max(offset, start + length - ViewLength)) / hidden;
    }

    private void MoveToPosition(float pos, bool immediate, Action? onComplete)
    {
        float target = Math.Max(0, Math.Min(pos, ContentLength - ViewLength));
        ScrollArea.StopMoving();
        if (!immediate)
        {
            Run(MoveThere(target)).Then(_ => onComplete?.Invoke());
            return;
        }
        SetOffset(target);
        ScrollArea.RaiseChanged();
        onComplete?.Invoke();
    }

    private IEnumerator<Wait> MoveThere(float target)
    {
        float start = GetOffset();
        for (float part = 0; part < 1;)
        {
            part += SnapSpeed * Clock.RealDelta;
            SetOffset(Ease.Lerp(start, target, part));
            yield return Wait.Frame;
            ScrollArea.RaiseChanged();
        }
    }

    private IEnumerator<Wait> RaiseChangedInNextFrame()
    {
        yield return Wait.Frame;
        ScrollArea.RaiseChanged();
    }

    private void SetOffset(float offset) =>
        Content.Position = _directionHelper.SetCoordinate(Content.Position, Direction == ScrollDirection.Vertical ? offset : -offset);

    private bool IsInView(float start, float end) =>
        Ready && start >= GetMinVisibleBound() - ROUNDING && end <= GetMaxVisibleBound() + ROUNDING;

    private float LengthOf(int index) => _directionHelper.GetCoordinate(_cellSizes[index]);
}
