/*
 * Polls the hero's dodge controller each frame and tries to send a dodge command to the simulation
 * while the button is held or was pressed less than RememberedSeconds ago. A press also tries at
 * once, and a command that goes out clears the remembered press. The same frame then draws the
 * recharge timer and picks the animation clip. Init must supply the actor first, since frames do
 * nothing without a dodge controller.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Makes its hero dodge, again and again while it is held, and shows the dodge's cooldown.</summary>
public sealed class CombatHudDodgeButton : Component, IPointerDown, IPointerUp
{
    /// <summary>A press that comes while the hero can't dodge, such as at the end of a skill, still counts for this long.</summary>
    private const float RememberedSeconds = 0.4f;

    private const string CLIP_BTN_IDLE = "BtnLoadoutSlotIdleNew";
    private const string CLIP_BTN_ACTIVE = "BtnLoadoutSlotActive";
    private const string CLIP_BTN_BLOCKED = "BtnLoadoutSlotBlocked";

    [Stored] private Image? _CooldownImage = null;
    [Stored] private Label? _CooldownText = null;
    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private SceneObject? _ActiveState = null;
    [Stored] private Label? _InlineText = null;

    private CombatActor? _actor;
    private StateAnim _currentStateAnim = StateAnim.None;
    private bool _wantsDodge;
    /// <summary>
    /// The minimum value stands for no remembered press, as the time since it is far above
    /// RememberedSeconds.
    /// </summary>
    private double pressedAt = double.MinValue;
    /// <summary>
    /// No computed value is negative, so -1 makes the first frame write the text.
    /// </summary>
    private int shownTenths = -1;

    private enum StateAnim
    {
        None = -1,
        Idle,
        Active,
        Blocked,
    }

    private SimAgentDodgeController? Dodge => _actor?.MercReg?.DodgeController;

    public void Init(CombatActor actor) => _actor = actor;

    public void StartDodge()
    {
        if (Dodge?.CanStartDodge() != true)
            return;
        CurrentBattle.Send(new SimCommand_UseDodge(CurrentBattle.Tick, _actor!.Agent!.AgentID));
        // Forgets the press once it is used, or a short tap could dodge again within the
        // remembered time. A held button goes on through _wantsDodge.
        pressedAt = double.MinValue;
    }

    public void OnPointerDown(PointerEvent e) => Press();

    public void OnPointerUp(PointerEvent e) => Release();

    [Handler]
    public void Press()
    {
        (_wantsDodge, pressedAt) = (true, Clock.Now);
        StartDodge();
    }

    [Handler]
    public void Release() => _wantsDodge = false;

    /// <summary>
    /// Resetting the state to None makes the clip play again after the button is enabled.
    /// </summary>
    protected override void OnDisable() => (_wantsDodge, pressedAt, _currentStateAnim) = (false, double.MinValue, StateAnim.None);

    protected override void OnFrame()
    {
        if (Dodge is not { } dodge)
            return;
        if (_wantsDodge || Clock.Now - pressedAt < RememberedSeconds)
            StartDodge();
        ShowCooldown(dodge.DodgeRechargeTimer, dodge.DodgeRechargeTime);
        // Blocked wins over the timer, so a hero who can't dodge never shows a ready button.
        ShowState(!dodge.CanDodge() ? StateAnim.Blocked : dodge.DodgeRechargeTimer < 1 ? StateAnim.Active : StateAnim.Idle);
    }

    private void ShowCooldown(int remainingMs, int totalMs)
    {
        _ActiveState?.Active = remainingMs < 1;
        _CooldownImage?.Amount = totalMs > 0 ? Math.Clamp((float)remainingMs / totalMs, 0, 1) : 0;
        // Rounds to the nearest tenth: 1234 ms gives 12 and shows 1.2, while 49 ms gives 0 and
        // clears the text.
        int tenths = (Math.Max(0, remainingMs) + 50) / 100;
        if (tenths != shownTenths)
            _CooldownText?.Text = tenths > 0 ? $"{tenths / 10f:0.0}" : "";
        shownTenths = tenths;
    }

    private void ShowState(StateAnim state)
    {
        // Playing the clip anew each frame would keep it from getting past its start.
        if (state == _currentStateAnim)
            return;
        _currentStateAnim = state;
        _InlineText.SafeSetActive(state == StateAnim.Blocked);
        _Animation?.Play(state == StateAnim.Blocked ? CLIP_BTN_BLOCKED : state == StateAnim.Active ? CLIP_BTN_ACTIVE : CLIP_BTN_IDLE);
        if (state == StateAnim.Active)
            _Animation?.Queue(CLIP_BTN_IDLE);
    }
}
