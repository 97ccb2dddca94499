/*
 * Turns a battle's inputs into a CombatModeConfig, with one entry method for each kind of battle.
 * Each resolves hero ids through MercenaryManager, builds the player's side, and adds the opponent
 * or level. Sieges and coliseum fights first parse the opponent into an input object and create
 * the config from it, then set what remains, such as the seed. The required services must be
 * registered before any call.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;
using static Brask.Simulation.SimInputCreator;

namespace Brask.Sarvik.Managers;

/// <summary>Builds the configuration of a battle from the server's answer and the player's heroes.</summary>
public static class BattleConfigs
{
    public static CombatModeConfig ForLevel(
        StartBattleResponse<StartCampaignResponsePayload> start, List<string> party, ChapterLevelData level, LevelInput levelInput, string? supportId)
    {
        // The answer must carry a payload; a null one fails on the next use.
        var payload = start.Payload!;
        var config = new CombatModeConfig
        {
            BattleId = start.BattleId,
            CombatModeType = BattleManager.ConvertStringToCombatModeTypes(level.GameMode),
            Loot = payload.Loot,
            Seed = payload.Seed,
            Modifiers = payload.Modifiers,
            LevelDataID = level.ID,
            Difficulty = level.Difficulty,
            LevelInput = levelInput,
            AddEnemyEvo = level.EvoMod,
            AddEnemyLevel = level.LevelMod,
            StatMods = level.StatMods,
            SupportID = supportId ?? "",
            DisableAutoAllySkill = level.DisableAutoAllySkill,
        };
        // A level with its own heroes ignores the party and MaxMercs. Otherwise the first MaxMercs
        // ids count: of five ids with a limit of 3, the last two are left out. OfType drops the
        // nulls of unknown override ids.
        var heroes = level.OverrideMercs.Count > 0
            ? [.. level.OverrideMercs.Select(CreateOverrideHero).OfType<UserMercenary>()]
            : FindHeroes(party.Take(level.MaxMercs));
        // Support hero and talismans come from the server's answer, not from supportId, and are
        // null without support.
        config.Player.SetMercenaries(heroes, payload.SupportInfo?.Merc, payload.SupportInfo?.Talismans);
        if (config.CombatModeType == CombatModeTypes.TOWERDUNGEON)
            config.PopulatePODState();
        return config;
    }

    public static CombatModeConfig ForSiege(StartBattleResponse<StartSiegeResponsePayload> start, List<string> path)
    {
        var payload = start.Payload!;
        var siege = payload.UpdatedSiege;
        // The opponent's side comes from the server's answer, but the espionaged sections come
        // from the client's SiegeManager.
        var input = CombatModeConfig.ParseToSiegeV3Input(
            path,
            siege.AttackTalents.ConvertAll(talent => new TalentInput { ID = talent.ID, Level = talent.Level }),
            siege.OpponentCastle!,
            siege.OpponentMercenaries,
            siege.OpponentTalismans,
            ServiceLocator.Require<SiegeManager>().EspionagedSections);
        var config = CombatModeConfig.CreateSiegeV3Config(start.BattleId, CreatePlayer(siege.Party), input);
        config.Loot = payload.SectionRewards;
        config.Seed = payload.Seed;
        config.Modifiers = payload.Modifiers;
        config.ApplyCastleLevel(siege.OpponentInfo!.Level);
        return config;
    }

    /// <summary>
    /// Lets the player attack their own castle as it stands in the local editor. No server answer
    /// is involved, so there is no battle id, and loot, seed and modifiers are not set here.
    /// </summary>
    public static CombatModeConfig ForTestSiege(List<string> path)
    {
        var castle = ServiceLocator.Require<ICastleEditManager>().LocalCastle;
        // The same heroes can stand in the castle and in the attacking party, so the defenders go
        // through CloneMercList.
        var defenders = CombatPlayerInfo.CloneMercList(FindHeroes(castle.MercenaryIds.Values));
        var talismans = ServiceLocator.Require<TalismanManager>().GetTalismansByIds(defenders.SelectMany(hero => hero.EquippedTalismans)) ?? [];
        // Talent levels are looked up in the castle being tested, as no server answer supplies
        // them.
        var talents = ServiceLocator.Require<SiegeManager>().EquippedTalents.Values
            .Select(id => new TalentInput { ID = id, Level = CastleHelper.GetTalentLevel(castle, id) });
        var input = CombatModeConfig.ParseToSiegeV3Input(path, [.. talents], castle, defenders, talismans, espionagedSections: []);
        input.IsTest = true;
        // Empty slots are left out because hero!.ID below would fail on one.
        var party = ServiceLocator.Require<PartyManager>().GetCurrentParty(includeEmpty: false);
        var config = CombatModeConfig.CreateSiegeV3Config(null, CreatePlayer(party.ConvertAll(hero => hero!.ID)), input);
        // The castle is the player's own, so the player's level applies; it is 0 while there are
        // no stats.
        config.ApplyCastleLevel(ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0);
        return config;
    }

    public static CombatModeConfig ForColiseum(string battleId, List<string> party, ColiseumInput opponent, int seed, List<SimModifierModel>? modifiers)
    {
        // Builds one talisman list per opposing hero, in the order of the heroes. If the first
        // wears a and b, the second wears nothing and only a was sent, the result is [[a], []]:
        // the empty list keeps the positions aligned, and ids without a match are dropped.
        var talismans = opponent.OpponentMercenaries.ConvertAll(hero =>
            hero.EquippedTalismans.SelectMany(id => opponent.OpponentTalismans.Where(talisman => talisman.Id == id)).ToList<SimTalismanModel>());
        var input = CombatModeConfig.ParseToColiseumInput(opponent.OpponentMercenaries, talismans);
        var config = CombatModeConfig.CreateColiseumConfig(battleId, CreatePlayer(party), input);
        config.ColiseumInput = opponent;
        config.Seed = seed;
        config.Modifiers = modifiers;
        return config;
    }

    private static List<UserMercenary> FindHeroes(IEnumerable<string> ids) => ServiceLocator.Require<MercenaryManager>().GetUserMercenariesById(ids)!;

    /// <summary>
    /// Used where no support hero takes part; ForLevel sets up its player itself.
    /// </summary>
    private static CombatPlayerInfo CreatePlayer(List<string> party)
    {
        var player = new CombatPlayerInfo();
        player.SetMercenaries(FindHeroes(party), supportMerc: null, supportTalismans: null);
        return player;
    }

    /// <summary>
    /// Makes a hero that the player need not own from its table row, at level 1 with the lowest
    /// rarity and base evolution.
    /// </summary>
    private static UserMercenary? CreateOverrideHero(string id)
    {
        // Also taken while no tables are loaded. ForLevel filters out the null, so the battle
        // starts with fewer heroes instead of failing.
        if (ServiceLocator.Require<IGamedataProvider>().Gamedata?.Mercenaries.FindByPK(id) is not { } row)
        {
            LogManager.LogError($"Invalid override merc: {id}");
            return null;
        }
        var hero = new UserMercenary { GID = row.ID, Level = 1, EvoId = row.BaseEvoId, Rarity = row.MinRarity };
        hero.CreateSkills(row.SkillIDs);
        return hero;
    }
}
