/*
 * Keeps the portrait's state, plays the clips that go with it and turns pointer input into a
 * selection. SetState plays a transition and SetStateImmediate the resting pose; both end in
 * PlayState, which also sets the highlight. Hits and heals run on a separate clip player, so they
 * don't disturb the state's clip. A press is remembered in _PointerDown and only leads to Select
 * if the pointer is released inside while the portrait still takes taps.
 */
using Engine;

namespace Brask.Sarvik.UI;

// The portrait's states and clips, and its pointer input.
public sealed partial class CombatHudPortrait : IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private const string CLIP_BTN_IDLE = "HUDPortraitIdle";
    private const string CLIP_BTN_ACTIVE = "HUDPortraitActive";
    private const string CLIP_BTN_DISABLED = "HUDPortraitDisabled";
    private const string CLIP_BTN_SUPPORT_IDLE = "HUDSupportMercIdle";
    private const string CLIP_BTN_SUPPORT_DISABLED = "HUDSupportMercDisabled";
    private const string CLIP_BTN_DAMAGE = "HUDHitState";
    private const string CLIP_BTN_HEAL = "HUDHitStateHeal";
    private const string CLIP_BTN_DAMAGE_IDLE = "HUDHitStateIdle";
    private const string CLIP_BTN_SHRINK = "HUDPortraitShrink";
    private const string CLIP_BTN_EXPAND = "HUDPortraitExpand";
    private const string CLIP_BTN_DISABLING = "HUDPortraitDisabling";
    private const string CLIP_BTN_CLICK_DOWN = "HUDPortraitClickDown";
    private const string CLIP_BTN_CLICK_UP = "HUDPortraitClickUp";
    private const string CLIP_HIGHLIGHT_ACTIVE = "HUDPortraitHighlightActive";
    private const string CLIP_HIGHLIGHT_IDLE = "HUDPortraitHighlightIdle";

    [Stored] private ClipPlayer? _StateAnimation = null;
    [Stored] private ClipPlayer? _HighlightAnimation = null;
    [Stored] private ClipPlayer? _DamageAnimation = null;

    private bool _PointerIn, _PointerDown;

    public enum StateAnim
    {
        None = -1,
        Idle,

        /// <summary>The hero leads.</summary>
        Active,
        Disabled,
    }

    public StateAnim CurrentState { get; private set; } = StateAnim.None;

    /// <summary>
    /// Only an idle portrait can be chosen: the leader is Active already, and before the first
    /// state is set the value None blocks taps as well.
    /// </summary>
    private bool TakesTaps => _config is { IsSelectable: true } && CurrentState == StateAnim.Idle;

    public string GetIdleAnimName() => _config?.Support == true ? CLIP_BTN_SUPPORT_IDLE : CLIP_BTN_IDLE;

    public string GetDisabledAnimName() => _config?.Support == true ? CLIP_BTN_SUPPORT_DISABLED : CLIP_BTN_DISABLED;

    /// <param name="quick">Without the transition.</param>
    public void SetHighlight(bool enabled, bool quick)
    {
        // The support button and other portraits that are not selectable never become Active
        // through here, nor does one without a configuration.
        if (_config is not { IsSelectable: true })
            return;
        var state = enabled ? StateAnim.Active : StateAnim.Idle;
        if (quick)
            SetStateImmediate(state);
        else
            SetState(state);
    }

    public void SetState(StateAnim state)
    {
        // Setting the same state again must not restart its transition.
        if (_config == null || state == CurrentState)
            return;
        CurrentState = state;
        // A support portrait has no shrink transition and goes straight to its idle clip.
        PlayState(state, _config.Support ? CLIP_BTN_SUPPORT_IDLE : CLIP_BTN_SHRINK, CLIP_BTN_EXPAND, CLIP_BTN_DISABLING);
    }

    /// <summary>
    /// Unlike SetState, this replays the pose even if the state is unchanged.
    /// </summary>
    public void SetStateImmediate(StateAnim state)
    {
        CurrentState = state;
        PlayResting(state);
    }

    public void SetDisabled() => SetState(StateAnim.Disabled);

    public void SetIdle() => SetState(StateAnim.Idle);

    /// <summary>
    /// Returns to the pose of the stored state, for example after PlayActive, which shows a pose
    /// without changing CurrentState.
    /// </summary>
    public void Refresh() => PlayResting(CurrentState);

    public void PlayActive() => PlayResting(StateAnim.Active);

    public void PlayIdle() => PlayResting(StateAnim.Idle);

    public void PlayDisabled() => PlayResting(StateAnim.Disabled);

    public void PlayDamage() => PlayHit(CLIP_BTN_DAMAGE);

    public void PlayHeal() => PlayHit(CLIP_BTN_HEAL);

    public void PlayDamageIdle() => PlayHit(CLIP_BTN_DAMAGE_IDLE);

    public void PlayAnim(string clip)
    {
        // The tutorial's clips move other properties than the states, so the state's pose is completed first.
        if (_StateAnimation?.Current is { } running)
            _StateAnimation.Pose(running.Clip.Name, running.Clip.Length);
        _StateAnimation?.Play(clip);
    }

    /// <summary>What a click or the portrait's key does.</summary>
    [Handler]
    public void Select()
    {
        // Tested here as well as in the pointer handlers, because the key arrives without a
        // pointer press.
        if (!TakesTaps)
            return;
        UISounds.Play(UISounds.CLICK);
        _onPortraitSelected?.Invoke(_config!.Index);
    }

    public void OnPointerEnter(PointerEvent e) => _PointerIn = true;

    public void OnPointerDown(PointerEvent e)
    {
        _PointerIn = true;
        // Remembers whether the press began on a portrait that took taps, so one that becomes idle
        // during the press is not selected on release.
        _PointerDown = TakesTaps;
        if (_PointerDown)
            PlayAnim(CLIP_BTN_CLICK_DOWN);
    }

    public void OnPointerExit(PointerEvent e)
    {
        // _PointerDown stays set, so a pointer that comes back before the release can still
        // select.
        _PointerIn = false;
        if (_PointerDown && TakesTaps)
            PlayAnim(CLIP_BTN_CLICK_UP);
    }

    public void OnPointerUp(PointerEvent e)
    {
        // The state is tested again because the hero may have become the leader or been disabled
        // during the press.
        if (_PointerDown && _PointerIn && TakesTaps)
        {
            PlayAnim(CLIP_BTN_CLICK_UP);
            Select();
        }

        // Cleared on every release, also one outside the portrait, so that an old press can't
        // count for a later one.
        _PointerDown = false;
    }

    /// <summary>A transition that hiding has interrupted ends in the state's resting pose.</summary>
    protected override void OnEnable() => Refresh();

    private void PlayResting(StateAnim state) => PlayState(state, GetIdleAnimName(), CLIP_BTN_ACTIVE, GetDisabledAnimName());

    private void PlayState(StateAnim state, string idleClip, string activeClip, string disabledClip)
    {
        // Before a state has been set there is no pose to show; OnEnable can get here that early
        // through Refresh.
        if (state == StateAnim.None)
            return;
        PlayAnim(state == StateAnim.Idle ? idleClip : state == StateAnim.Active ? activeClip : disabledClip);
        _HighlightAnimation?.Play(state == StateAnim.Active ? CLIP_HIGHLIGHT_ACTIVE : CLIP_HIGHLIGHT_IDLE);
    }

    private void PlayHit(string clip)
    {
        // A disabled portrait shows no hits or heals.
        if (CurrentState != StateAnim.Disabled)
            _DamageAnimation?.Play(clip);
    }
}
