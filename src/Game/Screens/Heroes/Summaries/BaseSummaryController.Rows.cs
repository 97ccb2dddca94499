/*
 * Sets a hero's values from before an upgrade against the present ones, and finds the skill that
 * an evolution opens. Init stores both heroes, then adds the stat rows and the skill rows, which
 * gather in the shared rows for the animations. AnimateInSequence runs PresentNewSkill once those
 * have played. Both heroes must be set first, since they are read here without a null check.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvec.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

// The rows: level, stats, might and skills.
public partial class BaseSummaryController
{
    [Stored] private SceneObject? _StatsContainer = null;
    [Stored] private SceneObject? _SkillsContainer = null;

    private readonly ComparisonRows rows = new();

    /// <summary>At least one skill has risen.</summary>
    protected bool _hasUpgradedSkill { get; private set; }

    /// <returns>An empty row with the usual looks.</returns>
    protected static SummaryComparisonWidget? LoadComparisonWidget(SceneObject container)
    {
        var row = UIPrefabsManager.Load<SummaryComparisonWidget>(Const.CHARACTER_COMPARISON_PREFAB);
        row?.Object.SetParent(container);
        return row;
    }

    private void AddStatRows(bool withLevel)
    {
        // If either hero yields no stats data, the level and might rows are left out too.
        if (_StatsContainer == null || _oldMercenary.CreateStatsData() is not { } before || _currentMercenary.CreateStatsData() is not { } after)
            return;

        if (withLevel)
            AddNumbers(_oldMercenary.Level, _currentMercenary.Level, level => LocalizeText(LEVEL_FORMAT, level));
        var oldStats = MercenaryStatsData.CreateMercenaryFilteredStatObjects(before, StatNames);
        var newStats = MercenaryStatsData.CreateMercenaryFilteredStatObjects(after, StatNames);
        // Zip pairs by position, so it relies on both lists following the one order of StatNames;
        // the label's icon comes from the present stat.
        foreach (var (old, current) in oldStats.Zip(newStats))
            AddNumbers(old.StatValue, current.StatValue, value => $"{MercenaryData.StatIconPaths[current.StatType]} {value:N0}");
        AddNumbers(MightUtility.GetMight(_oldMercenary, null), MightUtility.GetMight(_currentMercenary, null), might => $"{Const.INLINE_ICON_MIGHT} {might:N0}");
    }

    private void AddNumbers(int old, int current, Func<int, string> write)
    {
        if (LoadComparisonWidget(_StatsContainer!) is not { } row)
            return;
        // Only a rise counts as a change: 120 to 135 is marked, 120 to 120 or to 110 is not,
        // though the row is still added.
        row.SetupNumbers(old, current, write, didChange: old < current);
        rows.Add(row);
    }

    /// <summary>An upgrade never takes skills away, and the awakened skills take the places of the former ones.</summary>
    private void AddSkillRows()
    {
        if (_SkillsContainer == null)
            return;
        foreach (var (old, current) in _oldMercenary.Skills.Zip(_currentMercenary.Skills))
        {
            // The level is tested first, so no row is loaded for a skill that stayed the same: 3
            // to 3 is passed over, 3 to 4 gets a row.
            if (current.Level <= old.Level || LoadComparisonWidget(_SkillsContainer) is not { } row)
                continue;
            // Nothing resets this, and it stays false for an idol, for whom Init skips the rows.
            _hasUpgradedSkill = true;
            row.Init(new() { DidChange = true });
            AddSkill(old, row._PreviousObjectContainer);
            AddSkill(current, row._CurrentObjectContainer)?.SetValueTextColor(Palette.Get("gain"));
            row.SetContainerActive(false);
            rows.Add(row);
        }
    }

    /// <summary>
    /// An id without game data still gives a widget with its level, but with no name or icon of its
    /// own; null means that the prefab did not load.
    /// </summary>
    private SummarySkillWidget? AddSkill(MercenarySkill skill, SceneObject container)
    {
        if (UIPrefabsManager.Load<SummarySkillWidget>(Const.CHARACTER_SUMMARY_SKILL_PREFAB) is not { } widget)
            return null;
        var data = Gamedata.Skills.FindByPK(skill.Id);
        widget.Object.SetParent(container);
        widget.Init(new()
        {
            SkillName = LocalizeText(data?.LocalizationName ?? ""),
            SkillLevel = LocalizeText(LEVEL_FORMAT, skill.Level),
            SkillIcon = Const.SKILL_ICONS_DIR + data?.Icon,
        });
        return widget;
    }

    /// <returns>The skill that the evolution lets the hero use, if it brings one.</returns>
    protected MercenarySkill? FindNewSkill()
    {
        int count = CountUsableSkills(_currentMercenary);
        // From 2 usable skills to 3, the new one is at index 2, so the list must be in the order
        // of unlocking. Only the last is returned if several open at once, and null if the list is
        // shorter than the count.
        return IsIdol || count <= CountUsableSkills(_oldMercenary) ? null : _currentMercenary.Skills.ElementAtOrDefault(count - 1);
    }

    /// <summary>The player meets a new skill before going on.</summary>
    private IEnumerator<Wait> PresentNewSkill()
    {
        if (FindNewSkill() is not { } skill)
            yield break;

        bool isDone = false;
        var popup = WindowsManager.Open<SkillUnlockWindowController>(Const.CHARACTER_SKILL_UNLOCK_WINDOW_PREFAB, UILayer.POPUP);
        popup?.Init(new() { SkillName = skill.Id, Level = skill.Level }, () => isDone = true);
        // The second condition ends the wait when the popup could not be opened or is gone without
        // calling back; otherwise the summary would hang here.
        yield return Wait.Until(() => isDone || popup.Live() == null);
    }

    /// <summary>
    /// An evolution without an entry or a skill list counts all of the hero's skills as usable.
    /// </summary>
    protected int CountUsableSkills(UserMercenary hero) => Gamedata.Evolution.FindByPK(hero.EvoId)?.SkillsAvailable?.Count ?? hero.Skills.Count;
}
