using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A switch that takes a moment to turn, and can't be turned back before it has arrived.</summary>
public sealed class AnimatedToggle : Component
{
    private const string IS_ON = "IsOn";

    [Stored] private Toggle ToggleButton = null!;
    [Stored] private Animator? ButtonAnimation = null;

    private bool isPlayingAnimation;

    public Action<bool>? OnButtonClicked { get; private set; }

    /// <summary>Takes the place of an earlier callback.</summary>
    public void RegisterValueChanged(Action<bool> callback) => OnButtonClicked = callback;

    public void ForceChangeValue(bool isOn) => ToggleButton.On = isOn;

    /// <summary>The toggle control tells its new value.</summary>
    [Handler]
    public void OnValueChanged(bool isOn)
    {
        if (isPlayingAnimation)
        {
            // What it shows is what its screen was told.
            ToggleButton.On = ButtonAnimation!.GetBool(IS_ON);
            return;
        }
        if (ButtonAnimation.Live() is { } animator && animator.GetBool(IS_ON) != isOn)
        {
            animator.SetBool(IS_ON, isOn);
            isPlayingAnimation = animator.IsActive && animator.GetBool(IS_ON) == isOn;
        }
        OnButtonClicked?.Invoke(isOn);
    }

    public void AnimationFinished() => isPlayingAnimation = false;

    protected override void OnEnable() => ButtonAnimation?.StateChanged.Add(HearState);

    protected override void OnDisable()
    {
        ButtonAnimation?.StateChanged.Remove(HearState);
        AnimationFinished();
    }

    private void HearState(StateReport report)
    {
        if (report.Change == StateChange.Exit)
            AnimationFinished();
    }
}
