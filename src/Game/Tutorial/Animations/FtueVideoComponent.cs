/*
 * Plays the story's clip and fades its texts in and out. The owner sets OnAnimationComplete and
 * then calls PlayAnimation; the clip's closing event and StopAnimation both report through that
 * callback. Texts run beside the clip, each as a routine that shows a label, waits and hides it.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An animated story and its texts. Its clip ends with the event "AnimationComplete".</summary>
public sealed class FtueVideoComponent : UIComponentBase
{
    [Stored] private Label? _SubtitleLabel = null;
    [Stored] private Label? _IntroLabel = null;
    [Stored] private float _FadeInDuration = 0.5f;
    [Stored] private ClipPlayer? _AnimationComponent = null;

    public Action? OnAnimationComplete { get; set; }

    /// <returns>False if there is nothing to play.</returns>
    public bool PlayAnimation() => _AnimationComponent.Live()?.Play() == true;

    /// <summary>
    /// Without a live player the callback isn't invoked, so the caller must finish by itself, as
    /// SkipAnimation does.
    /// </summary>
    public void StopAnimation()
    {
        if (_AnimationComponent.Live() is not { } player)
            return;
        player.Stop();
        OnAnimationComplete?.Invoke();
    }

    [Handler]
    public void AnimationComplete() => OnAnimationComplete?.Invoke();

    /// <param name="duration">Seconds until it fades out.</param>
    public void ShowSubtitle(string id, float duration) => Run(ShowLabel(_SubtitleLabel, id, duration));

    /// <inheritdoc cref="ShowSubtitle"/>
    public void ShowIntroText(string id, float duration) => Run(ShowLabel(_IntroLabel, id, duration));

    public void ShowLabelAndUpdateText(Label? label, string id)
    {
        if (label.Live() is not { } shown)
            return;
        shown.Text = Texts.Localize(id);
        Fade(shown, 1);
    }

    public void HideLabel(Label? label)
    {
        if (label.Live() is { } shown)
            Fade(shown, 0);
    }

    protected override void OnStart()
    {
        _SubtitleLabel?.Alpha = 0;
        _IntroLabel?.Alpha = 0;
    }

    /// <summary>
    /// The wait begins together with the fade-in. With a duration of 3 and fades of 0.5 seconds,
    /// the text is full from 0.5 to 3 and gone at 3.5.
    /// </summary>
    private IEnumerator<Wait> ShowLabel(Label? label, string id, float duration)
    {
        ShowLabelAndUpdateText(label, id);
        yield return Wait.Seconds(duration);
        HideLabel(label);
    }

    /// <summary>
    /// Starts from the current alpha, so that a half-faded label doesn't jump.
    /// </summary>
    private void Fade(Label label, float alpha) => Tween.Number(label.Object, label.Alpha, alpha, _FadeInDuration, value => label.Alpha = value);
}
