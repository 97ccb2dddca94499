using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The badge that announces a perfect evolution.</summary>
public sealed class PerfectEvoWidget : UIComponentBase
{
    public enum Anims
    {
        FadeIn = 0,
        FadeOut = 1,
    }

    public const string ANIM_SKILL_LEVELUP_FADEOUT = "SkillLevelUpOut";
    public const string ANIM_SKILL_LEVELUP_FADEIN = "SkillLevelUpIn";

    [Stored] private ClipPlayer? _Anim = null;
    [Stored] private OpacityGroup? _CanvasGroup = null;

    public void FadeInWidget() => _Anim?.Play(ANIM_SKILL_LEVELUP_FADEIN);

    public void FadeOutWidget() => _Anim?.Play(ANIM_SKILL_LEVELUP_FADEOUT);

    public void SetAlpha(int alpha) => _CanvasGroup?.Alpha = alpha;

    /// <returns>-1 without a group.</returns>
    public float GetAlpha() => _CanvasGroup?.Alpha ?? -1;

    public bool HasAlpha() => GetAlpha() > 0;

    public bool CheckAlpha(int alpha) => _CanvasGroup?.Alpha == alpha;
}
