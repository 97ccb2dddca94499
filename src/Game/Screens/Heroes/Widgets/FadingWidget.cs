using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A part of a screen that fades in and out.</summary>
public abstract class FadingWidget : UIComponentBase
{
    private const string FADE_IN_ANIM = "SkillLevelUpIn";
    private const string FADE_OUT_ANIM = "SkillLevelUpOut";

    [Stored] private ClipPlayer? _Anim = null;
    [Stored] private OpacityGroup? _CanvasGroup = null;

    public void FadeInWidget() => _Anim?.Play(FADE_IN_ANIM);

    public void FadeOutWidget() => _Anim?.Play(FADE_OUT_ANIM);

    public bool HasAlpha() => GetAlpha() > 0;

    public bool CheckAlpha(int alpha) => _CanvasGroup != null && GetAlpha() == alpha;

    /// <returns>-1 without an opacity group.</returns>
    public float GetAlpha() => _CanvasGroup?.Alpha ?? -1;

    /// <summary>Ends a fade that is still running.</summary>
    public void SetAlpha(int alpha)
    {
        _Anim?.Stop();
        _CanvasGroup?.Alpha = alpha;
    }
}
