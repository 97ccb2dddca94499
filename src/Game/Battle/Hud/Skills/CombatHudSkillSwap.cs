/*
 * Carries an ally's skill swap from opening to command. StartSwap opens it, SetReady allows a
 * choice, SetSwapTo and RemoveSwapTo follow the pointer, and EndSwap commits the choice and
 * closes. _swapFrom is the current slot and _swapTo the candidate; while they are equal, closing
 * changes nothing. Slots trade places by exchanging parents, so arrows belong to places and not to
 * slots.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose which skill an ally uses next. The slots drive it from their pointer input.</summary>
public sealed class CombatHudSkillSwap : UIComponentBase
{
    private const string SKILL_SWAP_INTRO = "HUDAllySwapIntro";
    private const string SKILL_SWAP_OUTRO = "HUDAllySwapOutro";
    private const string SKILL_SWAP_IDLE = "HUDAllySwapIdle";
    private const string SKILL_SWAP_DISABLED = "HUDAllySwapDisabled";

    public float SwapHoldDuration = 0.5f;
    public List<CombatHudSkillSlot> SkillSlots = [];

    /// <summary>The places that the slots sit in.</summary>
    public List<SceneObject> SlotContainers = [];

    /// <summary>One for each place.</summary>
    public List<SceneObject> SlotArrows = [];

    private CombatHudSkillSlot.ICombatHudAbilitySlotListener? _slotListener;
    /// <summary>
    /// Null until the first swap opens or a slot is set from outside; afterwards it carries over
    /// from swap to swap.
    /// </summary>
    private CombatHudSkillSlot? _swapFrom;
    private CombatHudSkillSlot? _swapTo;
    private int _agentId;

    public bool Swapping { get; private set; }

    /// <summary>The intro has shown the choices, so one can be made.</summary>
    public bool Ready { get; private set; }

    /// <summary>One of the slots is pressed.</summary>
    public bool Dragging { get; private set; }
    public CombatHudSkillSlot? ActiveSlot { get; private set; }

    public void Init(int agentId, CombatHudSkillSlot.ICombatHudAbilitySlotListener listener) => (_agentId, _slotListener) = (agentId, listener);

    public void StartSwap()
    {
        // Both the hold timer and leaving the slot can open the swap, so the second call has to do
        // nothing.
        if (Swapping)
            return;
        Swapping = true;
        _slotListener?.SetActiveSwap(this);
        Play(SKILL_SWAP_INTRO);
        HideArrows();
        // Only the first opening falls back to the first slot. An empty list leaves both null, and
        // EndSwap then just closes.
        if (_swapFrom == null)
            _swapFrom = _swapTo = SkillSlots.FirstOrDefault();
    }

    public void EndSwap()
    {
        // A release away from the slots leaves no candidate, which counts as keeping the current
        // skill.
        _swapTo ??= _swapFrom;
        if (Ready && _swapFrom != null && _swapTo != null && _swapTo != _swapFrom)
        {
            // Going from a slot with index 0 to one with index 1 exchanges their places and sends
            // 1. Both fields then name the new slot, so the next swap starts from it.
            SwapImmediate(_swapFrom, _swapTo);
            SendSelectSkillCommand(_swapTo.SkillIndex);
        }

        HideArrows();
        Play(SKILL_SWAP_OUTRO);
        Swapping = Ready = false;
        ActiveSlot = _swapTo;
        _slotListener?.FinishSwap();
    }

    public void SetSwapTo(CombatHudSkillSlot slot)
    {
        if (!Ready)
            return;
        _swapTo = slot;
        HideArrows();
        ShowArrow(slot.Object.Parent!);
    }

    public void RemoveSwapTo(CombatHudSkillSlot slot)
    {
        // Another slot that has become the candidate meanwhile is kept.
        if (_swapTo == slot)
            _swapTo = null;
        HideArrows();
    }

    public void SetSwapFrom(CombatHudSkillSlot slot) => _swapFrom = slot;

    /// <summary>Exchanges the two slots' places without telling the simulation.</summary>
    public void SwapImmediate(CombatHudSkillSlot from, CombatHudSkillSlot to)
    {
        // Both parents are read before either slot moves; otherwise the second would get the place
        // that was just changed.
        var (fromPlace, toPlace) = (from.Object.Parent, to.Object.Parent);
        from.Object.SetParent(toPlace);
        to.Object.SetParent(fromPlace);
        ActiveSlot = _swapFrom = _swapTo = to;
    }

    /// <summary>
    /// Addressed to the tick after the current one.
    /// </summary>
    public void SendSelectSkillCommand(int skillIndex) => CurrentBattle.Send(new SimCommand_AllySelectSkill(CurrentBattle.Tick + 1, _agentId, skillIndex));

    [Handler]
    public void SetReady() => Ready = true;

    public void ToggleDrag(bool dragging) => Dragging = dragging;

    public void PlayIdle() => Play(SKILL_SWAP_IDLE);

    public void PlayDisable()
    {
        Play(SKILL_SWAP_DISABLED);
        HideSkillSlots();
    }

    [Handler]
    public void ShowSkillSlots() => SkillSlots.ForEach(slot => slot.Object.Active = true);

    /// <summary>Hides all but the chosen slot.</summary>
    [Handler]
    public void HideSkillSlots()
    {
        foreach (var slot in SkillSlots)
        {
            // Without a candidate the first slot stays visible. An empty list never gets to the
            // index, as the loop doesn't run.
            slot.Object.Active = slot == (_swapTo ?? SkillSlots[0]);
            slot.DeselectSlot();
        }
    }

    public void ShowArrow(SceneObject place)
    {
        // An unknown place has index -1, for which ElementAtOrDefault gives null, so no arrow
        // appears.
        if (Ready)
            SlotArrows.ElementAtOrDefault(SlotContainers.IndexOf(place))?.Active = true;
    }

    public void HideArrows() => SlotArrows.ForEach(arrow => arrow.Active = false);

    protected override void OnStart() => PlayDisable();

    private void Play(string clip) => Get<ClipPlayer>()?.Play(clip);
}
