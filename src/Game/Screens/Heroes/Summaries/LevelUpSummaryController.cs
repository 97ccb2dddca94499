using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What lies between the hero's details and the summary of an upgrade.</summary>
public sealed class LevelUpSummaryController : UIComponentBase
{
    public enum Anims
    {
        Idle = 0,
        FadeIn = 1,
        FadeOut = 2,
    }

    public const string ANIM_CHARACTER_LEVELUP_IDLE = "Idle";
    public const string ANIM_CHARACTER_LEVELUP_FADEIN = "CharacterSummaryIn";
    public const string ANIM_CHARACTER_LEVELUP_FADEOUT = "CharacterSummaryOut";

    [Stored] private ClipPlayer? _Anim = null;

    /// <param name="onComplete">Also called if nothing can be played.</param>
    public void FadeInScreen(Action? onComplete) => Play(ANIM_CHARACTER_LEVELUP_FADEIN, onComplete);

    /// <param name="onComplete">Also called if nothing can be played.</param>
    public void FadeOutScreen(Action? onComplete) => Play(ANIM_CHARACTER_LEVELUP_FADEOUT, onComplete);

    private void Play(string clip, Action? onComplete)
    {
        if (_Anim != null)
            _Anim.Play(clip, _ => onComplete?.Invoke());
        else
            onComplete?.Invoke();
    }
}
