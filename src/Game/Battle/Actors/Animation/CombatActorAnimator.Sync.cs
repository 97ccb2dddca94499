using Engine;

namespace Brask.Gameplay.Combat;

// Keeping the animation in step with the simulation, and knowing which states run.
public sealed partial class CombatActorAnimator
{
    private const float ComboStartSeconds = 0.06f;

    private readonly bool[] comboActive = new bool[ComboStates.Length];
    private readonly bool[] skillActive = new bool[SkillSlotStates.Length];
    private bool _canPlayHit;

    /// <summary>The loop command for the current wrap of the combo has been sent.</summary>
    private bool _loopBasicAttack;

    /// <summary>A new attack has asked for the first step, which has not been entered yet.</summary>
    private bool isComboStarting;

    public bool combo1Active => comboActive[0];
    public bool combo2Active => comboActive[1];
    public bool combo3Active => comboActive[2];
    public bool skill1Active => skillActive[0];
    public bool skill2Active => skillActive[1];
    public bool skill3Active => skillActive[2];

    /// <summary>The first step of the combo that is running, counted from 0; null outside the combo.</summary>
    public int? ActiveComboStep => Array.IndexOf(comboActive, true) is >= 0 and int step ? step : null;

    /// <summary>A combo that is cancelled in the frame in which it begins again would otherwise be looped after its end.</summary>
    public void SkipLoop() => _loopBasicAttack = true;

    private void TrackStates()
    {
        Track("an_chr_idle_default", isRunning =>
        {
            Animator?.ResetTrigger(HitTrigger);
            _canPlayHit = isRunning;
        });
        foreach (var (step, state) in ComboStates.Index())
            Track(state, isRunning => comboActive[step] = isRunning);
        RegisterBehaviourForEvents(ComboStates[0], OnFirstComboStep);
        foreach (var (slot, state) in SkillSlotStates.Index())
            Track(state, isRunning => skillActive[slot] = isRunning);
    }

    // A state that restarts is entered again before its first run is left, so entries are counted.
    private void Track(string state, Action<bool> onChange)
    {
        int entries = 0;
        RegisterBehaviourForEvents(state, e =>
        {
            if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.ENTER)
                entries++;
            else if (e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.EXIT)
                entries = Math.Max(0, entries - 1);
            else if (entries == 0)
                entries = 1;    // It was entered before the set-up.
            else
                return;
            onChange(entries > 0);
        });
    }

    // The simulation begins a new attack with its first step at once, even while the last one is still playing out.
    private void StartCombo()
    {
        if (Valid is not { } animator || animator.GetBool(ComboParameter))
            return;
        SetCombo(true);
        isComboStarting = animator.CrossFade(anim_Combo0, ComboStartSeconds);
    }

    // That is no wrap: a loop command would make the simulation deal the whole combo a second time.
    private void OnFirstComboStep(CombatAnimatorStateBehaviour.StateEvent e)
    {
        if (isComboStarting && e.EventType == CombatAnimatorStateBehaviour.StateEventTypes.ENTER)
            (isComboStarting, _loopBasicAttack) = (false, true);
    }

    private void SyncAttack()
    {
        if (Valid is not { } animator || Actor is not { Agent.Registers: { } registers } actor)
            return;
        if (!registers.Active)
        {
            animator.Speed = 1;
            return;
        }

        int current = animator.Current.Hash;
        int next = animator.Next?.Hash ?? 0;
        bool isAttacking = (IsCombo(current) && IsCombo(next)) || IsAttacking() || actor.MercReg is { UsingAttackSkill: true };
        animator.Speed = isAttacking ? actor.AttackSpeed : actor.ProgramSpeed;
        if (isAttacking)
            LoopCombo(actor, isWrapping: next == anim_Combo0 && current != anim_Idle && current != anim_Move);
        else if (IsMoving() && CanRun(actor, animator) && !IsLocomotion(current) && !IsLocomotion(next))
            CrossFade(anim_Move);
    }

    private static bool IsLocomotion(int state) => state == anim_Move || state == anim_Dodge;

    private static bool CanRun(CombatActor actor, Animator animator) =>
        actor is { Alive: true, KnockedDown: false, HitStunned: false } && !animator.GetBool(anim_Stun);

    // A replay has the loop commands in its recording.
    private void LoopCombo(CombatActor actor, bool isWrapping)
    {
        if (isWrapping && !_loopBasicAttack && !isComboStarting && CurrentBattle.Sim is { IsReplayPlayback: false })
            actor.LoopBasicAttack();
        _loopBasicAttack = isWrapping;
    }
}
