using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row with a value before and after a change. Every completion is called exactly once, also if nothing can be played.</summary>
public partial class SummaryComparisonWidget : UIComponentBase
{
    public sealed class Config
    {
        public bool DidChange;
    }

    public enum Anims
    {
        Appear = 0,
    }

    public const string ANIM_SUMMARY_COMPARISON_APPEAR = "SummaryStatGroupIn";
    public const string ANIM_SUMMARY_COMPARISON_NO_CHANGE = "SummaryStatGroupNoChangeIn";

    private const string APPEAR_SOUND = "ui_counter_end";

    public Label? _MainText;
    public SceneObject _PreviousObjectContainer = null!;
    public SceneObject _CurrentObjectContainer = null!;

    [Stored] private SceneObject? _ComparisonContainer = null;
    [Stored] private SceneObject? _Arrow = null;
    [Stored] private ClipPlayer? _Anim = null;

    private bool _didChange;

    public void Init(Config config) => _didChange = config.DidChange;

    /// <summary>For a value that stays as it is: it is written once, in the room of both.</summary>
    public void ShowPreviousAlone()
    {
        _PreviousObjectContainer.Rect!.AnchorMax = _CurrentObjectContainer.Rect!.AnchorMax;
        _Arrow.SafeSetActive(false);
        _CurrentObjectContainer.Active = false;
    }

    public void SetContainerActive(bool isActive) => _ComparisonContainer.SafeSetActive(isActive);

    /// <summary>Brings the row in, in the way that fits its change.</summary>
    public void PickAndPlayAnimation(Action? onComplete)
    {
        CountUp();
        Play(_didChange ? ANIM_SUMMARY_COMPARISON_APPEAR : ANIM_SUMMARY_COMPARISON_NO_CHANGE, usePool: true, onComplete);
    }

    public void AnimateIn() => _Anim?.Play(ANIM_SUMMARY_COMPARISON_APPEAR);

    public void PlayAnimation(string clip, Action? onComplete) => Play(clip, usePool: false, onComplete);

    /// <param name="queued">Without a callback, the clip waits for the end of the one that plays.</param>
    public void PlayAnimationWithOptions(string clip, bool queued, Action? callback)
    {
        if (_Anim != null && callback != null)
        {
            PlayAnimation(clip, callback);
            return;
        }

        UISounds.Play(APPEAR_SOUND);
        callback?.Invoke();
        if (queued)
            _Anim?.Queue(clip);
        else
            _Anim?.Play(clip);
    }

    /// <summary>Shows at once, and silently, how the running animation ends.</summary>
    public void Complete()
    {
        CompleteCount();
        if (_Anim?.Current is not { Clip: var clip })
            return;
        _Anim.Stop();
        _Anim.Pose(clip.Name, clip.Length);
    }

    private void Play(string clip, bool usePool, Action? onComplete)
    {
        if (_Anim == null)
        {
            onComplete?.Invoke();
            return;
        }

        _Anim.Play(clip, ending =>
        {
            if (ending == Ending.Finished)
                UISounds.Play(APPEAR_SOUND, usePool);
            onComplete?.Invoke();
        });
    }
}
