using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row with a value before and after a change.</summary>
public class SummaryComparisonWidget : UIComponentBase
{
    public sealed class Config
    {
        public bool DidChange;
    }

    public const string ANIM_SUMMARY_COMPARISON_APPEAR = "SummaryStatGroupIn";
    public const string ANIM_SUMMARY_COMPARISON_NO_CHANGE = "SummaryStatGroupNoChangeIn";

    public Label? _MainText;
    public SceneObject _PreviousObjectContainer = null!;
    public SceneObject _CurrentObjectContainer = null!;

    [Stored] private SceneObject? _ComparisonContainer = null;
    [Stored] private ClipPlayer _Anim = null!;

    private bool _didChange;

    public void Init(Config config) => _didChange = config.DidChange;

    public void SetContainerActive(bool isActive) => _ComparisonContainer.SafeSetActive(isActive);

    public void PickAndPlayAnimation(Action? onComplete) =>
        Play(_didChange ? ANIM_SUMMARY_COMPARISON_APPEAR : ANIM_SUMMARY_COMPARISON_NO_CHANGE, usePool: true, onComplete);

    public void AnimateIn() => _Anim.Play(ANIM_SUMMARY_COMPARISON_APPEAR);

    public void PlayAnimation(string clip, Action? onComplete) => Play(clip, usePool: false, onComplete);

    private void Play(string clip, bool usePool, Action? onComplete) => _Anim.Play(clip, ending =>
    {
        if (ending == Ending.Finished)
            ServiceLocator.Get<IAudioManager>()?.PlayFromAudioBank("ui_counter_end", usePool);
        onComplete?.Invoke();
    });
}
