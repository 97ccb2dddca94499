/*
 * Turns pointer events on skill slots into simulation commands. A tap goes through OnSlotClicked,
 * which queues the skill with an automatic target or cancels it if it is queued already. A drag
 * runs from OnSlotBeginDrag through OnSlotDrag, which updates _dragSkillPos, to OnSlotEndDrag,
 * which casts there. Both paths share selectedSlot, the banner and the mana reservations, and both
 * end in UseSkill, which notes the frame so that no second cast follows in it.
 */
using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

// A tap casts with the simulation's auto-aim, a hold shows the skill's banner, and a drag aims by hand.
public sealed partial class CombatHudSkillController : CombatHudSkillSlot.ICombatHudAbilitySlotListener
{
    /// <summary>
    /// Lower bound for the length of a drag when it is scaled to the skill's range.
    /// </summary>
    private const float MinDragLength = 0.01f;

    private CombatHudSkillSlot? selectedSlot;
    private CombatHudSkillSlot? draggedSlot;
    private CombatHudSkillSwap? _activeSwap;
    /// <summary>
    /// Kept so that OnAgentDied can end a drag without a pointer event of its own.
    /// </summary>
    private PointerEvent? _slotDragEventData;

    /// <summary>The aim of the current drag, in world units from the caster.</summary>
    private Vector3 _dragSkillPos;
    /// <summary>
    /// Starts at -1, which matches no frame, so SkillStart is false until the first cast.
    /// </summary>
    private long lastCastFrame = -1;
    /// <summary>
    /// Set while a hold or drag shows the banner, so that a hold that turns into a drag doesn't
    /// start it again.
    /// </summary>
    private bool _skillTimerActive;
    private bool preventSkillTap;
    private bool isInteractive;

    /// <summary>A skill was sent in this frame, so no other may be.</summary>
    public bool SkillStart => lastCastFrame == Clock.Frame;
    public bool IsDragging => draggedSlot != null;
    public bool PreventSwitchAllySkills { get; private set; }

    public void SetInteractivity(bool interactive) => isInteractive = interactive;

    public void SetPreventSkillTap(bool prevent) => preventSkillTap = prevent;

    public void SetPreventSwitchAllySkills(bool prevent) => PreventSwitchAllySkills = prevent;

    public void CancelUseSkills()
    {
        _skillSlots.ForEach(slot => slot.OnDequeueSkill());
        EndDragging();
    }

    /// <summary>Letting go of the skill's button then casts nothing.</summary>
    public void CallOffAim()
    {
        if (selectedSlot != null)
            DeselectSlot(selectedSlot);
    }

    public void OnHidden()
    {
        CallOffAim();
        AttackButton?.OnHidden();
    }

    /// <summary>Taps the leader's skill of that index.</summary>
    [Handler]
    public void OnSpecialAttack(int index) => _skillSlots.Find(slot => slot.SkillIndex == index && slot.Actor?.IsLeader == true)?.Tap();

    [Handler]
    public void OnBasicAttackClicked() => AttackButton?.OnDown();

    [Handler]
    public void OnBasicAttackReleased() => AttackButton?.OnUp();

    public void OnSlotClicked(CombatHudSkillSlot slot, PointerEvent? e)
    {
        // The last test also guarantees that Registers is set when UseSkill reserves the mana.
        if (preventSkillTap || IsDragging || SkillStart || !isInteractive || slot.EvoLocked() || slot.Registers is not { } caster)
            return;
        if (!slot.HasManaToDeploy() || !HasAvailableQueuedMana(slot))
        {
            CombatHudManager.Instance?.SetMissionInfoCallout("ID_COMBAT_NOT_ENOUGH_MANA");
            UISounds.Play("ui_refuse");
            return;
        }

        SelectSlot(slot);
        if (caster.SkillLoadout.HasQueuedSkillsById(slot.SkillData.ID))
            CancelSkill(slot);
        else
            UseSkillWithAutoAim(slot, caster.SkillLoadout);
        // No drag can be active here; the call takes down the banner and clears the flag that a
        // hold may have set.
        EndDragging();
    }

    /// <summary>
    /// Leaves draggedSlot alone, so a drag can still begin from the hold.
    /// </summary>
    public void OnSlotBeginHold(CombatHudSkillSlot slot, PointerEvent? e)
    {
        if (IsDragging)
            return;
        SelectSlot(slot);
        ShowBanner(slot);
        _skillTimerActive = true;
    }

    public void OnSlotEndHold(CombatHudSkillSlot slot, PointerEvent? e) => EndDragging();

    public void OnSlotBeginDrag(CombatHudSkillSlot slot, PointerEvent e)
    {
        if (IsDragging)
            return;
        // Must come before draggedSlot is set: selecting another slot deselects the old one, which
        // runs EndDragging and would clear the new drag.
        SelectSlot(slot);
        GameEventsManager.Instance.BroadcastMessage(ON_SKILL_DRAG_START, slot.Actor?.Agent);
        (draggedSlot, _dragSkillPos) = (slot, Vector3.Zero);
        if (!_skillTimerActive)
            ShowBanner(slot);
        _skillTimerActive = true;
        FindProxy(slot)?.BeginPlacement();
    }

    public void OnSlotDrag(CombatHudSkillSlot slot, PointerEvent e)
    {
        // Stored before the checks, so even a drag that can't be aimed leaves its latest event
        // behind.
        _slotDragEventData = e;
        // Without a proxy, or with a pointer that can't be projected onto the slot's rectangle,
        // the last aim stays as it was.
        if (slot.EvoLocked() || FindProxy(slot) is not { } proxy || !WindowsManager.ScreenPointToWorldPointInRectangle(slot.Rect, e.Position, out var pointer))
            return;
        _dragSkillPos = CalculateSkillLocalPosition(pointer - slot.Transform.WorldPosition, proxy.GetPatternRange());
        proxy.UpdatePlacement(_dragSkillPos, showPreview: true, slot.IsValidToDeploy());
    }

    public void OnSlotEndDrag(CombatHudSkillSlot slot, PointerEvent e)
    {
        // A slot that lost its selection during the drag, for instance through CallOffAim or a
        // change of leader, casts nothing.
        if (!IsSlotSelected(slot))
            return;
        // Ends the drag but keeps _dragSkillPos, which ProcessSlotResponse still needs for the
        // target.
        EndDragging();
        GameEventsManager.Instance.BroadcastMessage(ON_SKILL_DRAG_END, slot.Actor?.Agent);
        ProcessSlotResponse(slot);
    }

    public void OnSlotDeselected(CombatHudSkillSlot slot) => DeselectSlot(slot);

    public bool IsSlotSelected(CombatHudSkillSlot slot) => slot == selectedSlot;

    public void OnSlotSwapEntered(CombatHudSkillSlot slot) => ShowBanner(slot);

    public void OnSlotSwapSelected(CombatHudSkillSlot slot) => SkillTimer?.FinishTimer();

    public bool ActiveSwap() => _activeSwap != null;

    public void SetActiveSwap(CombatHudSkillSwap swap) => _activeSwap = swap;

    public void FinishSwap() => _activeSwap = null;

    /// <summary>
    /// Gives null if the slot has no actor or the actor has no proxy for the skill. If there are
    /// several, the first is used.
    /// </summary>
    private static CombatHudSkillProxy? FindProxy(CombatHudSkillSlot slot) => slot.Actor?.SkillProxys.GetValueOrDefault(slot.SkillData.ID)?.FirstOrDefault();

    /// <summary>
    /// Drops the height: world X and Z become the two axes of the simulation's plane, scaled to its
    /// units.
    /// </summary>
    private static FIntVector2 ToSimPlane(Vector3 world) => new(FInt.Create(world.X * SimSystem.CM_PER_M), FInt.Create(world.Z * SimSystem.CM_PER_M));

    /// <summary>Lays a drag on the ground: one to the drag limit aims at the skill's full range.</summary>
    /// <param name="range">In simulation units.</param>
    private static Vector3 CalculateSkillLocalPosition(Vector3 drag, int range)
    {
        // The drag's up axis becomes forward on the ground, then follows the camera and is
        // flattened again, so dragging up aims away from the viewer.
        var direction = new Vector3(drag.X, 0, drag.Y);
        direction = (SarvikCameraManager.RenderCam?.Transform.DirectionToWorld(direction) ?? direction) with { Y = 0 };
        // A missing or non-positive drag limit also gives zero, which aims at the caster's own
        // position and keeps the limit from dividing by zero below.
        if (direction == Vector3.Zero || CombatHudManager.Instance?.SkillDragLimit is not (> 0 and var limit))
            return Vector3.Zero;
        float reach = Math.Max(1, range * EngineSimMathUtils.SIM_TO_WORLD);
        // The length comes from the drag itself, so flattening doesn't shorten it. With a limit of
        // 2 and a reach of 5, a drag of 1 aims 2.5 units away and a drag of 3 is capped at 5.
        return Vector3.Normalize(direction) * (Math.Min(Math.Max(drag.Length(), MinDragLength), limit) / limit * reach);
    }

    /// <summary>
    /// Mana reserved for the caster's other skills counts as spent: with 100 mana, 60 of it
    /// reserved, a skill that costs 50 is refused. Without registers the comparison is false.
    /// </summary>
    private bool HasAvailableQueuedMana(CombatHudSkillSlot slot) =>
        slot.Registers?.Mana - agentQueuedMana.GetReservedBeside(slot.AgentID, slot.SkillData.ID) >= slot.ManaCost;

    private void SelectSlot(CombatHudSkillSlot slot)
    {
        if (selectedSlot != null && selectedSlot != slot)
            DeselectSlot(selectedSlot);
        selectedSlot = slot;
    }

    /// <summary>
    /// Resets the slot itself in every case, but ends the aim and the banner only if it was the
    /// selected one. That lets callers run it over all slots.
    /// </summary>
    private void DeselectSlot(CombatHudSkillSlot slot)
    {
        slot.DeselectSlot();
        if (slot != selectedSlot)
            return;
        selectedSlot = null;
        FindProxy(slot)?.Deactivate();
        EndDragging();
    }

    private void ShowBanner(CombatHudSkillSlot slot) => SkillTimer?.StartTimer(slot.SkillData, slot.EvoData, slot.SkillIndex, limit: 0);

    private void EndDragging()
    {
        draggedSlot = null;
        _skillTimerActive = false;
        SkillTimer?.FinishTimer();
    }

    /// <summary>
    /// Sends the cast with castImmediate off, unlike a drag, and sends nothing if the loadout has
    /// no skill at that index.
    /// </summary>
    private void UseSkillWithAutoAim(CombatHudSkillSlot slot, SimSkillController loadout)
    {
        if (loadout.GetSkillData(slot.SkillIndex) is not { } skill)
            return;
        loadout.FindAutoTargetPos(skill, out var position, out var direction, out _);
        UseSkill(position, direction, slot, castImmediate: false);
        slot.UpdateCooldownDisplay();
        AnnounceCast(slot);
    }

    private void ProcessSlotResponse(CombatHudSkillSlot slot)
    {
        // Whatever the outcome, the slot is deselected afterwards; a failed check only means that
        // no command is sent.
        if (!SkillStart && isInteractive && slot.IsValidToDeploy() && slot.Actor is { } caster)
        {
            var direction = ToSimPlane(_dragSkillPos);
            direction.Normalize();
            UseSkill(ToSimPlane(caster.Transform.WorldPosition + _dragSkillPos), direction, slot, castImmediate: true);
            GameEventsManager.Instance.BroadcastMessage(ON_SKILL_TRIGGER_SUCCESS, caster.Agent);
            AnnounceCast(slot);
            _skillSlots.ForEach(other => other.UpdateCooldownDisplay());
        }

        DeselectSlot(slot);
    }

    /// <summary>Also after a drag: who aims a skill has learnt to cast it.</summary>
    private static void AnnounceCast(CombatHudSkillSlot slot) =>
        GameEventsManager.Instance.BroadcastMessage(slot.Actor?.IsLeader == true ? ON_SKILL_LEADER_TAP : ON_COMBAT_ALLY_SKILL_USED);

    /// <summary>
    /// Needs a slot with registers. The reservation covers the time until the simulation reports
    /// the cast, so that further taps can't count on the same mana.
    /// </summary>
    private void UseSkill(FIntVector2 position, FIntVector2 direction, CombatHudSkillSlot slot, bool castImmediate)
    {
        lastCastFrame = Clock.Frame;
        CurrentBattle.Send(new SimCommand_UseSkill(CurrentBattle.Tick, position, direction, slot.AgentID, slot.SkillIndex, castImmediate));
        agentQueuedMana.Reserve(slot.Registers!, slot.SkillData, CurrentBattle.Tick);
    }

    /// <summary>
    /// Gives the mana back at once, without waiting for the simulation to confirm.
    /// </summary>
    private void CancelSkill(CombatHudSkillSlot slot)
    {
        CurrentBattle.Send(new SimCommand_CancelUseSkill(CurrentBattle.Tick + 1, slot.AgentID, slot.SkillIndex));
        agentQueuedMana.Release(slot.AgentID, slot.SkillData.ID);
    }
}
