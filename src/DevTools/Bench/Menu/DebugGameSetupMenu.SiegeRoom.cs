/*
 * Edits one castle room: its affinity, defenders, talents and leader perks. OpenRoomEditor must
 * come first, as it sets the room, looks up its dungeon and cuts the lists to the places that the
 * section offers. The controls then work on the room object that belongs to _siegeInput, so
 * changes count at once and Close only leaves the screen and stores the siege. The defender and
 * talent pickers likewise write into the entry whose Edit button opened them.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;
using static Brask.Simulation.SimInputCreator;

namespace Brask.Sarvik.DevTools;

// The editor of one room of the enemy castle, and the pickers of its defenders and talents.
public sealed partial class DebugGameSetupMenu
{
    // The types of the talent-slot table.
    private enum SlotKind
    {
        /// <summary>
        /// The numbers are compared with the Type column of the slot table and written to
        /// TalentInput.Slot, which is stored with the siege. Changing one would make saved talents
        /// count as another kind.
        /// </summary>
        Defender = 0,
        Talent = 1,
        LeaderPerk = 3,
        AttackTalent = 4,
    }

    private ILookup<SlotKind, CastleTalentData> _talentSlotDict = null!;
    /// <summary>
    /// Set only while the editor is open. DrawSiege_EditRoom relies on it not being null.
    /// </summary>
    private SiegeRoomInput? _editRoomInput;
    /// <summary>
    /// Refers to the defender in the room's list, not to a copy, so the picker's choice needs no
    /// writing back.
    /// </summary>
    private SimMercenaryModle _editSimMercenaryModel = new();
    private TalentInput _editTalentInput = new();
    private SlotKind _optionTalentType;

    // Looked up once: a section may draw its dungeon at random.
    private string editedDungeonId = "";

    // The same for all columns, so that their titles line up.
    private static float PlacesHeight => Y2;

    private void OpenRoomEditor(SiegeRoomInput room)
    {
        _editRoomInput = room;
        editedDungeonId = gamedata.CastleSections.FindByPK(room.RoomID)?.GetDungeonID(0) ?? "";
        // The section may have changed since the room was last edited. With three places and five
        // defenders, the first three stay.
        room.Mercenaries = [.. room.Mercenaries.Take(CountPlaces(room, SlotKind.Defender))];
        // Limits each kind on its own, since talents and leader perks share one list. With two
        // talent places and one perk place, T1, L1, T2, T3 becomes T1, T2, L1: the kinds are
        // grouped, but the order within a kind is kept. A kind without places disappears.
        room.Talents = [.. room.Talents.GroupBy(talent => talent.Slot).SelectMany(kind => kind.Take(CountPlaces(room, (SlotKind)kind.Key)))];
        OpenSubScreen(OptionsMode.SIEGE_ROOM_OPTIONS);
    }

    /// <summary>
    /// The number of places isn't stored with the room; it is the number of rows in the slot table
    /// for this section and kind.
    /// </summary>
    private int CountPlaces(SiegeRoomInput room, SlotKind kind) =>
        gamedata.CastleTalentSlots.Items.Count(slot => slot.Section == room.RoomID && slot.Type == (int)kind);

    private void DrawSiege_EditRoom()
    {
        var room = _editRoomInput!;
        DrawTitle($"Room ID: {room.RoomID}", X, Y16, White);
        DrawTitle($"Dungeon ID: {editedDungeonId}", X, Y16, White);
        DrawAffinity(room);
        using (Row())
        {
            DrawDefenders(room);
            DrawRoomTalents(room, SlotKind.Talent, "Talents", Cyan);
            DrawRoomTalents(room, SlotKind.LeaderPerk, "Leader Perks", Magenta);
        }
        DevGui.FlexibleSpace();
        if (!DrawButton("Close", X, Y16, Red))
            return;
        _editRoomInput = null;
        CloseSubScreen();
        SaveSiege();
    }

    private static void DrawAffinity(SiegeRoomInput room)
    {
        DrawTitle("Affinity", X, Y16, Yellow);
        using var row = Row();
        int step = DrawButton("<<", X8, Y16, Yellow) ? -1 : 0;
        DrawTitle($"{(SimMercenaryData.AffinityTypes)room.RoomAffinity}", X - X4, Y16, Yellow);
        step += DrawButton(">>", X8, Y16, Yellow) ? 1 : 0;
        // Both ends are stops, so the affinity doesn't wrap around. The clamp runs at each drawing
        // and also brings a stored value outside the range back into it.
        room.RoomAffinity = Math.Clamp(room.RoomAffinity + step, SiegePathRules.AFFINITY_ENUM_MIN, SiegePathRules.AFFINITY_ENUM_MAX);
    }

    private void DrawDefenders(SiegeRoomInput room)
    {
        int places = CountPlaces(room, SlotKind.Defender);
        if (places == 0)
            return;
        using var column = Column(X3, PlacesHeight);
        DrawTitle("Mercenaries", X3, Y16, Green);
        for (int place = 0; place < places; place++)
        {
            using var row = Row();
            // The list is read again for each place, so after a removal the next defender moves up
            // within the same pass. Past the end the result is null and the place offers "Add
            // Defender".
            if (room.Mercenaries.ElementAtOrDefault(place) is { } defender)
                DrawFilledPlace(defender.GID, X3, Green, () => EditDefender(defender), () => room.Mercenaries.Remove(defender));
            else if (DrawButton("Add Defender", X3, Y16, Green))
                room.Mercenaries.Add(new SimMercenaryModle { Level = 1, EvoId = "evo_1" });
        }
    }

    /// <summary>Talents and leader perks share the room's list; their slot kind tells them apart.</summary>
    private void DrawRoomTalents(SiegeRoomInput room, SlotKind kind, string title, Color color)
    {
        int places = CountPlaces(room, kind);
        if (places == 0)
            return;
        using var column = Column(X3, PlacesHeight);
        DrawTitle(title, X3, Y16, color);
        // Places count within one kind, not within the shared list: in T1, L1, T2 the second
        // talent place is T2. The filtered list is a copy, so a removal from the room's list can't
        // shift the places until the next drawing.
        var ofKind = room.Talents.FindAll(talent => talent.Slot == (int)kind);
        for (int place = 0; place < places; place++)
            DrawTalentPlace(room.Talents, ofKind.ElementAtOrDefault(place), kind, X3, color);
    }

    /// <summary>
    /// Draws a place for the room's talents and for the attacker's alike; the caller decides which
    /// list a new talent joins. It starts with only its kind set, and its id is chosen afterwards.
    /// </summary>
    private void DrawTalentPlace(List<TalentInput> talents, TalentInput? talent, SlotKind kind, float width, Color color)
    {
        using var row = Row();
        if (talent != null)
            DrawFilledPlace(talent.ID, width, color, () => EditTalent(talent, kind), () => talents.Remove(talent));
        else if (DrawButton("Add Talent", width, Y16, color))
            talents.Add(new TalentInput { Slot = (int)kind });
    }

    /// <summary>
    /// An empty id stands for an entry that was added but not yet chosen, so the button asks for a
    /// choice. Editing and removing are left to the caller, which knows the list.
    /// </summary>
    private static void DrawFilledPlace(string id, float width, Color color, Action edit, Action remove)
    {
        if (DrawButton(id != "" ? id : "<Select>", width - Y16, Y16, color))
            edit();
        if (DrawButton("X", Y16, Y16, Red))
            remove();
    }

    private void EditDefender(SimMercenaryModle defender)
    {
        _editSimMercenaryModel = defender;
        OpenSubScreen(OptionsMode.SIEGE_ROOM_MERC_OPTIONS);
    }

    /// <summary>
    /// Uses the roster's hero picker but changes only the GID, so the defender keeps its level and
    /// evolution.
    /// </summary>
    private void DrawSimMercModelSelect() => DrawHeroPicker(hero => _editSimMercenaryModel.GID = hero.ID);

    private void EditTalent(TalentInput talent, SlotKind kind)
    {
        (_editTalentInput, _optionTalentType) = (talent, kind);
        OpenSubScreen(OptionsMode.TALENT_OPTIONS);
    }

    private void DrawTalentInputSelect()
    {
        DrawTitle("Select Talent", X, Y16, Cyan);
        // Only talents of the kind noted by EditTalent are offered. A choice also sets the level
        // back to 1 and leaves the slot kind alone.
        DrawPickList(
            _talentSlotDict[_optionTalentType], data => data.ID, data => (_editTalentInput.ID, _editTalentInput.Level) = (data.ID, 1), Y - Y8, Cyan);
        DrawBackButton(X, Y16);
    }
}
