/*
 * Keeps a widget for each hero of the party and passes simulation events on to the slots inside.
 * InitSkillContainer takes a widget from the pool or loads one, and registers its slots in
 * _skillSlots; PutAway undoes both and returns the widget to the pool. Event handlers find their
 * slots by agent and skill index. Mana for casts that were sent but not yet carried out is held in
 * agentQueuedMana, which the input half of the class fills and the handlers here release.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Sarvik.UI;

/// <summary>The skill bar: a widget for each party member, of which the leader's is shown.</summary>
public sealed partial class CombatHudSkillController : UIComponentBase
{
    private const string WidgetPath = Const.BATTLE_DIR + "LeaderSkillHud";
    private const float BossBannerSeconds = 2;

    /// <summary>The banner of the skill that is held or dragged.</summary>
    public CombatHudSkillTimer? SkillTimer;
    public CombatHudSkillTimer? BossSkillTimer;
    public CombatHudAttackButton? AttackButton;

    [Stored] private SceneObject _CharacterContainer = null!;
    [Stored] private SceneObject? _AllySkillContainer = null;
    [Stored] private CombatHudCharacterWidget? _supportSkillWidget = null;

    private readonly List<CombatHudCharacterWidget> _leaderSkillWidgets = [];
    private readonly Stack<CombatHudCharacterWidget> _leaderSkillWidgetsPool = [];
    /// <summary>
    /// Holds only slots that carry a skill, including those in hidden widgets, so their cooldowns
    /// go on while another hero leads.
    /// </summary>
    private readonly List<CombatHudSkillSlot> _skillSlots = [];
    /// <summary>
    /// Reserved when a cast is sent; released when it is carried out or cancelled, when the agent
    /// dies, or when its widget is put away.
    /// </summary>
    private readonly ManaReservations agentQueuedMana = new();

    // Remembered for the widgets of heroes who spawn later.
    private bool skillsShown = true, manaShown = true, dodgeShown = true;

    public void OnActorSpawned(CombatActor actor)
    {
        if (actor is { MercReg.AIType: AITypes.LEADER or AITypes.ALLY or AITypes.ALLY_SUPPORT, SkillController: not null })
            InitSkillContainer(actor);
    }

    /// <summary>
    /// Needs an actor with both MercReg and SkillController, which OnActorSpawned checks.
    /// </summary>
    public void InitSkillContainer(CombatActor actor)
    {
        var registers = actor.MercReg!;
        var skills = actor.SkillController!.SkillDatas;
        // An agent that spawns again gives up its old widget first, so there is one for each
        // AgentID. That widget goes to the pool and may be the very one taken out below.
        if (_leaderSkillWidgets.Find(other => other.AgentID == registers.AgentID) is { } outdated)
            PutAway(outdated);
        if ((_leaderSkillWidgetsPool.TryPop(out var pooled) ? pooled : UIPrefabsManager.Load<CombatHudCharacterWidget>(WidgetPath)) is not { } widget)
            return;

        widget.Object.SetParent(_CharacterContainer);
        widget.Object.Active = registers.AIType == AITypes.LEADER;
        widget.SetDeadState(false);
        widget.Init(actor, actor.MercenaryData, registers.StatsData.Level, registers.Rarity, skills);
        _leaderSkillWidgets.Add(widget);
        // A pooled or new widget doesn't know the current settings, so they are applied again to
        // all.
        ApplyVisibility();

        var evolution = Gamedata.Evolution.FindByPK($"evo_{registers.StatsData.Evolution}");
        foreach (var (index, slot) in widget.SkillSlots.Index())
        {
            // A widget may have more slots than the hero has skills: with 3 slots and 2 skills,
            // the third is hidden and not registered, so it gets no ticks.
            slot.Object.Active = index < skills.Count;
            if (index >= skills.Count)
                continue;
            slot.Init(actor, skills[index], evolution, index, this, supportSkill: false, this);
            _skillSlots.Add(slot);
        }
    }

    public void OnPlayerReady()
    {
        foreach (var widget in _leaderSkillWidgets)
            widget.Object.Active = widget.Actor?.IsLeader == true;
    }

    /// <summary>Does nothing: the support hero's widget appears when the hero takes the lead.</summary>
    public void OnSupportMercReady()
    {
    }

    public void OnSupportMercExit() => _supportSkillWidget.SafeSetActive(false);

    public void OnAllAlliesDead()
    {
        // A support hero who was not called yet has not fallen, and doesn't spawn again.
        foreach (var widget in _leaderSkillWidgets.FindAll(widget => widget.Actor?.MercReg is not { AIType: AITypes.ALLY_SUPPORT, Health: > 0 }))
            PutAway(widget);
    }

    /// <summary>
    /// An event without an agent matches no widget, so all are hidden.
    /// </summary>
    public void OnLeaderPromote(SimEvent e)
    {
        foreach (var widget in _leaderSkillWidgets)
            widget.Object.Active = widget.AgentID == e.Agent?.AgentID;
        foreach (var slot in _skillSlots)
        {
            if (slot.AgentID == e.Agent?.AgentID && slot.CheckRegisterState())
                slot.ClearInlineText();
            // Runs for every slot, so an aim begun under the old leader is called off.
            DeselectSlot(slot);
        }
    }

    public void OnAgentDied(SimAgent agent)
    {
        if (IsEnemyBoss(agent))
            BossSkillTimer.SafeSetActive(false);

        // Has to be read before the drag ends, as OnSlotEndDrag clears the selection.
        bool wasSelected = false;
        foreach (var slot in _skillSlots.FindAll(slot => slot.AgentID == agent.AgentID))
        {
            wasSelected |= IsSlotSelected(slot);
            // Ends the drag as if the player had let go, while the slot is not yet deactivated.
            if (slot == draggedSlot && _slotDragEventData != null)
                OnSlotEndDrag(slot, _slotDragEventData);
            slot.OnDeactivate();
        }

        // Comes after the drag has ended, since that may have sent a cast and reserved mana for
        // it.
        agentQueuedMana.ReleaseAll(agent.AgentID);
        // A wait of zero unlocks the other slots and refreshes their display.
        if (wasSelected)
            _skillSlots.ForEach(slot => slot.OnResponse(0));
    }

    public void OnQueueSkill(SimEvent e) => FindSlot(e)?.OnQueueSkill();

    public void OnDequeueSkill(SimEvent e) => FindSlot(e)?.OnDequeueSkill();

    /// <summary>
    /// Handles both sides. An opponent's skill can only raise the boss banner; for the rest, the
    /// reservation is released, the used slot starts its recharge and the agent's other slots wait
    /// for disabledTime.
    /// </summary>
    public void OnUseSkill(SimEvent e, bool playAudio)
    {
        if (e is not { Agent: { } agent, Arg: SimEvent.SkillInfo info })
            return;

        if (agent.Registers.Team == SimAgentController.OPPONENT_TEAM)
        {
            // Only an enemy boss gets a banner, and only when skillCount is 0.
            if (info.skillCount == 0 && IsEnemyBoss(agent) && Gamedata.Skills.FindByPK(info.skillID) is { } skill)
                BossSkillTimer?.StartTimer(skill, null, 0, BossBannerSeconds);
            return;
        }

        if (playAudio)
            UISounds.Play("battle_usespecial", usePool: true);
        // The simulation has now dealt with the cost, so holding the reservation any longer would
        // count it twice.
        agentQueuedMana.Release(agent.AgentID, info.skillID);
        UpdateMana(agent.AgentID);
        foreach (var slot in _skillSlots)
        {
            if (slot.AgentID != agent.AgentID)
                continue;
            if (slot.SkillIndex == info.skillIndex)
                slot.OnSkillUsed(info.rechargeTime, info.disabledTime);
            else
                slot.OnResponse(info.disabledTime);
            // A drag on another skill of the same agent is called off too. Slots of other agents
            // were skipped above.
            if (slot.SkillIndex == info.skillIndex || slot == draggedSlot)
                DeselectSlot(slot);
        }
    }

    public void OnSimTick()
    {
        agentQueuedMana.ReleaseVanished(CurrentBattle.Tick);
        foreach (var slot in _skillSlots)
            slot.OnSimTick();
    }

    public void UpdateMana(int agentId)
    {
        foreach (var widget in _leaderSkillWidgets)
            if (widget.AgentID == agentId)
                widget.UpdateMana();
    }

    public void PlayActiveOnAllSkills(CombatActor actor)
    {
        foreach (var slot in _skillSlots)
            if (slot.Actor == actor)
                slot.PlayIdle();
    }

    /// <summary>
    /// Empties the pool only; widgets in use are not in it.
    /// </summary>
    public void CleanUp()
    {
        while (_leaderSkillWidgetsPool.TryPop(out var widget))
            widget.Object.Destroy();
    }

    public void ShowPlayerSkills(bool shown) => SetShown(ref skillsShown, shown);

    public void ShowPlayerManaBars(bool shown) => SetShown(ref manaShown, shown);

    public void ShowPlayerDodgeButtons(bool shown) => SetShown(ref dodgeShown, shown);

    public void ShowAllySkills(bool shown) => _AllySkillContainer.SafeSetActive(shown);

    public void PlayPlayerSkillsAnim(string clip) => _skillSlots.ForEach(slot => slot.PlayFTEAnim(clip));

    public void PlayAllySkillsAnim(string clip) => _AllySkillContainer?.Get<ClipPlayer>()?.Play(clip);

    protected override void OnCreate()
    {
        SkillTimer?.Init();
        BossSkillTimer?.Init();
    }

    private static bool IsEnemyBoss(SimAgent agent) =>
        agent.Registers is SimMercAgentRegisters { Team: SimAgentController.OPPONENT_TEAM } registers && registers.IsBossLike();

    /// <summary>
    /// Gives null for an event whose argument is not a SkillConfig, and the callers then do
    /// nothing.
    /// </summary>
    private CombatHudSkillSlot? FindSlot(SimEvent e) => e.Arg is SimSkillController.SkillConfig cast
        ? _skillSlots.Find(slot => slot.AgentID == e.Agent?.AgentID && slot.SkillIndex == cast.SkillIndex)
        : null;

    /// <summary>
    /// Stores the choice through the reference before applying it, so that widgets added later get
    /// it too.
    /// </summary>
    private void SetShown(ref bool part, bool shown)
    {
        part = shown;
        ApplyVisibility();
    }

    private void ApplyVisibility()
    {
        foreach (var widget in _leaderSkillWidgets)
        {
            widget.ToggleSkillsVisibility(skillsShown);
            widget.ToggleManaBarVisibility(manaShown);
            widget.ShowDodgeButton(dodgeShown);
        }
    }

    /// <summary>
    /// Changes _leaderSkillWidgets and _skillSlots, so callers must not be looping over either.
    /// </summary>
    private void PutAway(CombatHudCharacterWidget widget)
    {
        agentQueuedMana.ReleaseAll(widget.AgentID);
        // Remove is false for slots without a skill, which were never registered, so only
        // registered ones are deselected.
        foreach (var slot in widget.SkillSlots)
            if (_skillSlots.Remove(slot))
                DeselectSlot(slot);
        widget.Object.Active = false;
        _leaderSkillWidgets.Remove(widget);
        _leaderSkillWidgetsPool.Push(widget);
    }
}
