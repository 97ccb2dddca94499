/*
 * Draws the siege panel, where a path through the enemy castle, the castle's level and the
 * attacker's talents are set, and starts the siege. Everything but the level and the override is
 * kept in _siegeInput, which the controls change in place and SaveSiege stores as JSON. The Edit
 * button of a room passes that room to OpenRoomEditor, which changes the same object. StartSiege
 * tidies the input before storing it and building the battle.
 */
using Brask.Client.Gamedata;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;
using static Brask.Simulation.SimInputCreator;

namespace Brask.Sarvik.DevTools;

// The siege panel: the path through the enemy castle and the attacker's talents.
public sealed partial class DebugGameSetupMenu
{
    private const int MAX_CASTLE_LEVEL = 30, MAX_PLAYER_TALENTS = 3;

    private SiegeV3Input _siegeInput = new();
    private string _siegeOverride = "";
    private int _siegeCastleLevel;
    private bool _siegeCollapse;

    private void DrawSiege()
    {
        using (Row())
        {
            DrawTitle("Siege", X - X12, Y24, White);
            _siegeCollapse = DrawCollapseButton(_siegeCollapse);
        }
        if (!_siegeCollapse)
        {
            DrawSiege_SiegePath();
            DrawSiege_PlayerTalents();
        }
        using (Row())
        {
            DrawSandboxSwitch(X4, Y16);
            DrawPrioritySwitches(X4, Y16);
            if (DrawButton("Start Siege", X4, Y16, Magenta))
                StartSiege();
        }
    }

    /// <summary>
    /// Zip pairs each room with the section choices at the same position and stops at the shorter
    /// of the two, so both must be in path order. The pairs are then reversed, which draws the last
    /// room at the top.
    /// </summary>
    private void DrawSiege_SiegePath()
    {
        DrawTitle("Enemy Castle", X, Y24, White);
        DrawCastleOptions();
        // The entry is at the bottom, as in the castle.
        foreach (var (room, sections) in _siegeInput.Rooms.Zip(SiegePathRules.GetChoices(gamedata)).Reverse())
            DrawPathRow(room, sections);
    }

    private void DrawCastleOptions()
    {
        using var row = Row();
        DrawTitle("Castle Level", X8, Y24, Cyan);
        // The field is redrawn from the number each time, so text that isn't a number, or an empty
        // field, counts as 0.
        int level = int.TryParse(DrawField($"{_siegeCastleLevel}", X8, Y24), out int typed) ? typed : 0;
        level += (DrawButton("-", X16, Y24, Cyan) ? -1 : 0) + (DrawButton("+", X16, Y24, Cyan) ? 1 : 0);
        // The limit is applied after typing and stepping: a typed 45 becomes 30, and "-" at 0
        // gives -1 and then 0.
        _siegeCastleLevel = Math.Clamp(level, 0, MAX_CASTLE_LEVEL);
        if (DrawButton("Reset", X16, Y24, Yellow))
            SiegePathRules.Reset_SiegePath(_siegeInput, gamedata);
        if (DrawButton("Save", X16, Y24, Yellow))
            SaveSiege();
    }

    private void DrawPathRow(SiegeRoomInput room, List<CastleSectionData> sections)
    {
        using var row = Row();
        foreach (var section in sections)
        {
            // Choosing another section changes only the room's id. Its defenders and talents stay,
            // and OpenRoomEditor later cuts them to the places that the new section has.
            if (DrawSwitch(section.ID, (X - X16) / sections.Count, Y24, section.ID == room.RoomID))
                room.RoomID = section.ID;
        }
        if (DrawButton("Edit", X16, Y24, Yellow))
            OpenRoomEditor(room);
    }

    private void DrawSiege_PlayerTalents()
    {
        DrawTitle("Player Talents", X, Y24, White);
        using var row = Row();
        for (int place = 0; place < MAX_PLAYER_TALENTS; place++)
        {
            var talents = _siegeInput.PlayerTalents;
            // A position past the end of the list gives null, which draws an "Add Talent" button.
            // New talents go to the end of the list, so after a click on the third button of an
            // empty list the talent appears in the first place.
            DrawTalentPlace(talents, talents.ElementAtOrDefault(place), SlotKind.AttackTalent, X3, Green);
        }
    }

    private void SaveSiege()
    {
        BenchPrefs.SetJson(BenchPrefs.SIEGE, _siegeInput);
        Prefs.Save();
    }

    private void StartSiege()
    {
        // Both clean-up steps change _siegeInput itself and come before the save, so the stored
        // siege is the one that gets fought.
        SiegePathRules.Update_SiegePath(_siegeInput);
        SiegePathRules.RemoveEmptyPlaces(_siegeInput);
        SaveSiege();
        Prefs.SetText(BenchPrefs.SIEGE_OVERRIDE, _siegeOverride);
        Prefs.SetInt(BenchPrefs.CASTLE_LEVEL, _siegeCastleLevel);
        StartBattle(GetSiegeConfig(_siegeInput, _siegeCastleLevel));
    }

    private CombatMode.CombatModeConfig GetSiegeConfig(SiegeV3Input castle, int castleLevel)
    {
        var config = BenchBattles.Siege(roster, castle, castleLevel, _siegeOverride);
        // The configuration gets the menu's scene here, so callers should build sieges through
        // this method and not through BenchBattles directly.
        config.SceneName = _sceneName;
        return config;
    }
}
