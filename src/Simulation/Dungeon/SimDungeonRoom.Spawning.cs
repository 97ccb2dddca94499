/*
 * Builds an agent from a wave slot and issues the command that creates it. SpawnWaveEnemyConfig
 * gathers position, facing, AI type and input; CreateEnemyInput strengthens the hero, caps its
 * level and adds mods, in that order. Strengthen also serves the room's escorts and objects, whose
 * level isn't capped afterwards.
 */
using System.Globalization;

namespace Brask.Simulation.Dungeon;

// Spawning an agent from a wave slot.
public sealed partial class SimDungeonRoom
{
    private void SpawnWaveEnemyConfig(SimWave wave, SimWaveEnemy enemy)
    {
        var slot = enemy.Config!;
        var type = (SimDungeon.EnemyTypes)slot.EnemyType;
        // Counted as defeated before it even stands, so the wave doesn't wait for this catapult.
        if (type == SimDungeon.EnemyTypes.TEMPLATE_CATAPULT)
            wave.AddWaveEnemyDefeated();

        var position = new FIntVector2(slot.SpawnX * 100, slot.SpawnY * 100);
        var config = new SimAgentFactory.ConfigMerc
        {
            Tick = Sim.TotalTicks + 1,
            AgentType = AgentTypes.MERCENARY,
            AIType = GetAIType(type, wave.Config.Team),
            Team = wave.Config.Team,
            Input = CreateEnemyInput(enemy, type),
            TargetingStyle = (TargetingStyles)slot.TargetingStyle,
            TalismanInput = enemy.talismanInput,
            Origin = position,
            Orientation = GetEnemyFacing(slot, position),
            WaveIndex = wave.WorldState.Index,
            ObjectiveIndex = slot.ObjectiveIndex,
            Tag = slot.Tag,
            TalentLevel = enemy.WorldState.TalentLevel,
        };
        SimAgentFactory.CreateAgentAndCommand(config, Sim, 0, false);
    }

    private FIntVector2 GetEnemyFacing(WaveEnemyConfig slot, FIntVector2 position)
    {
        var facing = new FIntVector2(slot.FacingX, slot.FacingY);
        // Without an orientation of its own the enemy looks at the player's leader, or at the
        // entrance if there is none: from (300, 200) towards (500, 200) gives (200, 0) before
        // normalizing.
        if (!slot.CustomOrientation)
        {
            var leader = Sim.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM);
            facing = (leader?.GetPosition() ?? EntrancePosition) - position;
        }

        facing.Normalize();
        return facing;
    }

    /// <summary>
    /// The team matters only for basic enemies and monsters, the dungeon type only for hero
    /// templates. A type without an arm becomes NONE.
    /// </summary>
    private AITypes GetAIType(SimDungeon.EnemyTypes type, int team) => type switch
    {
        SimDungeon.EnemyTypes.BASIC or SimDungeon.EnemyTypes.TEMPLATE_MONSTER =>
            team == SimAgentController.PLAYER_TEAM ? AITypes.FRIENDLY_NPC : AITypes.ENEMY,
        SimDungeon.EnemyTypes.MINIBOSS => AITypes.MINIBOSS,
        SimDungeon.EnemyTypes.BOSS => AITypes.BOSS,
        SimDungeon.EnemyTypes.CATAPULT or SimDungeon.EnemyTypes.TEMPLATE_CATAPULT => AITypes.CATAPULT,
        SimDungeon.EnemyTypes.TEMPLATE_MERC =>
            Dungeon.DungeonType == SimDungeon.DungeonTypes.COLISEUM ? AITypes.ELITE : AITypes.DEFENDER_LEADER,
        SimDungeon.EnemyTypes.ALLY => AITypes.ALLY,
        SimDungeon.EnemyTypes.ALLY_SUMMON => AITypes.ALLY_SUMMON,
        SimDungeon.EnemyTypes.TEMPLATE_TOWER or SimDungeon.EnemyTypes.TOWER => AITypes.TOWER,
        SimDungeon.EnemyTypes.TEMPLATE_ELITE or SimDungeon.EnemyTypes.ELITE => AITypes.ELITE,
        _ => AITypes.NONE,
    };

    private SimMercenaryModle CreateEnemyInput(SimWaveEnemy enemy, SimDungeon.EnemyTypes type)
    {
        var input = enemy.ToInput();

        // The level of the battle strengthens its own enemies, never another player's heroes.
        if (type != SimDungeon.EnemyTypes.TEMPLATE_MERC)
            Strengthen(input);
        // Capped after strengthening, or the added levels could pass the limit; the cap holds for
        // another player's heroes too.
        input.Level = Math.Min(input.Level, GetMaxLevel());
        if (type is SimDungeon.EnemyTypes.BASIC or SimDungeon.EnemyTypes.ELITE)
            AddLevelMods(input, enemy.Config!.Tag);
        return input;
    }

    private void AddLevelMods(SimMercenaryModle input, string? tag)
    {
        foreach (var mod in Dungeon.statMods)
        {
            // An empty tag fits every slot, any other must equal the slot's tag.
            if (mod.Tag.Length == 0 || mod.Tag == tag)
                input.Mods!.Add(mod);
        }
    }

    private void Strengthen(SimMercenaryModle input)
    {
        // Added even if the evolution stays as it is.
        input.Level += Sim.CurrentConfig.AddEnemyLevel;
        if (Sim.CurrentConfig.AddEnemyEvo < 1)
            return;
        int evo = GetEvolution(input.EvoId) + Sim.CurrentConfig.AddEnemyEvo;
        // With evolution 4, 3 added and a maxEvo of 6, the sum 7 is cut to 6 and gives "evo_6"; a
        // maxEvo of 0 means no cap.
        string evoId = GetEvoId(Dungeon.maxEvo > 0 ? Math.Min(evo, Dungeon.maxEvo) : evo);
        // An evolution that the game data lacks isn't taken; the old one stays.
        if (Sim.GameDataProvider.GetEvolutionData(evoId) != null)
            input.EvoId = evoId;
    }

    /// <summary>The highest level of the highest evolution; without such a constant there is no limit.</summary>
    private int GetMaxLevel()
    {
        // The list maxLevels starts with the first evolution: a maxEvo of 6 reads index 5.
        int highest = Dungeon.maxEvo - 1;
        return highest >= 0 && highest < Dungeon.maxLevels.Length ? Dungeon.maxLevels[highest] : int.MaxValue;
    }

    private int GetEvolution(string evoId) => Sim.GameDataProvider.GetEvolutionData(evoId)?.Level
        ?? throw new KeyNotFoundException($"There is no evolution '{evoId}'");

    /// <summary>
    /// The invariant culture keeps the id the same on every machine, as it is a key into the game
    /// data.
    /// </summary>
    internal static string GetEvoId(int evo) => string.Create(CultureInfo.InvariantCulture, $"evo_{evo}");
}
