using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A talisman that the player owns, or one that a reward promises.</summary>
public sealed partial class Talisman : SimTalismanModel, iCopyable<Talisman>, IInventoryItem
{
    private TalismanData? _talismanData;

    /// <summary>The instance id. Its kind is <see cref="SimTalismanModel.Gid"/>.</summary>
    [JsonProperty("i_id")] public string Id { get; set; } = "";

    [JsonProperty("rarity")] public int Rarity { get; set; }

    /// <summary>The hero that wears it; empty when none does.</summary>
    [JsonProperty("equipped_on")] public string EquippedOn { get; set; } = "";

    public void Copy(Talisman other)
    {
        Gid = other.Gid;
        Evo = other.Evo;
        Level = other.Level;
        Rarity = other.Rarity;
        EquippedOn = other.EquippedOn;
        SecondaryStats = other.SecondaryStats.ConvertAll(stat => stat.Clone());
    }

    /// <returns>The game data of the talisman's kind.</returns>
    public TalismanData? GetGameData()
    {
        if (_talismanData?.ID == Gid)
            return _talismanData;
        if (RecordContext.Current.Gamedata is { } tables)
            return _talismanData = tables.Talismans.FindByPK(Gid);
        LogManager.LogError("Talisman GetGameData is null");
        return null;
    }

    /// <param name="text">Kind, evolution and rarity: "sword:3:2".</param>
    public static Talisman GetTalismanDrop(string text)
    {
        string[] parts = text.Split(':');
        return new() { Gid = parts[0], Evo = ParseNumber(1), Rarity = ParseNumber(2), Level = 1 };

        int ParseNumber(int index) => GamedataNumbers.ParseInt(parts.ElementAtOrDefault(index));
    }

    public static List<Talisman> GetTalismanDrops(List<string>? texts) => (texts ?? []).ConvertAll(GetTalismanDrop);
}
