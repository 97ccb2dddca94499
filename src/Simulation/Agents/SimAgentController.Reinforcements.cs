/*
 * Brings heroes back and calls new agents in. ReviveAllies registers the fallen again, restores
 * them, asks for a leader and then puts a debuff on the opposing side. SummonAgent works out a
 * hero from the summoner and the skill's data, checks that the game data knows it, and hands the
 * factory a configuration with a later tick, so the summoned agent is not there when the method
 * returns.
 */
using System.Globalization;
using Brask.Pellam;

namespace Brask.Simulation;

// Heroes who come back, and agents that others call into the battle.
public sealed partial class SimAgentController
{
    private const string ReviveEnemyDebuff = "revive_enemy_debuff";

    public void ReviveAllies(int healthPercent)
    {
        SetPlayerAgentsDead(false);
        // The last heroes to fall may not have been removed yet.
        foreach (var agent in Agents.Values)
        {
            if (agent.Registers.Health < 1)
                RecordDeadHero(agent);
        }
        // OrderBy copies the fallen before the first pass, so the dictionary may change during the
        // loop, and sorting by id keeps the order of revival the same in every run.
        foreach (var agent in WorldState.PlayerDeadAgents.Values.OrderBy(agent => agent.AgentID))
        {
            // Already back: standing and registered. A hero with health who is no longer
            // registered still goes through.
            if (agent.Registers.Health >= 1 && Agents.ContainsKey(agent.AgentID))
                continue;
            // The indexer is needed because a hero who fell just now may still be registered,
            // where Add would throw.
            Agents[agent.AgentID] = agent;
            simSystem.CancelPendingDestroy(agent);
            var hero = (SimAgentMercenary)agent;
            hero.InitAIProgram(simSystem);
            hero.MercRegisters!.Revive(healthPercent);
        }
        // Has to follow the loop, as the chosen hero must be registered and able to lead. Index 0
        // is looked up by id, which also finds heroes not yet in the buffer. The change is only
        // queued, and not at all if another is waiting.
        ChangeLeader(PLAYER_TEAM, 0);
        foreach (var registers in GetAllOpposingAgentRegs(PLAYER_TEAM))
        {
            if (registers is SimMercAgentRegisters opponent)
                opponent.PropEffects.AddBuff(ReviveEnemyDebuff, 1);
        }
    }

    public void SummonAgent(SimAgentRegisters summonerReg, string skillID, int skillLevel, FIntVector2 pos, int count,
        int delayMs, SimSummonData summonData)
    {
        // These values stand when the summoner is not a mercenary and so has no level, evolution
        // or affinity to pass on.
        var hero = new SimMercenaryModle { Level = 1, Rarity = 1, EvoId = "evo_1" };
        var affinity = SimMercenaryData.AffinityTypes.FIRE;
        var summoner = summonerReg as SimMercAgentRegisters;
        if (summoner is not null)
        {
            int useIndex = summoner.SkillLoadout.GetUseSkillIndex(skillID);
            summoner.SendEvent(SimEventTypes.SUMMON, new SimEvent.SkillInfo(useIndex, skillID, count, pos));
            // Evolution and level are added to the summoner's own, while rarity is taken as it is:
            // evolution 3 with a modifier of 1 gives "evo_4".
            int evolution = summoner.StatsData.Evolution + SimPropertyEffectData.GetStatAtLevel(summonData.EvoMod, skillLevel);
            hero.Level = summoner.StatsData.Level + SimPropertyEffectData.GetStatAtLevel(summonData.LevelMod, skillLevel);
            hero.Rarity = SimPropertyEffectData.GetStatAtLevel(summonData.Rarity, skillLevel);
            hero.EvoId = string.Create(CultureInfo.InvariantCulture, $"evo_{evolution}");
            affinity = summoner.MercData.Affinity;
        }
        // An affinity in the summon data wins over the summoner's. It is lowercased for the id, so
        // FIRE ends up as "_fire".
        string affinityName = string.IsNullOrEmpty(summonData.Affinity) ? affinity.ToString() : summonData.Affinity;
        hero.GID = $"{summonData.MercID}_{affinityName.ToLowerInvariant()}";
        if (!IsKnown(hero))
        {
            LogManager.LogError($"Skill '{skillID}' summons the unknown '{hero.GID}' of '{hero.EvoId}'", LogChannel.GAMEPLAY);
            return;
        }
        SimAgentFactory.CreateAgentAndCommand(new SimAgentFactory.ConfigMerc
        {
            Tick = simSystem.TotalTicks + simSystem.MsToTicks(Math.Max(delayMs, 1)),
            AgentType = AgentTypes.MERCENARY,
            AIType = GetSummonAIType(summonerReg, summonData),
            Team = summonerReg.Team,
            Origin = pos,
            Orientation = summonerReg.Facing,
            WaveIndex = WAVE_INDEX_REINFORCEMENT,
            Input = hero,
            TalismanInput = [],
        }, simSystem, 0, false);
    }

    private bool IsKnown(SimMercenaryModle hero) =>
        simSystem.GameDataProvider.GetEvolutionData(hero.EvoId) is { } evolution
        && simSystem.GameDataProvider.GetMercenaryData(hero.GID, evolution.Level, 0, hero.Level, hero.Rarity) is not null;

    /// <summary>
    /// The named types win over the team, so an opponent's "elite" stays ELITE. Any other text, or
    /// null, falls through to the summoner's side and kind.
    /// </summary>
    private static AITypes GetSummonAIType(SimAgentRegisters summoner, SimSummonData summonData) => summonData.AIType switch
    {
        "elite" => AITypes.ELITE,
        "lure" => AITypes.LURE,
        _ when summoner.Team == OPPONENT_TEAM => AITypes.ENEMY_SUMMON,
        _ => summoner is SimMercAgentRegisters ? AITypes.ALLY_SUMMON : AITypes.ALLY_REINFORCEMENTS,
    };
}
