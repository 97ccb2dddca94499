/*
 * Counts a slot's timers down and shows what keeps its skill from being cast. OnSkillUsed and
 * OnResponse turn milliseconds into ticks, and OnSimTick lowers them, checks the caster again and
 * refreshes the display and the mana. CheckRegisterState decides whether the caster can act and
 * also sets the icon and the animation. ResetCooldown returns all of this state to its start.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.UI;

// Whether the skill can be cast: cooldown, mana and the caster's state. Times are in simulation ticks.
public sealed partial class CombatHudSkillSlot
{
    private const string STATUS_EFFECT_INLINE_TEXT = "<sprite=\"status_effects\" index={0}>";
    private const int NoRecharge = -1;

    /// <summary>
    /// An effect that is missing here still blocks casting but shows no icon.
    /// </summary>
    private static readonly Dictionary<string, int> STATUS_EFFECT_INDEX = new()
    {
        ["STUN"] = 22,
        ["PETRIFY"] = 22,
        ["FREEZE"] = 22,
        ["KNOCKDOWN"] = 22,
        ["SILENCE"] = 20,
    };

    [Stored] private Image? _CooldownImage = null;
    [Stored] private Label? _CooldownText = null;
    [Stored] private Label? _InlineText = null;

    /// <summary>
    /// Length of the latest recharge, by which the remaining time is divided to fill the cooldown
    /// image.
    /// </summary>
    private float _totalSkillRechargeTime;
    private float _rechargeTimeRemaining;

    /// <summary>Runs while another skill of the caster is in use.</summary>
    private int _waitTimeRemaining;

    /// <summary>Runs while this skill is in use; the recharge starts after it.</summary>
    private int _useTimeRemaining;
    private int _previousDisplayWait;
    private int _prevMana;
    private bool _active = true;

    /// <summary>The stat type of the effect that keeps the caster from casting.</summary>
    private string? castingBlock;

    /// <summary>A one-time skill has been used.</summary>
    public bool Expired { get; private set; }

    private static int MsPerTick => CurrentBattle.Sim!.MsPerTick;

    public bool FinishedWaiting() => _active && _waitTimeRemaining <= 0 && _rechargeTimeRemaining <= 0;

    /// <summary>
    /// SkillStart makes every slot of the controller unavailable for the rest of a frame in which a
    /// cast was sent.
    /// </summary>
    public bool Interactable() => CheckRegisterState() && _skillController?.SkillStart != true && FinishedWaiting();

    /// <param name="rechargeMs">-1 for a one-time skill.</param>
    public void OnSkillUsed(int rechargeMs, int useMs)
    {
        Expired |= rechargeMs == NoRecharge;
        if (!Expired)
        {
            // At 50 ms a tick, 1020 ms of use give 20 whole ticks and 8000 ms of recharge give
            // 160. As the recharge waits for the use to end, it is over after 180.
            _useTimeRemaining = useMs / MsPerTick;
            _rechargeTimeRemaining = _totalSkillRechargeTime = (float)rechargeMs / MsPerTick;
        }

        UpdateCooldownDisplay();
        ToggleQueued(false);
    }

    public void OnResponse(int waitMs)
    {
        _waitTimeRemaining = waitMs / MsPerTick;
        UpdateCooldownDisplay();
    }

    public void WaitForResponse() => UpdateCooldownDisplay();

    /// <summary>The caster has died.</summary>
    public void OnDeactivate()
    {
        _active = false;
        castingBlock = null;
        _rechargeTimeRemaining = 0;
        _waitTimeRemaining = 0;
        if (_SwapWidget is { Swapping: true })
            _SwapWidget.EndSwap();
        PlayStateAnim(StateAnim.Disabled);
    }

    public void OnSimTick()
    {
        if (Expired)
            return;
        // Taken before the timers and _active change, so that the idle animation below marks only
        // the step from not ready to ready.
        bool wasReady = _active && _rechargeTimeRemaining <= 0;
        // Must be tested before _useTimeRemaining is lowered, or the recharge would start one tick
        // early.
        if (_useTimeRemaining <= 0)
            _rechargeTimeRemaining = Math.Max(0, _rechargeTimeRemaining - 1);
        _waitTimeRemaining = Math.Max(0, _waitTimeRemaining - 1);
        _useTimeRemaining = Math.Max(0, _useTimeRemaining - 1);

        _active = CheckRegisterState();
        UpdateCooldownDisplay();
        if (!wasReady && _active && _rechargeTimeRemaining <= 0)
            PlayIdle();
        else if (_active && _currentStateAnim is StateAnim.Blocked or StateAnim.Disabled)
            PlayStateAnim(StateAnim.Idle);
        if (Registers != null && !_evoLocked)
            UpdateMana(Registers.Mana);
    }

    public void UpdateCooldownDisplay()
    {
        // Rounds up, so the number reaches zero only with the recharge: 21 ticks of 50 ms show as
        // 2.
        int seconds = Expired ? 0 : (int)MathF.Ceiling(_rechargeTimeRemaining * MsPerTick / 1000);
        // While the skill is in use a new number is held back, but a change to zero still clears
        // the text.
        if (seconds != _previousDisplayWait && (seconds == 0 || _useTimeRemaining <= 0))
        {
            _previousDisplayWait = seconds;
            _CooldownText?.Text = seconds > 0 ? seconds.ToString() : "";
        }

        // A full image means expired, inactive or waiting. Otherwise it shows the share that is
        // left: 40 of 160 ticks give 0.25.
        _CooldownImage?.Amount = Expired || !_active || _waitTimeRemaining > 0 ? 1
            : _totalSkillRechargeTime > 0 ? _rechargeTimeRemaining / _totalSkillRechargeTime
            : 0;
    }

    /// <summary>Whether the caster can cast. Also shows why not.</summary>
    public bool CheckRegisterState()
    {
        if (Registers == null)
            return true;

        // An effect without a stat type becomes an empty string, which still differs from null and
        // so counts as a block. An inactive caster has no block and gets the Disabled animation.
        string? block = Registers.Active && Registers.PropEffects.CannotCast(out string? statType) ? statType ?? "" : null;
        if (block != castingBlock)
        {
            castingBlock = block;
            _InlineText?.Text = STATUS_EFFECT_INDEX.TryGetValue(block ?? "", out int icon) ? string.Format(STATUS_EFFECT_INLINE_TEXT, icon) : "";
        }

        bool canCast = Registers.Active && block == null;
        if (!canCast)
            PlayStateAnim(block != null ? StateAnim.Blocked : StateAnim.Disabled);
        return canCast;
    }

    public void ClearInlineText() => _InlineText.SafeSetText("");

    private void ResetCooldown()
    {
        _active = true;
        Expired = false;
        castingBlock = null;
        _totalSkillRechargeTime = _rechargeTimeRemaining = _waitTimeRemaining = _useTimeRemaining = _previousDisplayWait = 0;
        // Below any real amount, so the next UpdateMana doesn't return early.
        _prevMana = -1;
        _CooldownText.SafeSetText("");
        _CooldownImage?.Amount = 0;
        ClearInlineText();
    }

    private void UpdateMana(int mana)
    {
        bool affordable = mana >= ManaCost;
        // Set before the early return, because waiting can end without a change in mana.
        _EnoughManaState?.Active = affordable && FinishedWaiting();
        if (mana == _prevMana)
            return;
        // With 20 mana and a cost of 50 the line goes to 0.4. The division is reached only if the
        // cost is above the mana.
        _manaPctDest = affordable ? FullManaLine : (float)mana / ManaCost;
        // Plays only when the mana rises past the cost, not on each further gain.
        if (affordable && _prevMana < ManaCost)
            PlayIdle();
        _prevMana = mana;
    }
}
