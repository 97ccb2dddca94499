using Brask.Client.Gamedata;
using Brask.Client.Model;
using static Brask.Sarvik.CombatMode;

namespace Brask.Sarvik.DevTools;

/// <summary>The heroes with which the set-up menu fights, independent of any signed-in player. Each hero is a row.</summary>
public sealed partial class TestRoster
{
    /// <summary>The first rows are the party. Of the later ones, the last enabled is the support hero.</summary>
    public const int PARTY_ROWS = 3;
    public const int TALISMAN_SLOTS = 8;
    public const int LEVELS_PER_EVOLUTION = 10, MAX_RARITY = 5;

    private static readonly string[] defaultHeroes = ["runa_fire", "eskil_water", "maren_wind", "tove_evil"];

    private readonly GamedataWrapper gamedata;
    private readonly List<UserMercenary> _userMercs;
    private readonly bool[] _enabledMercIndex;

    // By identity: a hero that replaces another starts without equipment.
    private readonly Dictionary<UserMercenary, Talisman?[]> _userTalismans = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<UserMercenary, MercenaryWeaponEnchantment?> _userEnchants = new(ReferenceEqualityComparer.Instance);

    private TestRoster(GamedataWrapper gamedata, IEnumerable<UserMercenary> heroes)
    {
        this.gamedata = gamedata;
        _userMercs = [.. heroes];
        _enabledMercIndex = [.. _userMercs.Select(_ => true)];
    }

    public IReadOnlyList<UserMercenary> Heroes => _userMercs;

    /// <param name="heroIds">None gives one hero each of fire, water, wind and evil.</param>
    public static TestRoster Create(GamedataWrapper gamedata, params string[] heroIds) => new(
        gamedata,
        (heroIds.Length > 0 ? heroIds : defaultHeroes).Select(id => CreateHero(
            gamedata.Mercenaries.FindByPK(id) ?? throw new CommandException($"There is no hero '{id}'."), 1, gamedata.Evolution.Items[1].Id)));

    public bool IsEnabled(int row) => _enabledMercIndex[row];

    public void ToggleEnabled(int row) => _enabledMercIndex[row] ^= true;

    /// <returns>By slot number minus one. They count for the shown might, but reach a battle only on a coliseum opponent.</returns>
    public Talisman?[] GetTalismans(UserMercenary hero) =>
        _userTalismans.GetValueOrDefault(hero) ?? (_userTalismans[hero] = new Talisman?[TALISMAN_SLOTS]);

    public MercenaryWeaponEnchantment? FindEnchantment(UserMercenary hero) => _userEnchants.GetValueOrDefault(hero);

    public void SetEnchantment(UserMercenary hero, MercenaryWeaponEnchantment? enchantment) =>
        hero.WeaponEnchantment = _userEnchants[hero] = enchantment;

    public int GetMight(UserMercenary hero) => MightUtility.GetMight(hero, [.. GetTalismans(hero).OfType<Talisman>()]);

    /// <summary>The new hero keeps level and evolution, but neither talismans nor enchantment.</summary>
    public void Replace(int row, MercenaryData data)
    {
        var replaced = _userMercs[row];
        _userTalismans.Remove(replaced);
        _userEnchants.Remove(replaced);
        _userMercs[row] = CreateHero(data, replaced.Level, replaced.EvoId);
    }

    /// <summary>Swaps the hero for its awakened or unawakened form, if it has one.</summary>
    public void ToggleAwakening(int row)
    {
        var hero = _userMercs[row];
        if (hero.GetGameData() is not { } data
            || gamedata.Mercenaries.FindByPK(data.AwakenTo != "" ? data.AwakenTo : data.AwakenFrom) is not { } otherForm)
            return;
        Replace(row, otherForm);
        _userMercs[row].IsPerfectEvo = hero.IsPerfectEvo;
    }

    public void Minimize() => SetAll(gamedata.Evolution.Items[0], level: 1, rarity: 1);

    public void Maximize() => SetAll(gamedata.Evolution.Items[^1], gamedata.Evolution.Items[^1].Level * LEVELS_PER_EVOLUTION, MAX_RARITY);

    /// <returns>Copies of the heroes. Each wears the talismans of its original, also those that are chosen later.</returns>
    public TestRoster CopyAsOpponents()
    {
        var opponents = new TestRoster(gamedata, CombatPlayerInfo.CloneMercList(_userMercs));
        foreach (var (original, copy) in _userMercs.Zip(opponents._userMercs))
        {
            copy.Skills = original.Skills.ConvertAll(MercenarySkill.GetMercenarySkillFromSim);
            opponents._userTalismans[copy] = GetTalismans(original);
        }
        return opponents;
    }

    /// <returns>A configuration with only the player's side filled in.</returns>
    public CombatModeConfig GetConfig()
    {
        var config = new CombatModeConfig();
        config.Player.SetMercenaries(
            [.. _userMercs.Where((_, row) => IsEnabled(row) && row < PARTY_ROWS)],
            _userMercs.Where((_, row) => IsEnabled(row) && row >= PARTY_ROWS).LastOrDefault(),
            supportTalismans: null);
        return config;
    }

    private static UserMercenary CreateHero(MercenaryData data, int level, string evoId)
    {
        var hero = new UserMercenary { GID = data.ID, Level = level, EvoId = evoId, Rarity = 1 };
        hero.CreateSkills(data.SkillIDs);
        return hero;
    }

    private void SetAll(EvolutionData evolution, int level, int rarity)
    {
        foreach (var hero in _userMercs)
            (hero.EvoId, hero.Level, hero.Rarity) = (evolution.Id, level, rarity);
    }
}
