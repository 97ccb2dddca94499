/*
 * Fills a window with one cell per skill, each in a prepared place, and reports the player's pick.
 * Init keeps the list and the callback and builds the cells; ReplaceSkill later reads that same
 * list by index, so the number a place sends must match its position in the list. Before Init the
 * list is empty and ReplaceSkill refuses any index.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose one of several skills, each in a place of its own.</summary>
public sealed class SkillUnequipController : SarvikWindowController
{
    [Stored] private List<Transform> _ReplaceSkills = [];

    private List<MercenarySkill> _skills = [];
    private Action<MercenarySkill>? _onSelect;

    public void Init(List<MercenarySkill> skills, Action<MercenarySkill>? onSelect)
    {
        (_skills, _onSelect) = (skills, onSelect);
        foreach (var (i, skill) in skills.Index())
        {
            // With 3 places and 4 skills, i = 3 logs the error and ends the loop; the three cells
            // already built stay.
            if (i >= _ReplaceSkills.Count)
            {
                LogManager.LogError("Invalid transforms for replace skills: " + i);
                return;
            }
            if (UIPrefabsManager.Load<SkillInfoWidget>(Const.CHARACTER_SKILL_WIDGET_PREFAB) is not { } cell)
                continue;
            cell.Object.SetParent(_ReplaceSkills[i].Object);
            cell.Init(new() { MercenarySkill = skill });
        }
    }

    [Handler]
    public void ReplaceSkill(int index)
    {
        if (index < 0 || index >= _skills.Count)
        {
            LogManager.LogError("Invalid index: " + index);
            return;
        }
        _onSelect?.Invoke(_skills[index]);
        Close();
    }
}
