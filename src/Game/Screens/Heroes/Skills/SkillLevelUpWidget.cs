using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The banner that tells how many skill levels the chosen upgrade brings.</summary>
public sealed class SkillLevelUpWidget : FadingWidget
{
    [Stored] private Label? _SkillLevelUpText = null;

    /// <param name="maxLevel">The hero's skills can't take all these levels.</param>
    public void SetSkillLevelUpText(int levels, bool maxLevel)
    {
        if (levels > 0)
            _SkillLevelUpText.SafeSetText(
                maxLevel ? LocalizeText("ID_SKILL_LEVEL_UP_MAX_TEXT")
                : levels == 1 ? LocalizeText("ID_SINGLE_SKILL_LEVEL_UP_TEXT", levels)
                : LocalizeText("ID_MULTI_SKILL_LEVEL_UP_TEXT", levels));
    }
}
