/*
 * Turns each wave's configuration into a SimWave and decides, slot by slot, who stands there. The
 * dungeon type picks the rule: a siege takes templates by type, an arena takes the next queued
 * opponent, and other dungeons use what is authored. A slot that can't be filled is counted as
 * defeated, so that the wave can still be cleared.
 */
namespace Brask.Simulation.Dungeon;

// Filling wave slots with authored enemies, or with the defenders of a siege or arena.
public sealed partial class SimDungeonRoom
{
    private SimWave CreateSimWave(WaveConfig config)
    {
        var wave = new SimWave(config.Index, config, config.Enemies.Count, Sim);
        foreach (var slot in config.Enemies)
        {
            var enemy = new SimWaveEnemy(slot.ID, slot, Sim);
            if (!FillSlot(wave, enemy))
            {
                // The wave was created for all its slots, so an empty one must be counted off. Of
                // 3 slots with 1 empty, 2 enemies remain to be beaten.
                wave.AddWaveEnemyDefeated();
                continue;
            }

            // Added after FillSlot, so the slot's mods go onto the state that a template may have
            // filled.
            foreach (var mod in slot.Mods ?? [])
                enemy.WorldState.Mods.Add(new(mod.ID, mod.Value));
            // One filled slot is enough. A wave that never gets here stays invalid, and
            // StartWaveSpawn treats it as cleared at once.
            wave.WorldState.IsValid = true;
            wave.EnemyInfo.Add(enemy);
        }

        return wave;
    }

    /// <summary>Returns false for a slot that stays empty.</summary>
    private bool FillSlot(SimWave wave, SimWaveEnemy enemy)
    {
        var type = (SimDungeon.EnemyTypes)enemy.Config!.EnemyType;
        return Dungeon.DungeonType switch
        {
            SimDungeon.DungeonTypes.SIEGE => FillSiegeSlot(wave, enemy, type),
            SimDungeon.DungeonTypes.COLISEUM => type != SimDungeon.EnemyTypes.TEMPLATE_MERC || FillColiseumSlot(enemy),
            _ => FillAuthoredSlot(wave, enemy, type),
        };
    }

    /// <summary>Nobody has to beat a defender who has no castle, but one that is authored appears.</summary>
    private bool FillAuthoredSlot(SimWave wave, SimWaveEnemy enemy, SimDungeon.EnemyTypes type)
    {
        if (!IsTemplate(type))
            return true;
        // A missing hero leaves the slot empty and CreateSimWave counts it as defeated. A hero
        // that exists is counted below instead, so it spawns without being needed for the clear.
        if (FindHero(enemy.WorldState) == null)
            return false;
        wave.AddWaveEnemyDefeated();
        return true;
    }

    private bool FillColiseumSlot(SimWaveEnemy enemy)
    {
        // The queue is shared by the room's waves and follows input order: with 3 opponents and 5
        // slots, the first 3 slots are filled and the last 2 stay empty.
        if (!coliseumEnemies.TryDequeue(out var opponent))
            return false;
        enemy.ApplyTemplateData(opponent);
        return true;
    }

    private bool FillSiegeSlot(SimWave wave, SimWaveEnemy enemy, SimDungeon.EnemyTypes type)
    {
        // TEMPLATE_FLEE is left out, so it needs no template and keeps its authored data.
        if (IsTemplate(type) && type != SimDungeon.EnemyTypes.TEMPLATE_FLEE)
        {
            if (GetTemplate(type) is not { } template)
                return false;
            enemy.ApplyTemplateData(template);
            if (enemy.WorldState.UseAffinity)
                TakeRoomAffinity(enemy);
        }
        else if (type is SimDungeon.EnemyTypes.BASIC or SimDungeon.EnemyTypes.ELITE
            && wave.Config.Team != SimAgentController.PLAYER_TEAM
            && HasAffinityString(enemy.WorldState.ID))
        {
            TakeRoomAffinity(enemy);
        }

        return true;
    }

    private void TakeRoomAffinity(SimWaveEnemy enemy)
    {
        if (SiegeRoomInput != null)
            enemy.WorldState.ID = ReplaceAffinityWithNew(enemy.WorldState.ID, SiegeRoomInput.RoomAffinity);
    }

    private static bool IsTemplate(SimDungeon.EnemyTypes type) => type
        is SimDungeon.EnemyTypes.TEMPLATE_MERC
        or SimDungeon.EnemyTypes.TEMPLATE_TOWER
        or SimDungeon.EnemyTypes.TEMPLATE_MONSTER
        or SimDungeon.EnemyTypes.TEMPLATE_CATAPULT
        or SimDungeon.EnemyTypes.TEMPLATE_ELITE
        or SimDungeon.EnemyTypes.TEMPLATE_FLEE;
}
