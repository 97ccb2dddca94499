namespace Brask.Server;

/// <summary>The templates of the presets. All derive from content/server/new_player.json.</summary>
internal static class PlayerTemplates
{
    private const int VeteranCollectionSize = 500;
    private const int VeteranSlots = 600;

    public static PlayerTemplate For(ServerCall call, PlayerPreset preset)
    {
        var start = call.Content.Read<PlayerTemplate>("new_player");
        return preset switch
        {
            PlayerPreset.AfterTutorial => start with { Level = 2, Heroes = [.. start.Heroes, "fenn_wind:1:1:2"] },
            PlayerPreset.Veteran => Veteran(start, call.Tables),
            _ => start,
        };
    }

    public static PlayerTemplate For(ServerCall call, MadeUpPlayer row) => For(call, PlayerPreset.New) with
    {
        Level = row.Level,
        Heroes = row.Party,
        Party = [.. Enumerable.Range(0, row.Party.Count)],
        Talismans = [],
        Worn = [],
        Castle = new() { Name = MadeUpWords.Mark(row.Castle), Defenders = row.Party.ConvertAll(KindOf) },
    };

    private static PlayerTemplate Veteran(PlayerTemplate start, GamedataWrapper tables)
    {
        var top = tables.Evolution.Items.MaxBy(evolution => evolution.Level)!;
        var party = start.Party.ConvertAll(index => KindOf(start.Heroes[index]));
        var kinds = tables.Mercenaries.Items.FindAll(hero => hero.InCollection || hero.IsIdol);
        var talismans = tables.Talismans.Items;
        return start with
        {
            Level = tables.PlayerExperience.GetMaxLevel(),
            Heroes =
            [
                .. party.Select(kind => $"{kind}:{top.MaxLevel}:{top.Level}:{tables.Mercenaries.FindByPK(kind)!.MaxRarity}"),
                .. Enumerable.Range(0, VeteranCollectionSize - party.Count).Select(i => VeteranHero(kinds[i % kinds.Count], i / kinds.Count, tables)),
            ],
            Party = [.. Enumerable.Range(0, party.Count)],
            Talismans =
            [
                .. start.Talismans,
                .. Enumerable.Range(0, VeteranCollectionSize - start.Talismans.Count)
                    .Select(i => $"{talismans[i % talismans.Count].ID}:{1 + i % top.Level}:{i % tables.TalismanRarityData.Items.Count}"),
            ],
            Currencies = new()
            {
                [ItemKeys.Soft] = 2_500_000,
                [ItemKeys.Premium] = 25_000,
                [ItemKeys.PvpCurrency] = 5_000,
                [ItemKeys.SiegePoints] = 5_000,
                [ItemKeys.GuildCurrency] = 5_000,
                [ItemKeys.SoulDust] = 5_000,
                [ItemKeys.RaidTickets] = 100,
                [ItemKeys.PodKeys] = tables.Constants.GetIntConstant("max_pit_of_despair_keys", 0),
            },
            Items = tables.Items.Items.Where(item => item is { Type: nameof(Consumables.Types.RECIPE), IsHidden: false }).ToDictionary(item => item.ID, _ => 99),
            Completed = [.. start.Completed.Concat(CastleRequirements(tables))],
            HeroSlots = VeteranSlots,
            TalismanSlots = VeteranSlots,
        };
    }

    /// <summary>Copies of one kind differ in stars and level; every second one is ready to evolve.</summary>
    private static string VeteranHero(MercenaryData kind, int copy, GamedataWrapper tables)
    {
        if (kind.IsIdol)
            return $"{kind.ID}:1:{tables.Evolution.FindByPK(kind.BaseEvoId)?.Level ?? 1}:{kind.MinRarity}";
        var evolution = tables.Evolution.Items[copy / 2 % tables.Evolution.Items.Count];
        return $"{kind.ID}:{(copy % 2 == 0 ? 1 : evolution.MaxLevel)}:{evolution.Level}:{kind.MinRarity}";
    }

    private static IEnumerable<string> CastleRequirements(GamedataWrapper tables) =>
    [
        .. tables.CastleTalentSlots.Items.SelectMany(slot => slot.AchievementRequirements),
        .. tables.CastleTalents.Items.SelectMany(talent => talent.LevelRequirements.SelectMany(level => level.Value).Concat(talent.AchievementRequirements)),
    ];

    private static string KindOf(string hero) => hero.Split(':')[0];
}
