using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;
using static Brask.Sarvik.CombatMode;

namespace Brask.Sarvik.DevTools;

/// <summary>The heroes with which the set-up menu fights, independent of any signed-in player.</summary>
public sealed class TestRoster
{
    /// <summary>The first rows are the party. Of the later ones, the last enabled is the support hero.</summary>
    public const int PARTY_ROWS = 3;

    private static readonly string[] defaultHeroes = ["runa_fire", "eskil_water", "maren_wind", "tove_evil"];

    private readonly GamedataWrapper gamedata;

    private TestRoster(GamedataWrapper gamedata, IEnumerable<UserMercenary> heroes)
    {
        this.gamedata = gamedata;
        Rows = [.. heroes.Select(hero => new RosterRow(hero))];
    }

    public List<RosterRow> Rows { get; }

    /// <param name="heroIds">None gives one hero each of fire, water, wind and evil.</param>
    public static TestRoster Create(GamedataWrapper gamedata, params string[] heroIds) => new(
        gamedata,
        (heroIds.Length > 0 ? heroIds : defaultHeroes).Select(id => RosterRow.CreateHero(
            gamedata.Mercenaries.FindByPK(id) ?? throw new CommandException($"There is no hero '{id}'."), 1, gamedata.Evolution.Items[1].Id)));

    /// <summary>The roster of the last battle, without heroes that the game data no longer has.</summary>
    public static TestRoster Load(GamedataWrapper gamedata)
    {
        var stored = BenchPrefs.FindJson<List<UserMercenary?>>(BenchPrefs.ROSTER)?.OfType<UserMercenary>().ToList();
        stored?.RemoveAll(hero => gamedata.Mercenaries.FindByPK(hero.GID) == null);
        if (stored is not { Count: > 0 })
            return Create(gamedata);
        var roster = new TestRoster(gamedata, stored);
        foreach (var (row, enabled) in roster.Rows.Zip(BenchPrefs.FindJson<bool[]>(BenchPrefs.ROSTER_ENABLED) ?? []))
            row.Enabled = enabled;
        roster.Rows.ForEach(LoadEquipment);
        return roster;
    }

    public void SaveMercPrefs()
    {
        BenchPrefs.SetJson(BenchPrefs.ROSTER, Rows.Select(row => row.Hero));
        BenchPrefs.SetJson(BenchPrefs.ROSTER_ENABLED, Rows.Select(row => row.Enabled));
        foreach (var row in Rows)
        {
            BenchPrefs.SetJson(BenchPrefs.TALISMANS + row.Hero.GID, row.Talismans);
            if (row.Hero.WeaponEnchantment is { } enchantment)
                BenchPrefs.SetJson(BenchPrefs.ENCHANTMENT + row.Hero.GID, enchantment);
            else
                Prefs.Delete(BenchPrefs.ENCHANTMENT + row.Hero.GID);
        }
    }

    public void Minimize() => SetAll(gamedata.Evolution.Items[0], level: 1, rarity: 1);

    public void Maximize() => SetAll(gamedata.Evolution.Items[^1], gamedata.Evolution.Items[^1].Level * 10, rarity: 5);

    /// <returns>A configuration with only the player's side filled in.</returns>
    public CombatModeConfig GetConfig()
    {
        var config = new CombatModeConfig();
        config.Player.SetMercenaries(
            [.. Rows.Take(PARTY_ROWS).Where(row => row.Enabled).Select(row => row.Hero)],
            Rows.Skip(PARTY_ROWS).LastOrDefault(row => row.Enabled)?.Hero,
            supportTalismans: null);
        return config;
    }

    private static void LoadEquipment(RosterRow row)
    {
        if (BenchPrefs.FindJson<Talisman?[]>(BenchPrefs.TALISMANS + row.Hero.GID) is { Length: RosterRow.TALISMAN_SLOTS } talismans)
            talismans.CopyTo(row.Talismans, 0);
        row.Hero.WeaponEnchantment = BenchPrefs.FindJson<MercenaryWeaponEnchantment>(BenchPrefs.ENCHANTMENT + row.Hero.GID);
    }

    private void SetAll(EvolutionData evolution, int level, int rarity)
    {
        foreach (var row in Rows)
            (row.Hero.EvoId, row.Hero.Level, row.Hero.Rarity) = (evolution.Id, level, rarity);
    }
}
