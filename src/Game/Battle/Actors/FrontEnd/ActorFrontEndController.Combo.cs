namespace Brask.Gameplay.Combat;

// Tapping the hero plays its combo. As in battle, a tap continues it only within a window near the end of each step.
public sealed partial class ActorFrontEndController
{
    private const float TapWindowSeconds = 0.5f;
    private const float ComboRestSeconds = 0.5f;
    private const int ThresholdMarginMs = 50;

    /// <summary>The next step; -1 while no combo runs.</summary>
    private int _basicAttackIndex = -1;

    /// <summary>Seconds left of the current step.</summary>
    private float _basicAttackTimer;

    private float _basicAttackWaitTimer;
    private float _comboThreshold;
    private float _comboThresholdMax;
    private bool _comboTapped;

    public void OnBasicAttackClicked()
    {
        if (BasicAttackData is not { } attack || !AcceptsTap())
            return;
        ActorAnimator?.SetCombo(true);
        _comboTapped = true;
        _basicAttackIndex = Math.Max(_basicAttackIndex, 0);
        if (_basicAttackIndex >= attack.AnimDuration.Count)
            return;
        _basicAttackTimer = attack.GetAnimDuration(_basicAttackIndex) / 1000f;
        _comboThreshold = (attack.GetComboThreshold(_basicAttackIndex) + ThresholdMarginMs) / 1000f;
        _comboThresholdMax = _comboThreshold + TapWindowSeconds;
    }

    public void CancelBasicAttackTiming() => (_basicAttackIndex, _basicAttackTimer) = (-1, 0);

    private bool AcceptsTap()
    {
        if (_basicAttackWaitTimer > 0 || _comboTapped || inAnim || _basicAttackTimer > _comboThresholdMax)
            return false;
        return _basicAttackIndex >= 0 ? _basicAttackTimer > _comboThreshold : _basicAttackTimer <= 0;
    }

    private void OnComboStep(int step)
    {
        AudioWidget?.PlayMelee(step);
        ActorAnimator?.SetCombo(false);
        _comboTapped = false;

        // The step of a tap can begin after the combo's timer has run out.
        if (_basicAttackIndex >= 0)
            _basicAttackIndex = (_basicAttackIndex + 1) % Math.Max(1, BasicAttackData?.AnimDuration.Count ?? 0);
    }

    private void UpdateBasicAttack(float dt)
    {
        if (_basicAttackWaitTimer > 0)
        {
            _basicAttackWaitTimer -= dt;
            CancelBasicAttackTiming();
        }
        else if (_basicAttackTimer > 0 && (_basicAttackTimer -= dt) <= _comboThreshold && _basicAttackIndex >= 0)
        {
            CancelBasicAttackTiming();
            _basicAttackWaitTimer = ComboRestSeconds;
        }
    }
}
