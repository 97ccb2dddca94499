/*
 * Keeps one slot's skill, caster and lock, and drives its state clips and the mana line on its
 * icon. The Init with an actor stores the caster's data and then calls the shorter Init, which
 * binds skill and listener and resets the looks; one of them must run before SkillData or ManaCost
 * is read. State changes go through PlayStateAnim, which swaps the state of an inactive slot and
 * skips repeats. OnLateFrame moves the shown mana value towards its target and hands it to the
 * icon's material.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One skill button, for a hero's skill or a siege talent. This file has its set-up and its looks.</summary>
public sealed partial class CombatHudSkillSlot : UIComponentBase
{
    /// <summary>Above 1, so that the mana line of an affordable skill is out of sight.</summary>
    private const float FullManaLine = 1.25f;
    private const float ManaLineEasing = 0.25f;

    private static readonly UniformName _iconLineId = "_LinePosition";

    /// <summary>
    /// Indexed by the value of StateAnim, so both must keep the same order and length. None, at -1,
    /// has no clip.
    /// </summary>
    private static readonly string[] stateClips =
    [
        "BtnLoadoutSlotIdleNew", "BtnLoadoutSlotDown", "BtnLoadoutSlotActive", "BtnLoadoutSlotHighlight", "BtnLoadoutSlotCancel",
        "BtnLoadoutSlotBlocked", "BtnLoadoutSlotDisabled",
    ];

    [Stored] private ClipPlayer? _StateAnimation = null;
    [Stored] private ClipPlayer? _FTEAnimation = null;
    [Stored] private OpacityGroup? _Queued = null;
    [Stored] private SkillInfoWidget? _SkillWidget = null;
    [Stored] private SceneObject? _LockedState = null;
    [Stored] private SceneObject? _EnoughManaState = null;

    private ICombatHudAbilitySlotListener? _slotListener;
    private CombatHudSkillController? _skillController;
    private StateAnim _currentStateAnim = StateAnim.None;
    /// <summary>
    /// Null without an icon; the mana line is then simply not drawn.
    /// </summary>
    private Material? iconMaterial;
    /// <summary>
    /// Shown value and target start equal, so a slot without a caster keeps its line out of sight
    /// and eases nothing.
    /// </summary>
    private float _manaPctCurr = FullManaLine;
    private float _manaPctDest = FullManaLine;
    private bool _evoLocked;

    public enum StateAnim
    {
        None = -1,
        Idle,
        Down,
        Active,
        Highlight,
        Cancel,
        Blocked,
        Disabled,
    }

    /// <summary>Null for a siege talent.</summary>
    public CombatActor? Actor { get; private set; }
    /// <summary>
    /// Null without a caster, which makes HasManaToDeploy true whatever the cost.
    /// </summary>
    public SimMercAgentRegisters? Registers { get; private set; }
    public SimSkillData SkillData { get; private set; } = null!;
    public EvolutionData? EvoData { get; private set; }
    public int AgentID { get; private set; }
    public int SkillIndex { get; private set; }
    public int ManaCost => SkillData.ManaCost;

    /// <summary>A support hero's skill can be tapped, but not held or dragged.</summary>
    public bool SupportSkill { get; private set; }
    /// <summary>
    /// Asked of the listener each time; the slot keeps no selection of its own that could go stale.
    /// </summary>
    public bool Selected => _slotListener?.IsSlotSelected(this) == true;

    /// <summary>Sets the slot up without a caster.</summary>
    public void Init(SimSkillData skillData, ICombatHudAbilitySlotListener listener)
    {
        (SkillData, _slotListener) = (skillData, listener);
        _SkillWidget?.Init(new() { SkillData = skillData });
        iconMaterial = _SkillWidget?.GetIcon()?.OwnMaterial();
        _EnoughManaState.SafeSetActive(false);
        DeselectSlot();
        ResetCooldown();
        ToggleQueued(false);
        // Comes after the material is fetched and sends the current value: 0 from the longer Init,
        // 1.25 from this one alone.
        UpdateManaFill();
    }

    public void Init(
        CombatActor actor,
        SimSkillData skillData,
        EvolutionData? evoData,
        int skillIndex,
        ICombatHudAbilitySlotListener listener,
        bool supportSkill,
        CombatHudSkillController? controller)
    {
        Actor = actor;
        Registers = actor.MercReg;
        // The actor must already have its agent, or this throws.
        AgentID = actor.Agent!.AgentID;
        EvoData = evoData;
        SkillIndex = skillIndex;
        SupportSkill = supportSkill;
        _skillController = controller;
        // Without evolution data nothing is locked. With it, the index must be listed; a missing
        // list locks the skill too, as null != true holds.
        _evoLocked = evoData != null && evoData.SkillsAvailable?.Contains(skillIndex) != true;
        _LockedState.SafeSetActive(_evoLocked);
        _manaPctCurr = _manaPctDest = 0;
        _SwapWidget?.Init(AgentID, listener);
        // Runs last because it draws the mana value that was set to 0 above.
        Init(skillData, listener);
    }

    public bool EvoLocked() => _evoLocked;

    public bool HasManaToDeploy() => Registers == null || Registers.Mana >= ManaCost;

    /// <param name="callback">Runs when the clip has played to its end.</param>
    public void PlayStateAnim(StateAnim state, Action? callback = null)
    {
        // An inactive slot shows only Blocked or Disabled. Asking for Idle gives Blocked while a
        // casting block is set and Disabled otherwise.
        if (!_active && state != StateAnim.Blocked)
            state = castingBlock != null ? StateAnim.Blocked : StateAnim.Disabled;
        // The callback is dropped here as well: it doesn't run for a hidden slot or a repeated
        // state.
        if (!Object.ActiveInTree || state == _currentStateAnim)
            return;
        _currentStateAnim = state;
        PlayAnimationWithOptions(_StateAnimation, stateClips[(int)state], queued: false, callback);
    }

    /// <param name="queued">Waits for the running clip, unless that loops.</param>
    public static void PlayAnimationWithOptions(ClipPlayer? player, string clip, bool queued, Action? callback = null)
    {
        // Without a player there is no clip to wait for, so the callback runs at once and its
        // chain goes on. A clip with a callback starts immediately, even if queued is set.
        if (player == null)
            callback?.Invoke();
        else if (callback != null)
            player.Play(clip, OnEnded);
        else if (queued && player.Current is { Wrap: ClipWrap.Once })
            player.Queue(clip);
        else
            player.Play(clip);

        void OnEnded(Ending ending)
        {
            // After any other ending the callback stays out, so a follow-up such as the return to
            // Idle isn't played.
            if (ending is Ending.Finished or Ending.Skipped)
                callback();
        }
    }

    /// <summary>Flashes first if the skill is ready.</summary>
    public void PlayIdle()
    {
        // A slot without an actor goes straight to Idle.
        if (Actor != null && HasManaToDeploy() && !_evoLocked && FinishedWaiting())
            PlayStateAnim(StateAnim.Active, () => PlayStateAnim(StateAnim.Idle));
        else
            PlayStateAnim(StateAnim.Idle);
    }

    public void PlayFTEAnim(string clip) => PlayAnimationWithOptions(_FTEAnimation, clip, queued: false);

    public void ToggleQueued(bool queued)
    {
        _Queued?.Alpha = queued ? 1 : 0;
        // Only leaving the queue changes the clip; entering it keeps the current state.
        if (!queued)
            PlayStateAnim(StateAnim.Idle);
    }

    public void UpdateManaFill() => iconMaterial?.Set(_iconLineId, _manaPctCurr);

    protected override void OnEnable()
    {
        // States that were asked for while it was hidden have not been played.
        _currentStateAnim = StateAnim.None;
        // Passes through PlayStateAnim, so an inactive slot comes back as Blocked or Disabled.
        PlayStateAnim(StateAnim.Idle);
        UpdateManaFill();
    }

    protected override void OnLateFrame()
    {
        // Easing only nears the target, so this cut-off is what ends the updates.
        if (Math.Abs(_manaPctDest - _manaPctCurr) < 0.001f)
            return;
        // Closes a quarter of the gap each frame: from 0 towards 1.25 it goes to 0.3125, then to
        // about 0.547.
        _manaPctCurr = Ease.Lerp(_manaPctCurr, _manaPctDest, ManaLineEasing);
        UpdateManaFill();
    }
}
