/*
 * Replays the gained experience on the hero's bar before or beside the base class's animations.
 * FillExperience walks from the old level to the new one, filling and emptying the bar, and ends
 * at the current progress. In sequence the base animations start after it, otherwise at the same
 * time.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary after an enhancement: the experience fills the bar, a full one for each level gained.</summary>
public sealed class EnhanceSummaryController : BaseSummaryController
{
    [Stored] private SceneObject? _NoSkillUpgradeContainer = null;

    public override void StartAnimations(Action? onComplete, bool sequence)
    {
        if (sequence)
        {
            RunThen(FillExperience(), () => base.StartAnimations(onComplete, sequence));
            return;
        }

        Run(FillExperience());
        base.StartAnimations(onComplete, sequence);
    }

    public override void FinishAnimations(Action? onComplete, bool sequence)
    {
        _CharacterInfoWidget?.SetMaxLevelLabelActive(true);
        _NoSkillUpgradeContainer.SafeSetActive(!_hasUpgradedSkill);
        base.FinishAnimations(onComplete, sequence);
    }

    private IEnumerator<Wait> FillExperience()
    {
        if (_CharacterInfoWidget is not { } info || Gamedata.Evolution.FindByPK(_oldMercenary.EvoId) is not { } stage)
            yield break;

        int newLevel = _currentMercenary.Level;
        float progress = EnhancementPreview.GetProgress(stage, newLevel, _currentMercenary.Xp);
        // The time is shared among the gained levels: 1.5 seconds and 3 levels give 0.5 for each
        // fill. Max keeps the divisor at 1 when no level was gained, so the single fill takes the
        // whole time.
        float seconds = _ExperienceBarTimeOverride / Math.Max(1, newLevel - _oldMercenary.Level);
        _isPlaying = true;
        for (int level = _oldMercenary.Level; level < newLevel;)
        {
            yield return Fill(info, 1, seconds);
            // A skip is read after the running fill and jumps to the new level, which ends the
            // loop.
            level = _skip ? newLevel : level + 1;
            info.SetLevelText(level);
            // At the evolution's maximum level the bar stays full, since no further experience
            // follows.
            if (level < stage.MaxLevel)
                info.SetExperienceBar(0);
        }

        yield return Fill(info, progress, seconds);
        info.AnimateExperienceLevelText(null);
        if (newLevel < stage.MaxLevel)
            info.SetLevelPercentageText(string.Create(CultureInfo.InvariantCulture, $"{EnhancementPreview.ToPercent(progress)}%"));
        else
            info.SetMaxLevelText();
        _isPlaying = false;
    }

    /// <summary>
    /// Turns the bar's callback into something the coroutine can wait for.
    /// </summary>
    private static Wait Fill(CharacterInfoWidget info, float progress, float seconds)
    {
        bool isDone = false;
        info.AnimateExperienceBar(progress, () => isDone = true, seconds);
        return Wait.Until(() => isDone);
    }
}
