/*
 * Sorts the pointer events of one skill button into a tap, a hold, a drag or a skill swap, and
 * reports the outcome to the slot's listener. A press sets the flags and may start a timed step:
 * HoldToCast on a slot without a swap widget, HoldToSwap where a swap may open. Both steps give up
 * at the next frame once the pointer is released or has left. Release, exit and drag then settle
 * what the press becomes, so the handlers depend on flags that the others set and clear.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.UI;

// Telling taps, holds and drags apart.
public sealed partial class CombatHudSkillSlot : IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    private const float HoldSeconds = 0.25f;

    /// <summary>The marker that follows the pointer during a drag.</summary>
    [Stored] private Transform? _DragRadius = null;
    /// <summary>
    /// Decides what a long press means: without it the press can become a hold, with it only a swap
    /// can open.
    /// </summary>
    [Stored] private CombatHudSkillSwap? _SwapWidget = null;

    /// <summary>
    /// _hold is set only once HoldToCast has run its full time. _pointerDown is also cleared by a
    /// drag or a queue change, which keeps the later release from counting as a tap.
    /// </summary>
    private bool _dragging, _hold, _pointerIn, _pointerDown;

    /// <summary>
    /// The members with a body are optional. A listener that leaves out IsSlotSelected never keeps
    /// a drag going: OnBeginDrag reports the start, finds the slot unselected and stops there.
    /// </summary>
    public interface ICombatHudAbilitySlotListener
    {
        /// <param name="e">Null for a key press.</param>
        void OnSlotClicked(CombatHudSkillSlot slot, PointerEvent? e);

        void OnSlotBeginHold(CombatHudSkillSlot slot, PointerEvent? e);

        void OnSlotEndHold(CombatHudSkillSlot slot, PointerEvent? e) { }

        void OnSlotBeginDrag(CombatHudSkillSlot slot, PointerEvent e);

        void OnSlotDrag(CombatHudSkillSlot slot, PointerEvent e) { }

        void OnSlotEndDrag(CombatHudSkillSlot slot, PointerEvent e) { }

        void OnSlotDeselected(CombatHudSkillSlot slot) { }

        bool IsSlotSelected(CombatHudSkillSlot slot) => false;

        void OnSlotSwapEntered(CombatHudSkillSlot slot) { }

        void OnSlotSwapSelected(CombatHudSkillSlot slot) { }

        bool ActiveSwap() => false;

        void SetActiveSwap(CombatHudSkillSwap swap) { }

        void FinishSwap() { }
    }

    private static bool IsReplay => CurrentBattle.Manager?.IsReplay == true;
    private bool TakesInput => !IsReplay && _active && !Expired;
    /// <summary>
    /// A slot without a controller can't open a swap, because null == false is false.
    /// </summary>
    private bool MayOpenSwap => _SwapWidget != null && _skillController?.PreventSwitchAllySkills == false;

    /// <summary>
    /// The marker's distance must stay below the limit. Without a marker only mana and lock count;
    /// with a marker but no HUD manager the comparison with null is false, so nothing can be
    /// deployed.
    /// </summary>
    public bool IsValidToDeploy() =>
        HasManaToDeploy() && !_evoLocked && (_DragRadius == null || GetDragDistance() < CombatHudManager.Instance?.SkillDragCancel);

    /// <summary>In the UI's world units.</summary>
    public float GetDragDistance() => _DragRadius == null ? 0 : Vector3.Distance(_DragRadius.WorldPosition, Transform.WorldPosition);

    public void ResetDragState() => _DragRadius?.LocalPosition = Vector3.Zero;

    public void DeselectSlot()
    {
        ResetDragState();
        _DragRadius?.Object.Active = false;
    }

    public void EnableInputFunctionality(bool enable) => Get<Graphic>()?.HitTarget = enable;

    public void OnQueueSkill() => ShowQueued(true);

    public void OnDequeueSkill() => ShowQueued(false);

    public void SwapToSlotImmediate(CombatHudSkillSlot swapFrom) => _SwapWidget?.SwapImmediate(swapFrom, this);

    public void CloseSwap()
    {
        // The pending timer goes first, or it could open the swap again after this call.
        StopSteps(nameof(HoldToSwap));
        if (_SwapWidget is { Swapping: true })
            _SwapWidget.EndSwap();
        PlayIdle();
    }

    /// <summary>What a click or the slot's key does.</summary>
    [Handler]
    public void Tap()
    {
        // The event is null even when OnPointerUp calls this, so a listener can't read a pointer
        // position from a click.
        if (TakesInput && Interactable())
            _slotListener?.OnSlotClicked(this, null);
    }

    public void OnBeginHold(PointerEvent e)
    {
        if (Interactable() && !_dragging && !Expired && !SupportSkill)
            _slotListener?.OnSlotBeginHold(this, e);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!TakesInput)
            return;
        // Set even if the skill can't be used now, since the swap timer needs it as well.
        _pointerDown = true;
        if (Interactable())
        {
            (_dragging, _pointerIn) = (false, true);
            PlayStateAnim(StateAnim.Down);
            if (_SwapWidget == null)
                Run(HoldToCast(e));
        }

        if (!MayOpenSwap)
            return;
        // From here on, leaving the slot opens the swap at once, without waiting for the hold
        // time.
        _SwapWidget!.ToggleDrag(true);
        // An older timer would take the new press for its own and open the swap too early.
        StopSteps(nameof(HoldToSwap));
        Run(HoldToSwap(_SwapWidget), nameof(HoldToSwap));
    }

    public void OnPointerUp(PointerEvent e)
    {
        // A press that was taken back meanwhile, such as a cancelled aim, must not end as a tap.
        bool wasHeld = _hold, wasPressed = _pointerDown;
        // Cleared before any early return, so that a running timer stops in each case.
        _pointerDown = _hold = false;
        _SwapWidget?.ToggleDrag(false);
        if (_SwapWidget is { Swapping: true })
        {
            CloseSwap();
            // Sent after the swap has closed. This slot is the one that got the release; the
            // chosen one is the widget's ActiveSlot.
            _slotListener?.OnSlotSwapSelected(this);
            return;
        }

        // OnEndDrag finishes a drag, so neither the clip nor a tap is due here.
        if (_dragging)
            return;
        PlayStateAnim(StateAnim.Idle);
        if (wasHeld)
            _slotListener?.OnSlotEndHold(this, e);
        else if (wasPressed && _pointerIn)
            Tap();
    }

    public void OnPointerEnter(PointerEvent e)
    {
        _pointerIn = true;
        if (_SwapWidget is not { Swapping: true })
            return;
        _SwapWidget.SetSwapTo(this);
        _slotListener?.OnSlotSwapEntered(this);
    }

    public void OnPointerExit(PointerEvent e)
    {
        // With a swap open, leaving withdraws this slot as the choice. With the slot pressed and
        // no swap active, it opens one.
        _pointerIn = false;
        if (_SwapWidget is { Swapping: true })
            _SwapWidget.RemoveSwapTo(this);
        else if (_SwapWidget is { Dragging: true } && _slotListener?.ActiveSwap() == false)
            _SwapWidget.StartSwap();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // Dragging out of a slot that can be swapped chooses another skill; it doesn't aim.
        if (!TakesInput || CurrentBattle.Sim?.IsSoftPaused == true || !Interactable() || _dragging || SupportSkill || MayOpenSwap)
            return;

        // A listener that doesn't select the slot has cast the skill at once, so the release is no tap.
        _pointerDown = false;
        // Has to come before Selected is read, because the listener's answer to this call decides
        // whether the drag goes on.
        _slotListener?.OnSlotBeginDrag(this, e);
        _dragging = Selected;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_dragging || !HasManaToDeploy())
            return;
        // The listener may drop the selection in mid-drag. The drag then ends without
        // OnSlotEndDrag, so nothing is cast.
        if (!Selected)
        {
            StopDragging();
            return;
        }

        if (_DragRadius != null && WindowsManager.ScreenPointToWorldPointInRectangle(Rect, e.Position, out var pointer))
        {
            _DragRadius.Object.Active = true;
            _DragRadius.WorldPosition = pointer;
        }

        _slotListener?.OnSlotDrag(this, e);
        // Chosen after the marker has moved, since IsValidToDeploy measures the marker's distance.
        PlayStateAnim(IsValidToDeploy() ? StateAnim.Highlight : StateAnim.Cancel);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!_dragging)
            return;
        // The listener comes first: StopDragging puts the marker back, and GetDragDistance would
        // no longer give the distance at release.
        _slotListener?.OnSlotEndDrag(this, e);
        StopDragging();
    }

    protected override void OnDisable() => _dragging = _hold = _pointerIn = _pointerDown = false;

    private void StopDragging()
    {
        _dragging = false;
        DeselectSlot();
        PlayStateAnim(StateAnim.Idle);
    }

    private void ShowQueued(bool queued)
    {
        // Asked before StopDragging clears the flag, so that the listener hears of a drag that is
        // cut short.
        if (_dragging)
            _slotListener?.OnSlotDeselected(this);
        _pointerDown = false;
        StopDragging();
        ToggleQueued(queued);
    }

    private IEnumerator<Wait> HoldToCast(PointerEvent e)
    {
        // Waits whole frames until held exceeds the limit. At 0.1 s a frame it passes 0, 0.1 and
        // 0.2 and ends at 0.3, after three frames.
        for (float held = 0; held <= HoldSeconds; held += Clock.Delta)
        {
            yield return Wait.Frame;
            if (!_pointerIn || !_pointerDown)
                yield break;
        }

        // Set even if OnBeginHold then refuses, so a long press on a support skill ends with
        // OnSlotEndHold and not as a tap.
        _hold = true;
        OnBeginHold(e);
    }

    private IEnumerator<Wait> HoldToSwap(CombatHudSkillSwap swap)
    {
        for (float held = 0; held <= swap.SwapHoldDuration; held += Clock.Delta)
        {
            yield return Wait.Frame;
            if (!_pointerIn || !_pointerDown || _slotListener?.ActiveSwap() == true)
                yield break;
        }

        swap.StartSwap();
    }
}
