using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A stat that moves.</summary>
public class StatWidgetBaseController : Component
{
    /// <summary>The sound of a count-up; empty for none.</summary>
    public string AudioBankProgressId = "ui_progress";

    [Stored] protected ClipPlayer? _Animation;

    public virtual void PlayIntro(Action? onComplete)
    {
        if (_Animation != null)
            _Animation.Play(null, _ => onComplete?.Invoke());
        else
            onComplete?.Invoke();
    }

    /// <param name="queued">Waits for the running clip. With a callback it never waits.</param>
    public static void PlayAnimationWithOptions(ClipPlayer? animation, string name, bool queued, Action? callback)
    {
        if (animation == null)
            callback?.Invoke();
        else if (callback != null)
            animation.Play(name, _ => callback());
        else if (queued && animation.IsPlaying())
            animation.Queue(name);
        else
            animation.Play(name);
    }
}
