using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A progress value from 0 to 1 with a label, both of which can be animated.</summary>
public abstract class ProgressBase : UIComponentBase, ISkippable
{
    public Label? TextLabel;

    /// <summary>Ticks while the value counts up.</summary>
    public string audioBankId = "ui_progress";

    public bool audioBankAvailable;

    /// <summary>In seconds.</summary>
    public float AnimationTime = 2;

    private int playing;
    private bool _skip;

    public string SkipId => Object.Name;

    protected float Value { get; private set; }

    public bool IsPlaying() => playing > 0;

    /// <summary>The running animation jumps to its end in its next frame.</summary>
    public void Skip() => _skip = true;

    /// <param name="timeOverride">Seconds; 0: the usual time.</param>
    /// <param name="onComplete">Also called if it is hidden, which completes the animation.</param>
    public void Animate(float target, Action? onComplete = null, float timeOverride = 0)
    {
        if (!Object.ActiveInTree)
            SetValue(target);
        Run(MoveTo(target, GetDuration(timeOverride))).Then(_ => onComplete?.Invoke());
    }

    /// <summary>Counts in the label, such as from 3/10 to 8/10, while the bar follows.</summary>
    public void AnimateWithText(int current, int target, int max, Action? onComplete = null, float timeOverride = 0)
    {
        if (!Object.ActiveInTree)
            current = target;
        SetValue(Divide(current, max));
        SetText(Write(current, max));
        Run(CountTo(current, target, max, GetDuration(timeOverride))).Then(_ => onComplete?.Invoke());
    }

    protected static float Divide(float value, float by) => by != 0 ? value / by : 0;

    protected static string Write(int value, int max) => string.Create(CultureInfo.InvariantCulture, $"{value}/{max}");

    protected virtual void SetValue(float value) => Value = value;

    protected virtual void SetText(string text)
    {
        if (TextLabel.Live() is not { } label)
            return;
        if (IsPlaying() && audioBankAvailable && label.Text != text)
            PlayTick();
        label.Text = text;
    }

    /// <summary>Called for each frame of an animation without text.</summary>
    protected virtual void OnMoved(float value, bool isNew) => SetValue(value);

    /// <summary>Called after each frame of any animation.</summary>
    protected virtual void OnAnimated(float value)
    {
    }

    protected void PlayTick() => UISounds.Play(audioBankId);

    private float GetDuration(float timeOverride) => timeOverride > 0 ? timeOverride : AnimationTime;

    private IEnumerator<Wait> MoveTo(float target, float duration)
    {
        float start = Value;
        bool arrived = false;
        Begin();
        try
        {
            for (float elapsed = 0; elapsed <= duration;)
            {
                elapsed = Advance(elapsed, duration);
                float value = Ease.Lerp(start, target, PartOf(elapsed, duration));
                OnMoved(value, value != Value);
                OnAnimated(value);
                yield return Wait.Frame;
            }
            arrived = true;
        }
        finally
        {
            // If interrupted, jump to the end value.
            if (!arrived)
                SetValue(target);
            playing--;
        }
    }

    private IEnumerator<Wait> CountTo(int current, int target, int max, float duration)
    {
        // A bar that will be more than full arrives a little before the count.
        float barDuration = target > max && target != current ? duration - Math.Abs(target - max) / (float)(target - current) : duration;
        float start = Value;
        int shown = current;
        bool arrived = false;
        Begin();
        try
        {
            for (float elapsed = 0; elapsed <= duration;)
            {
                elapsed = Advance(elapsed, duration);
                SetValue(Ease.Lerp(start, Divide(target, max), PartOf(elapsed, barDuration)));
                int count = (int)Ease.Lerp(current, target, PartOf(elapsed, duration));
                if (count != shown)
                    SetText(Write(shown = count, max));
                OnAnimated(Value);
                yield return Wait.Frame;
            }
            arrived = true;
        }
        finally
        {
            if (!arrived)
            {
                SetValue(Divide(target, max));
                SetText(Write(target, max));
            }
            playing--;
        }
    }

    private void Begin()
    {
        // A skip that came too late for the last animation is not meant for this one.
        if (playing++ == 0)
            _skip = false;
    }

    private static float PartOf(float elapsed, float duration) => duration > 0 ? elapsed / duration : 1;

    private float Advance(float elapsed, float duration)
    {
        if (_skip)
            elapsed = duration;
        _skip = false;
        return elapsed + Clock.Delta;
    }
}
