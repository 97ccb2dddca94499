/*
 * Turns missions into a flat list of text lines and feeds them to a scroll view. Init filters,
 * sorts and expands the missions into _cellConfigs, then makes itself the view's delegate; the
 * view asks for the count, the path and the content of each cell by index. The static Format
 * methods build the texts, and MissionObjectiveInfoView uses them too.
 */
using System.Numerics;
using Brask.Pellam;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lists the room's missions: as a banner before the fight, or as a popup over the paused battle.</summary>
public sealed class MissionObjectivesScreenController : WindowController, IScrollViewDelegate
{
    /// <summary>
    /// Height added for each line beyond _LineCount: with room for 3, a list of 5 makes the banner
    /// 100 taller.
    /// </summary>
    private const float LINE_HEIGHT = 50;

    /// <summary>If there is one, the window closes when it has played.</summary>
    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private UILevelDataView? _LevelDataView = null;
    [Stored] private bool _IsIntroPopup = false;

    /// <summary>Lines for which the banner has room; it grows upwards for more.</summary>
    [Stored] private int _LineCount = 0;

    /// <summary>A line shows its objective, or else its mission.</summary>
    private List<(SimMission Mission, SimObjective? Objective)> _cellConfigs = [];

    public static string FormatObjectiveText(SimObjective objective) =>
        Texts.Localize(objective.Config.LocText ?? "", objective.ObjectiveCountString, objective.Config.Value);

    /// <summary>
    /// Prefers the mission's own status text, then the first objective that has a text, and gives
    /// an empty string if there is neither.
    /// </summary>
    public static string FormatMissionInProgressText(SimMission mission)
    {
        if (!string.IsNullOrEmpty(mission.Config.LocStatus))
            return Texts.Localize(mission.Config.LocStatus, mission.CompleteCount, mission.Objectives.Count);
        return mission.Objectives.Find(objective => !string.IsNullOrEmpty(objective.Config.LocText)) is { } first ? FormatObjectiveText(first) : "";
    }

    public static string FormatMissionCompleteText(SimMission mission) => string.IsNullOrEmpty(mission.Config.LocTitle)
        ? FormatMissionInProgressText(mission)
        : Texts.Localize(mission.Config.LocTitle, mission.CompleteCount, mission.Config.Objectives.Count);

    public void Init(Config config)
    {
        if (Gamedata.ChapterLevels.FindByPK(config.LevelDataID) is { } level)
            _LevelDataView?.Init(new() { LevelData = level });
        // The list must be complete before the scroll view gets its delegate, as the cells are
        // read from it. OrderBy is stable, so missions with the same SortIndex keep the order of
        // the config.
        _cellConfigs = [.. config.Missions.Where(IsListed).OrderBy(mission => mission.Config.SortIndex).SelectMany(GetLines)];
        if (_IsIntroPopup)
            Rect.SizeDelta += new Vector2(0, LINE_HEIGHT * Math.Max(0, _cellConfigs.Count - _LineCount));
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        // A banner without lines closes at once instead of playing its animation. An empty popup
        // doesn't take this path.
        if (_IsIntroPopup && _cellConfigs.Count == 0)
            Close();
        else if (_Animation != null)
            Run(_Animation.PlayWithCallback(Close));
    }

    public bool IsFinished() => IsClosing;

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => Const.MISSION_OBJECTIVE_CELL;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var (mission, objective) = _cellConfigs[index];
        var view = cell.Get<MissionObjectiveInfoView>();
        if (objective != null)
            view?.ObjectiveUpdate(objective);
        else
            view?.MissionUpdate(mission);
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        Close();
    }

    /// <summary>
    /// A mission gives zero or more lines: its own first, if it may be shown, then one for each
    /// objective that may.
    /// </summary>
    private static IEnumerable<(SimMission, SimObjective?)> GetLines(SimMission mission)
    {
        if (mission.CanShowOnPopUp())
            yield return (mission, null);
        foreach (var objective in mission.Objectives.Where(objective => objective.CanShowOnPopup()))
            yield return (mission, objective);
    }

    /// <summary>
    /// The banner shows a mission unless its config hides it, while the popup shows it only if its
    /// config asks for that.
    /// </summary>
    private bool IsListed(SimMission mission) => !mission.Removed && (_IsIntroPopup ? !mission.Config.HideOnIntroUI : mission.Config.ShowOnUI);

    public sealed class Config : WindowConfig
    {
        public string LevelDataID = "";
        public List<SimMission> Missions = [];
    }
}
