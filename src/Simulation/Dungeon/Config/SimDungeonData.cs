using System.Text;

namespace Brask.Simulation.Dungeon;

/// <summary>
/// The rooms of a battle, freshly parsed for it. A text that can't be read gives no rooms; the battle's set-up
/// then names the dungeon.
/// </summary>
public sealed class SimDungeonData
{
    public SimDungeonData(SimDungeonModel? model)
    {
        Model = model;
        Rooms = ParseRooms(model?.JSON);
    }

    public static SimDungeonData CreateDungeonDataFromJSON(string json)
        => new(SimDungeonModel.CreateDungeonModel("test", json));

    public SimDungeonModel? Model { get; }

    public List<RoomConfig> Rooms { get; }

    public string? DungeonID => Model?.DungeonID;

    public string? GetDefaultRoomAsset() => Rooms[0].AssetName;

    public void ClearRoom() => Rooms.Clear();

    public void AddRooms(List<RoomConfig> rooms) => Rooms.AddRange(rooms);

    public override string ToString()
    {
        var text = new StringBuilder($"DungeonConfig - ID: {DungeonID}\n");
        foreach (var room in Rooms)
            text.Append(room).Append('\n');
        return text.ToString();
    }

    /// <summary>The text is a list of rooms, or a single room.</summary>
    private static List<RoomConfig> ParseRooms(string? json)
    {
        var rooms = Read<List<RoomConfig>>(json);
        if (rooms is { Count: > 0 })
            return rooms;

        return Read<RoomConfig>(json) is { } room ? [room] : [];
    }

    private static T? Read<T>(string? json)
        where T : class
    {
        if (json == null)
            return null;

        try
        {
            return JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
