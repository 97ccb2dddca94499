/*
 * Builds the simulation's siege input from a path of section ids and the opponent's castle. Create
 * first makes one room per path entry, then puts defenders and talents into those rooms. Both of
 * these steps go from a slot id through the game data to a section name and then to a room, so
 * without game data the rooms stay empty.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;

namespace Brask.Client.Model;

/// <summary>Turns a castle into simulation input, for the client's sieges and for those that the server fights.</summary>
public static class SiegeInput
{
    /// <summary>Defenders and talents of sections that are not on the path are left out.</summary>
    public static SimInputCreator.SiegeV3Input Create(
        List<string> path,
        List<SimInputCreator.TalentInput> playerTalents,
        Castle opponentCastle,
        List<UserMercenary> opponentMercenaries,
        List<Talisman> opponentTalismans,
        List<string>? espionagedSections)
    {
        // The rooms keep the path's order. A null list of espionaged sections marks no room, since
        // null == true is false.
        var input = new SimInputCreator.SiegeV3Input
        {
            PlayerTalents = playerTalents,
            Rooms = path.ConvertAll(id => CreateRoom(id, opponentCastle, espionagedSections?.Contains(id) == true)),
        };
        // Needs the rooms made above, because defenders and talents are placed by looking up
        // existing rooms.
        PlaceDefenders(input, opponentCastle, opponentMercenaries, opponentTalismans);
        PlaceTalents(input, opponentCastle.Talents);
        return input;
    }

    private static GamedataWrapper? Gamedata => RecordContext.Current.Gamedata;

    private static SimInputCreator.SiegeRoomInput CreateRoom(string id, Castle castle, bool espionaged)
    {
        var room = new SimInputCreator.SiegeRoomInput { RoomID = id, Espionaged = espionaged };
        // The castle's own override wins; the section's default counts only when the override is
        // null.
        string? affinity = castle.SectionStats.GetValueOrDefault(id)?.AffinityOverride
            ?? Gamedata?.CastleSections.FindByPK(id)?.DefaultAffinity;
        // Upper case because IsDefined compares names case-sensitively: "fire" can only match a
        // member called FIRE.
        string name = affinity?.ToUpperInvariant() ?? "";
        // Parse would throw on an unknown name. Such a name, or none, leaves RoomAffinity at its
        // initial value.
        if (Enum.IsDefined(typeof(SimMercenaryData.AffinityTypes), name))
            room.RoomAffinity = (int)Enum.Parse<SimMercenaryData.AffinityTypes>(name);
        return room;
    }

    private static void PlaceDefenders(
        SimInputCreator.SiegeV3Input input, Castle castle, List<UserMercenary> heroes, List<Talisman> talismans)
    {
        foreach (var (slotId, heroId) in castle.MercenaryIds)
        {
            // Skips a slot whose section is off the path and a hero id that is not among the given
            // heroes.
            if (FindRoomOfSlot(input, slotId) is not { } room || heroes.Find(hero => hero.ID == heroId) is not { } defender)
                continue;
            room.Mercenaries.Add(defender.ToModel());
            // Adds one list per defender, even an empty one, so that Talismans stays in step with
            // Mercenaries by index.
            room.Talismans.Add([.. talismans.Where(talisman => talisman.EquippedOn == heroId)]);
        }
    }

    private static void PlaceTalents(SimInputCreator.SiegeV3Input input, CastleTalents talents)
    {
        foreach (var (slotId, talentId) in talents.Equipped)
        {
            // Only talents that are both equipped and unlocked count; the level comes from
            // Unlocked.
            if (!CastleTalents.IsEmptyId(talentId) && talents.Unlocked.TryGetValue(talentId, out int level))
                FindRoomOfSlot(input, slotId)?.Talents.Add(new() { ID = talentId, Level = level });
        }
    }

    /// <summary>
    /// Null when the game data is not loaded or does not know the slot; callers then skip the
    /// entry.
    /// </summary>
    private static SimInputCreator.SiegeRoomInput? FindRoomOfSlot(SimInputCreator.SiegeV3Input input, int slotId) =>
        Gamedata?.CastleTalentSlots.FindByPK(slotId) is { } slot ? input.GetRoomBySectionName(slot.Section) : null;
}
