using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A value between two arrows that step through others.</summary>
public abstract class ArrowSelectorController : Component
{
    public const string CLIP_IDLE = "ArrowSelectorIdle";
    public const string CLIP_SLIDE_LEFT = "ArrowSelectorSlideLeft";
    public const string CLIP_SLIDE_RIGHT = "ArrowSelectorSlideRight";

    [Stored] protected ClipPlayer? _ArrowSelectorAnimator;
    [Stored] protected Label? _CurrentOptionText;

    /// <summary>The old value slides away and the new one in. The clips say when it changes, by calling <see cref="ChangeValue"/>.</summary>
    [Stored] protected bool _AnimateOut = true;

    /// <summary>With {0} for the value; empty: the value alone.</summary>
    [Stored] protected string _TextFormat = "{0}";

    protected string _currentOption = "";
    private Action? _onValueChanged;

    [Handler]
    public void NextArrowClicked() => IncreaseSelection();

    [Handler]
    public void PreviousArrowClicked() => DecreaseSelection();

    [Handler]
    public void ChangeValue()
    {
        UpdateLabel();
        OnValueChanged();
    }

    public void OnValueChanged() => _onValueChanged?.Invoke();

    public void SetOnValueChanged(Action? callback) => _onValueChanged = callback;

    public virtual void UpdateLabel()
    {
        if (_CurrentOptionText.Live() is { } label)
            label.Text = _TextFormat.Length == 0 ? _currentOption : string.Format(CultureInfo.CurrentCulture, _TextFormat, _currentOption);
    }

    // If hidden during a slide, apply the new value immediately.
    protected override void OnDisable()
    {
        _ArrowSelectorAnimator.Live()?.Pose(CLIP_IDLE, 0);
        UpdateLabel();
    }

    protected virtual void IncreaseSelection() => Slide(CLIP_SLIDE_LEFT);

    protected virtual void DecreaseSelection() => Slide(CLIP_SLIDE_RIGHT);

    private void Slide(string clip)
    {
        if (_AnimateOut && _ArrowSelectorAnimator.Live() is { } animator && animator.Play(clip))
            animator.Queue(CLIP_IDLE);
        else
            ChangeValue();
    }
}
