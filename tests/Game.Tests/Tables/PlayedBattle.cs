/*
 * Sets up battles from real tables and plays them without a player, to tell whether a party wins.
 * Party or PartyFor makes the heroes, an input method turns them into a SimInput for a campaign
 * level, a siege or the arena, and Start and PlayToTheEnd run it. The Wins overloads join these
 * steps. The static party methods don't see the tables passed to the constructor, so the game data
 * behind GetGameData must be in place before they are called.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Simulation;

namespace Brask.Tests.GameData;

/// <summary>Battles with the real game data, in which a party finds its way by itself.</summary>
internal sealed class PlayedBattle(GamedataWrapper tables)
{
    private const int MaxLevel = 60;
    private const int MaxStars = 6;

    private readonly SimSystemClientGameDataProvider provider = new(tables);

    /// <summary>The first three heroes of every player, raised until they are as strong as the level asks. At the highest level they also become rarer, and then awaken.</summary>
    public static List<UserMercenary> PartyFor(ChapterLevelData level)
    {
        // Goes up level by level and stops at the first party that is strong enough. Might is
        // measured again after each stage, so rarity and awakening are touched only if level 60
        // falls short. Even the awakened party may be too weak; WinsAsAsked makes up for that.
        int heroLevel = 1;
        var party = Party(heroLevel, "runa_fire", "eskil_water", "maren_wind");
        while (MightUtility.GetMight(party) < level.RecommendedMight && heroLevel < MaxLevel)
            party = Party(++heroLevel, "runa_fire", "eskil_water", "maren_wind");
        if (MightUtility.GetMight(party) < level.RecommendedMight)
            party.ForEach(hero => hero.Rarity = hero.GetGameData()!.MaxRarity);
        if (MightUtility.GetMight(party) < level.RecommendedMight)
            party.ForEach(hero => hero.GID = hero.GetGameData()!.AwakenTo);
        return party;
    }

    /// <summary>
    /// Stars follow from the level in steps of ten, rounded up by the whole-number division: levels
    /// 1 to 10 give evo_1, 11 gives evo_2 and 60 gives evo_6. Rarity starts at the hero's lowest,
    /// read through a throwaway hero because the game data is found by GID.
    /// </summary>
    public static List<UserMercenary> Party(int level, params string[] heroes) => [.. heroes.Select(hero => new UserMercenary
    {
        ID = hero,
        GID = hero,
        Level = level,
        EvoId = $"evo_{(level + 9) / 10}",
        Rarity = new UserMercenary { GID = hero }.GetGameData()!.MinRarity,
    })];

    public bool Wins(List<UserMercenary> party, ChapterLevelData level, int seed) => Wins(CampaignInput(party, level, seed));

    /// <summary>Whether a party as strong as the level asks wins it. What the best heroes lack, their talismans bring.</summary>
    public bool WinsAsAsked(ChapterLevelData level, int seed)
    {
        var party = PartyFor(level);
        var input = CampaignInput(party, level, seed);
        // Replaces the empty lists from PlayerInput with one full set per hero, in the order of
        // the party.
        if (MightUtility.GetMight(party) < level.RecommendedMight)
            input.PlayerInput.Talismans = party.ConvertAll(_ => CreateTalismanSet());
        return Wins(input);
    }

    public SimSystem Start(SimInput input) => new(input, provider);

    public SimInput CampaignInput(List<UserMercenary> party, ChapterLevelData level, int seed)
    {
        // The level's own modifiers go in before the input is created; they make its enemies
        // stronger than their plain records.
        var config = Config(level.ID, seed);
        (config.AddEnemyLevel, config.AddEnemyEvo, config.StatMods) = (level.LevelMod, level.EvoMod, level.StatMods);
        return SimInputCreator.CreateCampaign(config, PlayerInput(party), provider);
    }

    /// <summary>Fights through the rooms of a castle, one after the other.</summary>
    public bool Wins(List<UserMercenary> party, List<SimInputCreator.SiegeRoomInput> rooms) => Wins(SiegeInput(party, rooms, 1));

    /// <summary>Fights another party in the arena.</summary>
    public bool Wins(List<UserMercenary> party, List<UserMercenary> opponents) => Wins(ArenaInput(party, opponents, 1));

    public SimInput SiegeInput(List<UserMercenary> party, List<SimInputCreator.SiegeRoomInput> rooms, int seed) =>
        SimInputCreator.CreateSiege(Config(null, seed), new() { Rooms = rooms }, PlayerInput(party), provider);

    public SimInput ArenaInput(List<UserMercenary> party, List<UserMercenary> opponents, int seed) => SimInputCreator.CreateColiseum(
        Config(null, seed), new() { Mercenaries = Models(opponents), Talismans = NoTalismans(opponents) }, PlayerInput(party), provider);

    public static List<SimMercenaryModle> Models(List<UserMercenary> heroes) => heroes.ConvertAll(hero => hero.ToModel());

    /// <summary>
    /// One empty list for each hero, so that the talismans keep the same length and order as the
    /// heroes.
    /// </summary>
    public static List<List<SimTalismanModel>> NoTalismans(List<UserMercenary> heroes) =>
        heroes.ConvertAll(_ => new List<SimTalismanModel>());

    private static SimInputCreator.PlayerInput PlayerInput(List<UserMercenary> party) =>
        new() { Mercenaries = Models(party), Talismans = NoTalismans(party) };

    /// <summary>
    /// Moving, attacking and skills are switched on, since nobody gives orders. Siege and arena
    /// pass null as level, having none from the campaign.
    /// </summary>
    private static SimSystem.Config Config(string? level, int seed) => new()
    {
        TicksPerSecond = 30,
        LevelId = level,
        Seed = seed,
        AutoMove = 1,
        AutoAttack = 1,
        AutoSkill = 1,
        AutoAllySkill = 1,
        StatMods = [],
    };

    /// <summary>A battle waits for a revival when everybody lies down: here nobody pays for one.</summary>
    public static void PlayToTheEnd(SimSystem sim, Action? everyTick = null)
    {
        // Remembers that somebody has stood, because the first ticks may pass before the party is
        // there. Without it the battle could end before it began.
        bool standing = false;
        while (!sim.MatchOver)
        {
            everyTick?.Invoke();
            sim.UpdateTick();
            bool anybody = sim.AgentController.HasRemainingPlayerControllableAgents();
            // Leaves with MatchOver still false; waiting for it would loop for ever, as no revival
            // comes.
            if (standing && !anybody)
                return;
            standing |= anybody;
        }
    }

    /// <summary>
    /// Takes the pieces of the first set in the table, with the most stars but at level 1 and
    /// without secondary stats.
    /// </summary>
    private List<SimTalismanModel> CreateTalismanSet() =>
    [
        .. tables.Talismans.Items.Where(talisman => talisman.SetId == tables.TalismanSets.Items[0].ID)
            .Select(talisman => new SimTalismanModel { Gid = talisman.ID, Evo = MaxStars, Level = 1, SecondaryStats = [] }),
    ];

    /// <summary>
    /// Anything but WIN counts as lost, including a battle left early because the whole party was
    /// down.
    /// </summary>
    private bool Wins(SimInput input)
    {
        var sim = Start(input);
        PlayToTheEnd(sim);
        return sim.MatchResult == SimSystem.ResultTypes.WIN;
    }
}
