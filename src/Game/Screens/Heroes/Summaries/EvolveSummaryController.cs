/*
 * Shows the star of the new evolution and moves the experience bar, then hands over to the base
 * class's animations. FinishAnimations adds what belongs to the end: the clip for a perfect
 * evolution, and a text that says whether a skill is new.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary after an evolution, of heroes and idols.</summary>
public sealed class EvolveSummaryController : BaseSummaryController
{
    public const string ANIM_PERFECT_EVO_IN = "PerfectEvoIn";

    [Stored] private Label? _NoSkillUpgradeContainer = null;
    [Stored] private ClipPlayer? _PerfectAnim = null;

    /// <summary>
    /// An idol's answer comes from its game data, which must exist, and a hero's from the hero
    /// itself.
    /// </summary>
    private bool IsPerfect => IsIdol ? _currentMercenary.GetGameData()!.PerfectEvo : _currentMercenary.IsPerfectEvo;

    /// <summary>
    /// The level text and the base animations wait for ShowStar in both modes; the flag decides
    /// whether the bar waits for the star.
    /// </summary>
    public override void StartAnimations(Action? onComplete, bool sequence) => RunThen(ShowStar(sequence), () =>
    {
        _CharacterInfoWidget?.SetLevelText(_currentMercenary.Level);
        base.StartAnimations(onComplete, sequence);
    });

    public override void FinishAnimations(Action? onComplete, bool sequence)
    {
        if (IsPerfect && _PerfectAnim != null)
        {
            _PerfectAnim.Object.Active = true;
            _PerfectAnim.Play(ANIM_PERFECT_EVO_IN);
        }

        _NoSkillUpgradeContainer.SafeSetActive(!_hasUpgradedSkill);
        // A new skill replaces the label's text with its own name; the label's visibility is still
        // decided by the line above.
        if (FindNewSkill() is { } skill)
            _NoSkillUpgradeContainer.SafeSetText(LocalizeText("ID_SUMMARY_NEW_SKILL", LocalizeText(Gamedata.Skills.FindByPK(skill.Id)?.LocalizationName ?? "")));
        base.FinishAnimations(onComplete, sequence);
    }

    /// <summary>The new star appears, and the bar goes to what the experience means in the new evolution.</summary>
    private IEnumerator<Wait> ShowStar(bool sequence)
    {
        if (_CharacterInfoWidget is not { } info || Gamedata.Evolution.FindByPK(_currentMercenary.EvoId) is not { } stage)
            yield break;

        bool isStarDone = false, isBarDone = false;
        info.AnimateEvolution(() => isStarDone = true);
        if (sequence)
            yield return Wait.Until(() => isStarDone);
        info.AnimateExperienceBar(
            EnhancementPreview.GetProgress(stage, _currentMercenary.Level, _currentMercenary.Xp), () => isBarDone = true, _ExperienceBarTimeOverride);
        // Only the bar is awaited here: out of sequence, the star may still be moving when the
        // coroutine ends.
        yield return Wait.Until(() => isBarDone);
    }
}
