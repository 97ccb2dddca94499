namespace Brask.Server;

/// <summary>Fills the castles of made-up players and of the veteran.</summary>
internal static class PreparedCastles
{
    // From the first level on, each further few put a second defender into one more room.
    private const int SecondDefendersFromLevel = 8;
    private const int LevelsPerSecondDefender = 5;

    // With more of them, none but the best chosen parties of the highest level would win.
    private const int MaxSecondDefenders = 2;

    private const int LevelsPerTalentLevel = 8;

    private static readonly (int FromLevel, string Room, string Talent)[] madeUpTalents =
    [
        (1, "maingate", "def_watch_lamp"),
        (1, "courtyard", "def_stone_guard"),
        (20, "drawbridge", "def_watch_lamp"),
        (24, "kitchen", "def_stone_guard"),
        (28, "keep", "lead_good_master"),
    ];

    /// <summary>As far as the player's level allows. It is to be called again when he has grown.</summary>
    public static void FillMadeUp(Player player)
    {
        var (level, heroes, party) = (player.Stat.Level, player.Heroes.ToList(), player.MainParty);
        int secondDefenders = Math.Clamp((level - SecondDefendersFromLevel) / LevelsPerSecondDefender, 0, MaxSecondDefenders);
        ManRooms(player, secondDefenders, index => index < heroes.Count ? heroes[index] : AddDouble(player, party[index % party.Count]));
        foreach (var (_, room, talent) in madeUpTalents.Where(talent => talent.FromLevel <= level))
            AddTalent(player, room, talent, Math.Min(1 + (level / LevelsPerTalentLevel), player.Call.Tables.CastleTalents.FindByPK(talent)!.MaxLevel));
        player.Castle.SectionStats["keep"] = new($"{party[0].GetGameData()!.Affinity}".ToLowerInvariant());
    }

    /// <summary>Leaves slots and talents to buy, and talents to level up.</summary>
    public static void FillVeteran(Player player)
    {
        var guards = player.Heroes.Except(player.MainParty).OrderByDescending(hero => hero.Level).DistinctBy(hero => hero.GID).ToList();
        ManRooms(player, 0, index => guards[index]);
        AddTalent(player, "maingate", "def_watch_lamp", 3);
        AddTalent(player, "courtyard", "def_stone_guard", 5);
        AddTalent(player, "keep", "lead_good_master", 2);
        foreach (var talent in player.Call.Tables.CastleTalents.Items.Where(talent => talent.IsAttackTalent))
            player.Castle.Talents.Unlocked[talent.ID] = 1;
        player.Castle.SectionStats["keep"] = new("fire");
        player.Castle.CastleName = MadeUpWords.Mark("The Last Lamp");
    }

    /// <summary>The keep is manned first, and the first to get a second defender.</summary>
    private static void ManRooms(Player player, int secondDefenders, Func<int, UserMercenary> getDefender)
    {
        var rules = new CastleRules(player);
        var slots = rules.OpenRooms.OrderBy(room => room.Connections.Count > 0)
            .Select(room => player.Call.Tables.CastleTalentSlots.FindBySectionAndType(room.ID, CastleRules.HeroSlotType)).ToList();
        Dictionary<int, string> defenders = [];
        foreach (var (index, slot) in slots.Select(room => room[0]).Concat(slots.Take(secondDefenders).Select(room => room[1])).Index())
        {
            player.Castle.Talents.Equipped.TryAdd(slot.ID, rules.EmptyTalentId);
            defenders[slot.ID] = getDefender(index).ID;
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
}
