using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A text that pulses when it changes.</summary>
public sealed class PulseTextController : Component
{
    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private Label? _Text = null;

    private string _textToSet = "";

    public Color Color
    {
        get => _Text.Live()?.Color ?? Color.White;
        set
        {
            if (_Text.Live() is { } label)
                label.Color = value;
        }
    }

    public string? Text
    {
        get => _Text.Live()?.Text;
        set
        {
            if (_Text.Live() is { } label)
                label.Text = value ?? "";
        }
    }

    /// <param name="pulse">Shows the new text at the end of a pulse.</param>
    public void SetText(string text, bool pulse)
    {
        _textToSet = text;
        if (pulse)
            PulseOnce(ShowText);
        else
            ShowText();
    }

    /// <param name="onComplete">Called immediately if it is invisible, and also if it is hidden during a pulse.</param>
    public void PulseOnce(Action? onComplete = null)
    {
        SetWrap(ClipWrap.Once);
        Run(_Animation.PlayWithCallback()).Then(_ => onComplete?.Invoke());
    }

    public void PulseLoop()
    {
        if (!Object.ActiveInTree)
            return;
        SetWrap(ClipWrap.Loop);
        _Animation.Live()?.Play();
    }

    public void Stop()
    {
        if (!Object.ActiveInTree)
            return;
        SetWrap(ClipWrap.Once);
        _Animation.Live()?.Stop();
    }

    /// <summary>Counts from one number to another.</summary>
    public void Animate(int startAmount, int targetAmount, Action? onComplete, float duration, float delayStart = 0)
    {
        if (_Text.Live() is { } label)
            label.Animate(startAmount, targetAmount, onComplete, duration, delayStart);
        else
            onComplete?.Invoke();
    }

    // Reset the scale if it is hidden during a pulse.
    protected override void OnDisable() => _Animation.Live()?.Pose(null, 0);

    private void ShowText() => Text = _textToSet;

    private void SetWrap(ClipWrap wrap)
    {
        if (_Animation.Live()?.State() is { } state)
            state.Wrap = wrap;
    }
}
