using Brask.Client.Gamedata;
using Brask.Simulation;

namespace Brask.Sarvik.DevTools;

/// <summary>The path through a castle that is assembled in the set-up menu: one room for each phase of the section table.</summary>
public static class SiegePathRules
{
    public const int AFFINITY_ENUM_MIN = 1, AFFINITY_ENUM_MAX = 5;

    /// <returns>For each room of the path, from the entry on, the sections that it can be.</returns>
    public static List<List<CastleSectionData>> GetChoices(GamedataWrapper gamedata) =>
        [.. gamedata.CastleSections.Items.GroupBy(section => section.Phase).Select(phase => phase.ToList())];

    /// <summary>Takes the first section of every phase, without defenders or talents.</summary>
    public static void Reset_SiegePath(SimInputCreator.SiegeV3Input input, GamedataWrapper gamedata)
    {
        input.Rooms = GetChoices(gamedata).ConvertAll(sections => new SimInputCreator.SiegeRoomInput { RoomID = sections[0].ID });
        Update_SiegePath(input);
    }

    public static void Update_SiegePath(SimInputCreator.SiegeV3Input input)
    {
        input.CorrectRoomAffinities();
        foreach (var room in input.Rooms)
            room.Espionaged = true;
    }

    /// <summary>Drops the defenders and talents that were added but never picked.</summary>
    public static void RemoveEmptyPlaces(SimInputCreator.SiegeV3Input input)
    {
        input.PlayerTalents.RemoveAll(talent => talent is null or { ID: "" });
        foreach (var room in input.Rooms)
        {
            room.Mercenaries.RemoveAll(defender => defender is null or { GID: "" });
            room.Talents.RemoveAll(talent => talent is null or { ID: "" });
        }
    }

    /// <returns>The stored castle; the default path when there is none, or when it doesn't fit the section table.</returns>
    public static SimInputCreator.SiegeV3Input Load(GamedataWrapper gamedata)
    {
        var input = BenchPrefs.FindJson<SimInputCreator.SiegeV3Input>(BenchPrefs.SIEGE) ?? new();
        bool fits = input.Rooms.Count == GetChoices(gamedata).Count
            && input.Rooms.TrueForAll(room => gamedata.CastleSections.FindByPK(room?.RoomID) != null);
        if (!fits)
            Reset_SiegePath(input, gamedata);
        RemoveEmptyPlaces(input);
        return input;
    }
}
