using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Fills the castles of made-up players and of the veteran.</summary>
internal static class PreparedCastles
{
    private const int LevelsPerTalentLevel = 9;

    /// <summary>Every open room gets a defender: the party's heroes, then their doubles. The rest is in content/server/opponents.json.</summary>
    public static void FillMadeUp(Player player)
    {
        ManMadeUpRooms(player);
        if (player.Call.Content.Read<List<Opponent>>("opponents").Find(opponent => opponent.Player == player.MadeUp!.Name) is not { } row)
            return;
        player.Stat.Influences = row.Influence;
        foreach (var (room, talent) in row.Talents)
            AddTalent(player, room, (string)talent[0]!, (int)talent[1]!);
        foreach (var (room, affinity) in row.AffinityOverride)
            player.Castle.SectionStats[room] = new(affinity);
    }

    /// <summary>Mans the rooms that have opened, and raises the talents.</summary>
    public static void GrowMadeUp(Player player)
    {
        ManMadeUpRooms(player);
        var talents = player.Castle.Talents.Unlocked;
        foreach (string id in talents.Keys)
            talents[id] = Math.Max(talents[id], Math.Min(1 + (player.Stat.Level / LevelsPerTalentLevel), player.Call.Tables.CastleTalents.FindByPK(id)!.MaxLevel));
    }

    /// <summary>Leaves slots and talents to buy, and talents to level up.</summary>
    public static void FillVeteran(Player player)
    {
        var guards = player.Heroes.Except(player.MainParty).OrderByDescending(hero => hero.Level).DistinctBy(hero => hero.GID).ToList();
        ManRooms(player, index => guards[index]);
        AddTalent(player, "maingate", "def_watch_lamp", 3);
        AddTalent(player, "courtyard", "def_stone_guard", 5);
        AddTalent(player, "keep", "lead_good_master", 2);
        foreach (var talent in player.Call.Tables.CastleTalents.Items.Where(talent => talent.IsAttackTalent))
            player.Castle.Talents.Unlocked[talent.ID] = 1;
        player.Castle.SectionStats["keep"] = new("fire");
        player.Castle.CastleName = player.Call.Translate("The Last Lamp");
    }

    private static void ManMadeUpRooms(Player player)
    {
        var (heroes, party) = (player.Heroes.ToList(), player.MainParty);
        ManRooms(player, index => index < heroes.Count ? heroes[index] : AddDouble(player, party[index % party.Count]));
    }

    /// <summary>The keep is manned first.</summary>
    private static void ManRooms(Player player, Func<int, UserMercenary> getDefender)
    {
        var rules = new CastleRules(player);
        Dictionary<int, string> defenders = [];
        foreach (var (index, room) in rules.OpenRooms.OrderBy(room => room.Connections.Count > 0).Index())
        {
            int slot = player.Call.Tables.CastleTalentSlots.FindBySectionAndType(room.ID, CastleRules.HeroSlotType)[0].ID;
            player.Castle.Talents.Equipped.TryAdd(slot, rules.EmptyTalentId);
            defenders[slot] = getDefender(index).ID;
        }
        rules.SetDefenders(defenders);
    }

    private static UserMercenary AddDouble(Player player, UserMercenary hero) => player.AddHero(hero.GID, hero.Level, hero.GetEvoLevel(), hero.Rarity);

    private static void AddTalent(Player player, string room, string talentId, int level)
    {
        var tables = player.Call.Tables;
        int slot = tables.CastleTalentSlots.FindBySectionAndType(room, tables.CastleTalents.FindByPK(talentId)!.Slot)[0].ID;
        (player.Castle.Talents.Unlocked[talentId], player.Castle.Talents.Equipped[slot]) = (level, talentId);
    }

    private sealed record Opponent
    {
        public string Player { get; init; } = "";
        public int Influence { get; init; }

        /// <summary>By room: a talent's id and its level.</summary>
        public Dictionary<string, JArray> Talents { get; init; } = [];

        [JsonProperty("affinity_override")] public Dictionary<string, string> AffinityOverride { get; init; } = [];
    }
}
