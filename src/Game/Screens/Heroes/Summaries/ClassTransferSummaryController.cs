using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The summary after an awakening: it ends with the skills that the hero has now.</summary>
public sealed class ClassTransferSummaryController : BaseSummaryController
{
    [Stored] private SceneObject? _NewSkillsContainer = null;

    public override void FinishAnimations(Action? onComplete, bool sequence)
    {
        if (_NewSkillsContainer != null)
        {
            int usable = CountUsableSkills(_currentMercenary);
            foreach (var (index, skill) in _currentMercenary.Skills.Index())
            {
                if (UIPrefabsManager.Load<SummarySkillCell>(Const.CHARACTER_SUMMARY_SKILL_UPGRADE_CELL_PREFAB) is not { } cell)
                    continue;
                cell.Object.SetParent(_NewSkillsContainer);
                cell.Init(new() { MercenarySkill = skill, Locked = index >= usable });
            }
        }

        base.FinishAnimations(onComplete, sequence);
    }

    /// <summary>There is no hero info in this summary.</summary>
    protected override void SetCharacterInfoWidget()
    {
    }
}
