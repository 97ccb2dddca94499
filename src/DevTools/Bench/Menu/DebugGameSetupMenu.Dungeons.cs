/*
 * Draws the dungeon panel, its dungeon picker and its picker for an override level. The panel
 * opens the pickers as sub-screens; the dungeon picker reports through a callback, while the
 * override picker writes _overrideLevel directly. Favourite dungeons are kept in _favLevels and
 * stored again after each change. StartDungeon stores both choices and then builds the battle from
 * the roster.
 */
using System.Numerics;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The dungeon panel with its two pickers.
public sealed partial class DebugGameSetupMenu
{
    private string _dungeonLevel = "";
    /// <summary>
    /// Empty means no override. Unlike the dungeon, it may stay empty when the battle starts.
    /// </summary>
    private string _overrideLevel = "";
    private string _gamedataDungeonFilter = "";
    private string _localDungeonFilter = "";
    /// <summary>
    /// Separate from _optionscroll because both lists are on screen together and would otherwise
    /// scroll as one.
    /// </summary>
    private Vector2 localScroll;
    private List<string> _favLevels = [];

    private void DrawDungeon()
    {
        using (Row())
        {
            if (DrawButton(_dungeonLevel != "" ? _dungeonLevel : "<Select Dungeon>", 3 * X4, Y8, Magenta))
                OpenSubScreen(OptionsMode.DUNGEON_LEVEL_OPTIONS);
            using (Column())
                DrawPrioritySwitches(X4, Y16);
        }
        DrawSandboxSwitch(X, Y16);
        if (DrawButton(_overrideLevel != "" ? _overrideLevel : "<Select Override Level>", X, Y16, Orange))
            OpenSubScreen(OptionsMode.DUNGEON_OVERRIDE_LEVEL_OPTIONS);
        // Only the dungeon is a condition for starting; the override level is not checked.
        if (DrawStartButton("Start Dungeon", enabled: _dungeonLevel != ""))
            StartDungeon(_dungeonLevel);
    }

    private void StartDungeon(string dungeonId)
    {
        Prefs.SetText(BenchPrefs.DUNGEON, dungeonId);
        Prefs.SetText(BenchPrefs.OVERRIDE_SCENE, _overrideLevel);
        StartBattle(BenchBattles.Dungeon(roster, dungeonId, _overrideLevel));
    }

    private void DrawDungeonLevelSelect(Action<string> pick)
    {
        using (Row())
        {
            DrawGamedataDungeons(pick);
            DrawLocalDungeons();
        }
        using (Row())
        {
            DrawBackButton(X2, Y12);
            // Clearing sends an empty id through the same callback as a real choice, so the
            // callback has to accept "" as "nothing chosen".
            if (DrawButton("Clear", X2, Y12, Red))
            {
                pick("");
                CloseSubScreen();
            }
        }
    }

    private void DrawGamedataDungeons(Action<string> pick)
    {
        using var column = Column();
        DrawTitle("Gamedata", X2, Y16, Cyan);
        _gamedataDungeonFilter = DrawField(_gamedataDungeonFilter, X2, Y12);
        using var scroll = Scroll(ref _optionscroll, X2, Y - Y16 - Y6);
        // Loops over a copy because the star in DrawDungeonChoice adds to or removes from
        // _favLevels while the rows are drawn, which would make a loop over the list itself throw.
        // Favourites ignore the filter, and a favourite that matches it appears again in the white
        // list below.
        foreach (string id in _favLevels.ToArray())
            DrawDungeonChoice(id, Yellow, pick);
        // A missing id becomes "" so that Contains can't fail on null. The match is
        // case-sensitive, and an empty filter lets every id through.
        foreach (string id in gamedata.Dungeons.Items.Select(dungeon => dungeon.DungeonID ?? "").Where(id => id.Contains(_gamedataDungeonFilter)))
            DrawDungeonChoice(id, White, pick);
    }

    // The list stays empty: nothing defines dungeons on the device.
    private void DrawLocalDungeons()
    {
        using var column = Column();
        DrawTitle("Local", X2, Y16, Cyan);
        _localDungeonFilter = DrawField(_localDungeonFilter, X2, Y12);
        using var scroll = Scroll(ref localScroll, X2, Y - Y16 - Y6);
    }

    private void DrawDungeonChoice(string id, Color color, Action<string> pick)
    {
        using var row = Row();
        if (DrawButton(id, X2 - X10, Y12, color))
        {
            pick(id);
            CloseSubScreen();
        }
        // The star is lit for favourites. A click on it toggles: Remove returns false when the id
        // wasn't in the list, and only then is it added.
        if (!DrawButton("*", X20, Y12, _favLevels.Contains(id) ? Yellow : White))
            return;
        if (!_favLevels.Remove(id))
            _favLevels.Add(id);
        SaveFavouriteLevels();
    }

    /// <summary>
    /// The ids are joined with commas, for example "a,b", so the format holds only while no id
    /// contains a comma.
    /// </summary>
    private void SaveFavouriteLevels() => Prefs.SetText(BenchPrefs.FAVOURITES, string.Join(',', _favLevels));

    private void DrawCombatLevelSelect()
    {
        // Without a LevelInfoList instance the whole chain yields null and the list is empty.
        // Entries with a null value are left out, so they can't be picked.
        var scenes = LevelInfoList.Instance?.levelInfoList.Where(entry => entry.Value != null).Select(entry => entry.Key) ?? [];
        // The empty name put in front is shown as <None> and is the way to drop an override.
        DrawPickList(scenes.Prepend(""), scene => scene != "" ? scene : "<None>", scene => _overrideLevel = scene, Y - Y12, Cyan);
        DrawBackButton(X, Y12);
    }
}
