using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Runs the leader's combo while it is held, and first leads him to a foe who is near but out of reach; who steers elsewhere meanwhile
/// walks there. After the release the current step plays on for two thirds of its blend, and a tap within that time keeps the combo going.
/// </summary>
public sealed class CombatHudAttackButton : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>A short press counts as held for this long, or until the combo shows.</summary>
    private const float MinHoldSeconds = 0.33f;
    private const float BlendPartCutOff = 0.33f;
    private const float DefaultRetrySeconds = 1;
    private const float TickSeconds = 1 / 30f;

    private Phase phase;
    private bool _holdingAttackButton;
    private int attackerId;
    private double _basicAttackStartTime;
    private bool _queuedCombo;

    /// <summary>How far the step had played when last seen; a smaller time means that the next step has begun.</summary>
    private float _queuedComboTime;
    private float _cancelRetryTime;
    private bool _pointerIn, _pointerDown, keyDown;

    /// <summary>The combo began with a foe in reach.</summary>
    private bool hadFoe;

    /// <summary>
    /// A held button waits for a foe instead of striking the air: after the first swing, or at once where the leader finds the way himself.
    /// </summary>
    private bool waitsForFoe;

    /// <summary>A press that came while the leader could not start a combo, which still counts once.</summary>
    private double pressedAt = double.MinValue;

    private bool isPaused;

    private enum Phase
    {
        AtRest,
        Attacking,

        /// <summary>The last step plays out.</summary>
        Ending,
    }

    private bool IsPressed => (_pointerIn && _pointerDown) || keyDown;

    private bool IsJustPressed => Clock.Now - pressedAt < MinHoldSeconds;

    private static CombatActor? Leader => CombatActorManager.Instance?.GetLeaderActor() is { Agent: not null, AnimControl.Animator: not null } leader ? leader : null;

    /// <summary>Also while he flinches: among several foes, he would hardly ever get to strike.</summary>
    public static bool CanPlayAttackCombo(StateInfo state) => state.Is("an_chr_idle_default") || state.Is("an_chr_move") || state.Is("an_chr_hit");

    public static bool PlayingAttackCombo(StateInfo state) => GetComboStep(state) >= 0;

    public void OnPointerDown(PointerEvent e)
    {
        _pointerIn = _pointerDown = true;
        OnDown();
    }

    public void OnPointerUp(PointerEvent e) => _pointerDown = false;

    public void OnPointerEnter(PointerEvent e) => _pointerIn = true;

    public void OnPointerExit(PointerEvent e) => _pointerIn = false;

    [Handler]
    public void OnKeyDown()
    {
        keyDown = true;
        OnDown();
    }

    [Handler]
    public void OnKeyUp() => keyDown = false;

    public void OnDown()
    {
        waitsForFoe = CombatGameManager.Instance is { IsAutoMove: true };
        if (CombatHudManager.Instance?.HudVisible != true || Leader is not { } leader)
            return;
        var state = GetState(leader);
        if (phase == Phase.Attacking && PlayingAttackCombo(state) && GetElapsed(state) <= GetCancelTime(leader, state))
            (_queuedCombo, _queuedComboTime) = (true, GetElapsed(state));
        else
            pressedAt = Clock.Now;
    }

    public void OnUp() => _holdingAttackButton = false;

    public void OnHidden()
    {
        FTEEndComponent();
        if (phase == Phase.Attacking && Leader is { } leader)
            CancelBasicAttackTiming(leader, DefaultRetrySeconds);
    }

    /// <summary>Sent by the tutorial when a step ends while the button is pressed.</summary>
    [Handler]
    public void FTEEndComponent() => _pointerIn = _pointerDown = keyDown = _holdingAttackButton = false;

    public void StartBasicAttack(SimAgent leader)
    {
        attackerId = leader.AgentID;
        CurrentBattle.Send(new SimCommand_UseBasicAttack(CurrentBattle.Tick, attackerId));
        phase = Phase.Attacking;
        _basicAttackStartTime = Clock.Now;
        pressedAt = double.MinValue;
        _queuedCombo = false;
    }

    /// <param name="retrySeconds">After this time the cancel is forced; 0 or less never forces it.</param>
    public void CancelBasicAttackTiming(CombatActor leader, float retrySeconds)
    {
        CurrentBattle.Send(new SimCommand_CancelBasicAttack(CurrentBattle.Tick, leader.Agent!.AgentID));
        _queuedCombo = false;
        (phase, _cancelRetryTime) = (Phase.Ending, retrySeconds);
    }

    public void UpdateBasicAttackTimes(CombatActor leader, StateInfo state)
    {
        bool moves = IsPressed && phase != Phase.Attacking && (leader.Approach.RunToFoe() || (!IsJustPressed && leader.Approach.IsLedElsewhere()));
        switch (phase)
        {
            case Phase.AtRest when _holdingAttackButton && !moves && CanStart(leader):
                hadFoe = leader.Approach.HasFoeInReach();
                StartBasicAttack(leader.Agent!);
                break;
            case Phase.Attacking when !_holdingAttackButton:
                UpdateReleased(leader, state);
                break;
            case Phase.Attacking when PlayingAttackCombo(state) && leader.Approach.HasLostFoe():
                Cancel(leader, state);
                if (hadFoe)
                    leader.Approach.LeaveSwing();
                waitsForFoe = true;
                break;
            case Phase.Attacking when PlayingAttackCombo(state) && leader.Approach.IsLedElsewhere():
                Cancel(leader, state);
                break;
            case Phase.Ending:
                UpdateCancel(leader, state);
                break;
        }
    }

    protected override void OnCreate() => this.Listen(GameEventsConstants.ON_COMBAT_NEW_LEADER, OnNewLeader);

    protected override void OnFrame()
    {
        // A key that is held through a pause is pressed again in the first frame after it, maybe behind this component.
        bool wasPaused = isPaused;
        isPaused = CurrentBattle.Manager is { PauseReasons: not PauseReason.None };
        if (Leader is not { } leader || isPaused || wasPaused)
            return;
        var state = GetState(leader);
        if (phase == Phase.Attacking && IsInterrupted(leader))
            (phase, _holdingAttackButton) = (Phase.AtRest, false);
        bool resamples = _holdingAttackButton
            ? phase != Phase.Attacking || PlayingAttackCombo(state) || Clock.Now - _basicAttackStartTime > MinHoldSeconds
            : CanPlayAttackCombo(state);
        if (resamples)
            _holdingAttackButton = IsPressed || IsJustPressed;
        UpdateBasicAttackTimes(leader, state);
    }

    protected override void OnDisable() => OnHidden();

    protected override void OnPause(bool paused)
    {
        _holdingAttackButton = false;
        if (Leader is { } leader)
            CancelBasicAttackTiming(leader, DefaultRetrySeconds);
    }

    private static StateInfo GetState(CombatActor leader) => leader.AnimControl!.Animator!.Current;

    private static float GetElapsed(StateInfo state) => state.Time * state.Length;

    private static int GetComboStep(StateInfo state)
    {
        for (int step = 0; step < CombatActorAnimator.ComboStates.Length; step++)
            if (state.Is(CombatActorAnimator.ComboStates[step]))
                return step;
        return -1;
    }

    /// <summary>
    /// The seconds into the step from which a released button cancels the combo. The order must arrive before the simulation begins the
    /// next step, which would strike without being seen: on a slow machine, the frame after this one may be too late.
    /// </summary>
    private static float GetCancelTime(CombatActor leader, StateInfo state)
    {
        float blend = (leader.SkillController?.BasicAttackSkillData?.GetBlendAnimDuration(Math.Max(0, GetComboStep(state))) ?? 0) / 1000f;
        return Math.Min(blend - blend * BlendPartCutOff, blend - (2 * Clock.Delta + TickSeconds) * leader.AttackSpeed);
    }

    /// <summary>A button that is still held starts the new leader's attack.</summary>
    private void OnNewLeader()
    {
        // The simulation ends the old one's, unless the order for it came just as he handed over.
        if (phase == Phase.Attacking)
            CurrentBattle.Send(new SimCommand_CancelBasicAttack(CurrentBattle.Tick, attackerId));
        (phase, _holdingAttackButton) = (Phase.AtRest, false);
    }

    /// <summary>Not while a cancelled combo is playing out: the simulation would go on with its blows, but the figure with no swing.</summary>
    private bool CanStart(CombatActor leader) => leader.MercReg is not { UsingAttackSkill: true } && (!waitsForFoe || leader.Approach.HasFoeInReach());

    /// <summary>Whether a skill, a dodge or a stun has ended the attack. A button that is still held starts the next one afterwards.</summary>
    private bool IsInterrupted(CombatActor leader) =>
        Clock.Now - _basicAttackStartTime > MinHoldSeconds && !leader.MercReg!.SkillLoadout.HasPendingBasicAttack();

    private void UpdateCancel(CombatActor leader, StateInfo state)
    {
        // In "Auto move", the leader may begin his next combo by himself while this one blends out. That isn't the button's to end.
        bool hasEnded = leader.MercReg is { UsingAttackSkill: true } registers
            ? !registers.SkillLoadout.IsBasicAttackTriggeredByUser
            : CanPlayAttackCombo(state);
        if (hasEnded)
        {
            phase = Phase.AtRest;
        }
        else if (_cancelRetryTime > 0 && (_cancelRetryTime -= Clock.Delta) <= 0)
        {
            if (leader.MercReg!.SkillLoadout.HasPendingBasicAttack())
                CancelBasicAttackTiming(leader, DefaultRetrySeconds);
            leader.FinishBasicAttack();
            phase = Phase.AtRest;
        }
    }

    private void UpdateReleased(CombatActor leader, StateInfo state)
    {
        float elapsed = GetElapsed(state);
        _queuedCombo &= elapsed >= _queuedComboTime && PlayingAttackCombo(state);
        _queuedComboTime = elapsed;
        if (!_queuedCombo && elapsed > GetCancelTime(leader, state))
            Cancel(leader, state);
    }

    // The step plays out. A button that is still held then counts as pressed again.
    private void Cancel(CombatActor leader, StateInfo state)
    {
        CancelBasicAttackTiming(leader, state.Length - GetElapsed(state));
        // The simulation would say so a tick later, and not at all once the battle is won.
        leader.FinishBasicAttack();
        leader.AnimControl!.SkipLoop();
        _holdingAttackButton = false;
    }
}
