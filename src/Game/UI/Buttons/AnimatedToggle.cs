using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A toggle that ignores input until its animation has finished.</summary>
public sealed class AnimatedToggle : Component
{
    private const string IS_ON = "IsOn";

    [Stored] private Toggle ToggleButton = null!;
    [Stored] private Animator? ButtonAnimation = null;

    private bool isPlayingAnimation;

    public Action<bool>? OnButtonClicked { get; private set; }

    /// <summary>Replaces an earlier callback.</summary>
    public void RegisterValueChanged(Action<bool> callback) => OnButtonClicked = callback;

    public void ForceChangeValue(bool isOn) => ToggleButton.On = isOn;

    /// <summary>Called by the toggle control with its new value.</summary>
    [Handler]
    public void OnValueChanged(bool isOn)
    {
        if (isPlayingAnimation)
        {
            // Restore the toggle to the state last reported to the screen.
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

    protected override void OnEnable() => ButtonAnimation?.StateChanged.Add(OnStateChanged);

    protected override void OnDisable()
    {
        ButtonAnimation?.StateChanged.Remove(OnStateChanged);
        AnimationFinished();
    }

    private void OnStateChanged(StateReport report)
    {
        if (report.Change == StateChange.Exit)
            AnimationFinished();
    }
}
