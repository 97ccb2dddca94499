/*
 * Turns requests from battle and menu code into parameters, triggers and state changes of the
 * animation controller, and answers which state it is in. Calls that go through Valid do nothing,
 * and queries return false, until FrontEndInit has found a controller and while the object is
 * inactive in the tree. Combos do not start by trigger like skills but through StartCombo, which
 * works with the attack sync. Hit and PlayIntroAnimation also depend on state kept elsewhere in
 * the class: the idle tracking and the list of the character's own clips.
 */
using System.Globalization;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// The names that the animation controllers are authored with, and the setters for their parameters.
public sealed partial class CombatActorAnimator
{
    public const string SpecialIntroState = "an_chr_intro_special";
    public const string SkillState = "an_chr_skill";

    private const string ComboParameter = "an_chr_combo";
    private const string AbortComboTrigger = "abort_combo";
    private const string HitTrigger = "hit";
    private const string VictoryParameter = "victory";
    private const int SkillPreviewCount = 4;

    /// <summary>The states that a <see cref="CombatMove"/> can belong to.</summary>
    public static readonly string[] ANIM_IDS =
    [
        "an_chr_move", "an_chr_idle_default", "an_chr_idle_intro", "an_chr_intro", "an_chr_combo0", "an_chr_combo1", "an_chr_combo2",
        SkillState, "an_chr_death", "an_chr_intro_frontend", SpecialIntroState, "an_chr_skill_preview", "an_chr_victory",
    ];

    /// <summary>
    /// The index is the step of the combo, counted from 0. Static fields are initialised in the
    /// order in which they are written, so this array and SkillSlotStates must stay above the
    /// hashes and the lookup that read them.
    /// </summary>
    public static readonly string[] ComboStates = ["an_chr_combo0", "an_chr_combo1", "an_chr_combo2"];

    /// <summary>The states whose clips a unit's first three used skills replace.</summary>
    public static readonly string[] SkillSlotStates = ["an_chr_skill0", "an_chr_skill1", "an_chr_skill2"];

    public static readonly int anim_Moving = Animator.Hash("is_moving");
    public static readonly int anim_Dead = Animator.Hash("is_dead");
    public static readonly int anim_Stun = Animator.Hash("stun");
    public static readonly int anim_Knockdown = Animator.Hash("knocked");
    public static readonly int anim_Attacking = Animator.Hash("is_attacking");
    public static readonly int anim_Idle = Animator.Hash("an_chr_idle_default");
    public static readonly int anim_Move = Animator.Hash("an_chr_move");
    public static readonly int anim_VictoryIdle = Animator.Hash("an_chr_victory_idle");
    public static readonly int anim_Combo0 = Animator.Hash(ComboStates[0]);
    public static readonly int anim_Combo1 = Animator.Hash(ComboStates[1]);
    public static readonly int anim_Combo2 = Animator.Hash(ComboStates[2]);

    private static readonly int anim_Dodge = Animator.Hash("an_chr_dodge");
    /// <summary>
    /// Has two writers: SetProgramSpeed sets it from the simulation's move speed, and MatchStride
    /// overwrites it to fit the speed over the ground.
    /// </summary>
    private static readonly int anim_MoveSpeed = Animator.Hash("an_chr_move_speed");

    private static readonly Dictionary<string, int> anim_Lookup = ((string[])
    [
        "an_chr_move", "an_chr_idle_default", "an_chr_intro", .. ComboStates, .. SkillSlotStates, "an_chr_skill3", "an_chr_skill4", ComboParameter,
    ]).ToDictionary(name => name, Animator.Hash);

    /// <summary>
    /// The order matters: SetIdle halves the value to get the blend, so these give 0, 0.5 and 1.
    /// </summary>
    public enum IdleType
    {
        Default,
        Frontend,
        Victory,
    }

    /// <summary>The controller while it can be driven; the setters do nothing otherwise.</summary>
    private Animator? Valid => IsValid() ? Animator : null;

    public static void SetIdle(Animator animator, IdleType type) => animator.SetFloat("idle_blend", (int)type * 0.5f);

    public void SetIdle(IdleType type)
    {
        if (Valid is { } animator)
            SetIdle(animator, type);
    }

    public void SetBool(int hash, bool value) => Valid?.SetBool(hash, value);

    public void SetBool(string name, bool value) => Valid?.SetBool(name, value);

    public void SetInt(string name, int value) => Valid?.SetInt(name, value);

    /// <param name="value">True fires the trigger, false resets it.</param>
    public void SetTrigger(string name, bool value)
    {
        if (value)
            Valid?.SetTrigger(name);
        else
            Valid?.ResetTrigger(name);
    }

    public void SetMoving(bool value) => SetBool(anim_Moving, value);

    public void SetAttacking(bool value) => SetBool(anim_Attacking, value);

    public void SetStun(bool value) => SetBool(anim_Stun, value);

    public void SetKnockdown(bool value) => SetBool(anim_Knockdown, value);

    public void SetCombo(bool value) => SetBool(ComboParameter, value);

    public void AbortCombo(bool value) => SetTrigger(AbortComboTrigger, value);

    public void SetComboCount(int value) => SetInt("combo_count", value);

    public void SetComboType(int value) => SetInt("combo_type", value);

    /// <summary>Takes the number of steps and the type of the combo from a basic attack.</summary>
    public void SetCombo(SimSkillData basicAttack)
    {
        // The combo has one step for each entry in the list of durations, so three durations make
        // a count of 3.
        SetComboCount(basicAttack.AnimDuration.Count);
        // A type that is missing or not a whole number becomes 0.
        SetComboType(int.TryParse(basicAttack.ComboType, CultureInfo.InvariantCulture, out int type) ? type : 0);
    }

    public void PlayVictory() => SetBool(VictoryParameter, true);

    public void SetProgramSpeed(SimEvent.AgentProgramSpeedInfo info)
    {
        // The simulation gives speeds in percent, so 150 becomes a rate of 1.5.
        Valid?.SetFloat("an_chr_attack_speed", info.attackSpeed / 100f);
        Valid?.SetFloat(anim_MoveSpeed, info.moveSpeed / 100f);
    }

    public bool IsMoving() => Valid?.GetBool(anim_Moving) == true;

    public bool IsAttacking() => Valid?.GetBool(anim_Attacking) == true;

    /// <summary>False from the moment at which the character begins to leave the state.</summary>
    public bool IsIn(string state) => Valid is { } animator && (animator.Next ?? animator.Current).Is(state);

    /// <summary>
    /// Looks only at the current state, so during a blend it still names the state being left,
    /// while IsIn already names the one being entered.
    /// </summary>
    public bool IsPlaying(string id) => Valid?.Current.Is(id) == true;

    /// <summary>
    /// The state can still be current after its clip has run through, so a time of 1 or more counts
    /// as finished. Animator cannot be null here, because IsPlaying is true only with a valid one.
    /// </summary>
    public bool IsPlayingIntro(bool isSpecial) => IsPlaying(IntroState(isSpecial)) && Animator!.Current.Time < 1;

    public void PlayState(int stateHash) => Valid?.Play(stateHash);

    /// <summary>Starts the combo or fires the trigger of a skill; other names are ignored.</summary>
    public void PlayState(string state)
    {
        if (!anim_Lookup.TryGetValue(state, out int hash))
            return;
        // Any of the three step names starts the combo at its first step, and StartCombo ignores
        // the request while the combo parameter is still set.
        if (IsCombo(hash))
            StartCombo();
        else
            Valid?.SetTrigger(hash);
    }

    public void ClearAttackStates()
    {
        // A trigger stays set until a transition uses it, so one left pending could start its
        // skill later.
        foreach (string skill in SkillSlotStates)
            SetTrigger(skill, false);
        SetCombo(false);
    }

    public void ClearState()
    {
        ClearAttackStates();
        // Resets the trigger rather than firing it, so that an abort still pending cannot cut off
        // the next combo.
        AbortCombo(false);
        SetMoving(false);
        SetBool(anim_Dead, false);
        SetStun(false);
    }

    public void ClearAttackAndSkillStates()
    {
        SetCombo(false);
        // Here the abort is fired, unlike in ClearState, to break off a running combo; movement
        // and death are left as they are.
        AbortCombo(true);
        SetAttacking(false);
        SetStun(false);
    }

    /// <summary>Holds the wind-up of a skill while it is telegraphed.</summary>
    public void SetSkillPreviewState(int index)
    {
        // Clearing comes first and happens for every index, so an index out of range, such as -1,
        // only ends what was going on, while 2 then fires "an_chr_skill_preview2".
        ClearState();
        if (index is >= 0 and < SkillPreviewCount)
            SetTrigger("an_chr_skill_preview" + index, true);
    }

    public void CrossFadeToIdle() => CrossFade(anim_Idle);

    /// <summary>Only an idle character flinches.</summary>
    public void Hit()
    {
        // The tracking of the idle state sets _canPlayHit on entry and clears it on exit. A
        // character without an actor or register is not held back by the skill check.
        if (_canPlayHit && Actor?.MercReg?.UsingAttackSkill != true)
            SetTrigger(HitTrigger, true);
    }

    public void HitStun() => Animator?.SetTrigger("hit_stun");

    public void Dodge() => SetTrigger("dodge", true);

    public void PlayIntroAnimation(bool isSpecial)
    {
        if (Valid is not { } animator)
            return;

        // Holds the pose for this frame; the attack sync restores the speed.
        animator.Speed = 0;
        // ReadClips fills this list during Init and Cleanup empties it. With an override
        // controller it holds only replaced clips, so a character without an intro of its own does
        // not fire the trigger.
        if (StateClipPairList.ContainsKey(IntroState(isSpecial)))
            animator.SetTrigger(isSpecial ? "intro_special" : "intro");
    }

    private static string IntroState(bool isSpecial) => isSpecial ? SpecialIntroState : CombatActorManager.INTRO_ANIMATION_KEY;

    /// <summary>
    /// Compares with the hashes of the three steps only, so 0, which the attack sync passes when no
    /// next state exists, is meant to match none.
    /// </summary>
    private static bool IsCombo(int state) => state == anim_Combo0 || state == anim_Combo1 || state == anim_Combo2;

    // The random start keeps a group of characters from moving in step.
    private void CrossFade(int state) => Valid?.CrossFade(state, seconds: 0.1f, offset: 0, begun: Rand.Value);
}
