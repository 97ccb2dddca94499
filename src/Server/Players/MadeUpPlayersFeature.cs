namespace Brask.Server;

/// <summary>Brings the made-up players' levels, heroes and castles up to date, once a day.</summary>
public sealed class MadeUpPlayersFeature : ServerFeature
{
    private const int TalismanSlots = 8;

    /// <summary>Whatever else begins with the day finds them grown.</summary>
    public override int Order => -1;

    public override void BeforeRequest(PlayerCall call)
    {
        var last = call.Store.Shared<LastGrowth>();
        if (last.Day == call.Now.Date)
            return;
        last.Day = call.Now.Date;
        call.MadeUpPlayers().ForEach(Grow);
    }

    private static void Grow(Player player)
    {
        var (growth, shown) = (new MadeUpGrowth(player, player.Call.NowSeconds), player.State<ShownGrowth>());
        if (shown.LevelsGained == growth.LevelsGained && shown.Party.SequenceEqual(player.MadeUp!.Party))
            return;
        (shown.LevelsGained, shown.Party) = (growth.LevelsGained, player.MadeUp!.Party);
        using var scope = player.UseAsRecordOwner();
        player.SetLevel(player.Call.Tables.PlayerExperience.FindByPK(growth.Level)!);
        PreparedCastles.FillMadeUp(player);
        foreach (var (index, hero) in player.Heroes.Index())
        {
            Raise(hero, growth.Party[index % growth.Party.Count], player.Call.Tables);
            Equip(player, hero, growth.TalismanSteps, index);
        }
        player.UpdateSummaries();
        new CastleRules(player).Rate();
    }

    private static void Raise(UserMercenary hero, HeroTemplate template, GamedataWrapper tables)
    {
        (hero.Level, hero.Rarity) = (template.Level, template.Rarity);
        hero.EvoId = tables.Evolution.Items.Find(evolution => evolution.Level == template.Stars)!.Id;
        if (hero.GID == template.Id)
            return;
        hero.GID = template.Id;
        hero.CreateSkills(hero.GetGameData()!.SkillIDs);
    }

    /// <summary>Each hero wears a set of his own, with as many stars as he has.</summary>
    private static void Equip(Player player, UserMercenary hero, int steps, int index)
    {
        var tables = player.Call.Tables;
        string set = tables.TalismanSets.Items[index % tables.TalismanSets.Items.Count].ID;
        foreach (var kind in tables.Talismans.Items.Where(kind => kind.SetId == set).OrderBy(kind => kind.SlotNumber).Take(steps))
        {
            if (player.FindTalisman(hero.EquippedTalismans.ElementAtOrDefault(kind.SlotNumber - 1)) is not { } talisman)
                player.Equip(hero, talisman = player.AddTalisman(kind.ID));
            talisman.Evo = hero.GetEvoLevel();
            talisman.Level = Math.Clamp(1 + steps - TalismanSlots, 1, tables.TalismanLevels.GetMaxLevel());
        }
    }

    private sealed class ShownGrowth
    {
        /// <summary>Null until the player's records have been brought up to date for the first time.</summary>
        public int? LevelsGained { get; set; }

        /// <summary>As content/server had it then.</summary>
        public List<string> Party { get; set; } = [];
    }

    private sealed class LastGrowth
    {
        public DateTime? Day { get; set; }
    }
}
