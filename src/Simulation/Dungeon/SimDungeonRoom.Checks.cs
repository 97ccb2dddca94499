/*
 * Gathers the faults of a room as text and throws them together in one ArgumentException.
 * CheckRoomData examines the room's data, CheckWaveEnemies the enemies that the waves ended up
 * with. The single checks only add to the list they are handed; Report turns it into the
 * exception, or does nothing when it is empty.
 */
namespace Brask.Simulation.Dungeon;

// A room that can't be played is reported when the battle is set up, not when the party gets there.
public sealed partial class SimDungeonRoom
{
    private void CheckRoomData()
    {
        List<string> faults = [];
        // The later checks read these lists, so they run only when none is missing. Otherwise the
        // missing lists are all that is reported.
        CheckLists(faults);
        if (faults.Count == 0)
        {
            CheckWaveSequences(faults);
            CheckScheduleRules(faults);
            CheckEscorts(faults);
            CheckInteractables(faults);
            CheckTeleports(faults);
        }

        Report(faults);
    }

    private void Report(List<string> faults)
    {
        if (faults.Count > 0)
            throw new ArgumentException($"Dungeon '{Dungeon.Data.DungeonID}', room {RoomIndex}: {string.Join("; ", faults)}");
    }

    private void CheckLists(List<string> faults)
    {
        AddMissing(faults, "gates", RoomData.Gates);
        AddMissing(faults, "waves", RoomData.Waves);
        AddMissing(faults, "waypoints", RoomData.Waypoints);
        AddMissing(faults, "teleports", RoomData.Teleports);
        AddMissing(faults, "schedule rules", RoomData.ScheduleIOs);
        AddMissing(faults, "dialogues", RoomData.Dialogues);
        AddMissing(faults, "room behaviours", RoomData.RoomBehaviors);
    }

    /// <summary>
    /// Only null counts as missing; an empty list passes.
    /// </summary>
    private static void AddMissing(List<string> faults, string name, object? list)
    {
        if (list == null)
            faults.Add($"the list of {name} is missing");
    }

    private void CheckWaveSequences(List<string> faults)
    {
        // A room may have no sequences at all. Their entries are positions in Waves, so with 3
        // waves 0 to 2 are valid.
        foreach (var sequence in RoomData.WaveSequences ?? [])
        {
            if (sequence.Waves.Count == 0)
                faults.Add($"wave sequence {sequence.Index} has no waves");
            foreach (int wave in sequence.Waves)
            {
                if (wave < 0 || wave >= RoomData.Waves.Count)
                    faults.Add($"wave sequence {sequence.Index} names the missing wave {wave}");
            }
        }
    }

    /// <summary>Follows each rule until its output is nobody's input.</summary>
    private void CheckScheduleRules(List<string> faults)
    {
        foreach (var rule in RoomData.ScheduleIOs)
        {
            if (LeadsBackTo(rule, rule, 0))
                faults.Add($"the schedule rule ({rule.ScheduleInput}, {rule.ScheduleInputValue}) raises itself without a delay");
        }
    }

    /// <summary>
    /// True when the rule's output can reach start again with no delay on the way. If A raises B's
    /// input and B raises A's, both without delay, the search goes A, B, A and both rules are
    /// reported. A TickDelay on either one breaks the loop.
    /// </summary>
    private bool LeadsBackTo(ScheduleIOConfig start, ScheduleIOConfig rule, int steps)
    {
        // A chain with more steps than there are rules is going round a loop that start is not
        // part of. Giving up here ends the recursion, and that loop is found when one of its own
        // rules is the start.
        if (rule.TickDelay != 0 || rule.ScheduleOutput == SimDungeon.SCHEDULE_NULL || steps > RoomData.ScheduleIOs.Count)
            return false;
        return RoomData.ScheduleIOs.Exists(next =>
            Matches(rule.ScheduleOutput, rule.ScheduleOutputValue, next.ScheduleInput, next.ScheduleInputValue)
            && (next == start ? next.TickDelay == 0 : LeadsBackTo(start, next, steps + 1)));
    }

    private void CheckEscorts(List<string> faults)
    {
        foreach (var escort in RoomData.Escorts ?? [])
        {
            // The type is used as a position in ESCORT_NAMES, so the list's length sets the limit.
            if (escort.EscortType < 0 || escort.EscortType >= SimDungeon.ESCORT_NAMES.Length)
                faults.Add($"escort {escort.Index} has the unknown type {escort.EscortType}");
            if (Sim.GameDataProvider.GetMercenaryData(escort.MercID, escort.Evo, 0, escort.Level, escort.Rarity) == null)
                faults.Add($"escort {escort.Index}: there is no mercenary '{escort.MercID}'");
            CheckEvolution(faults, $"escort {escort.Index}", escort.Evo);
        }
    }

    /// <summary>A mission that waits for a missing object would never end.</summary>
    private void CheckInteractables(List<string> faults)
    {
        foreach (var config in RoomData.Interactables ?? [])
        {
            // The mercenary's identifier comes from the interactable's data, so it is looked up
            // only when that data was found.
            if (Sim.GameDataProvider.GetSimInteractableData(config.DataID) is not { } data)
                faults.Add($"there is no interactable '{config.DataID}'");
            else if (Sim.GameDataProvider.GetMercenaryData(data.MercenaryDataID, config.Evo, 0, config.Level, config.Rarity) == null)
                faults.Add($"interactable '{config.DataID}': there is no mercenary '{data.MercenaryDataID}'");
            CheckEvolution(faults, $"interactable '{config.DataID}'", config.Evo);
        }
    }

    /// <summary>
    /// The number is first turned into an identifier by GetEvoId, and the message shows that
    /// identifier because it is the key that was not found.
    /// </summary>
    private void CheckEvolution(List<string> faults, string who, int evo)
    {
        if (Sim.GameDataProvider.GetEvolutionData(GetEvoId(evo)) == null)
            faults.Add($"{who}: there is no evolution '{GetEvoId(evo)}'");
    }

    private void CheckTeleports(List<string> faults)
    {
        foreach (var teleport in RoomData.Teleports)
        {
            // StartRoomTransition uses TargetRoom as an index, so a negative one would throw in
            // the middle of the battle. Teleports of other types may carry one without being
            // reported.
            if (teleport.TeleportType == SimDungeon.TELEPORT_NEW && teleport.TargetRoom < 0)
                faults.Add($"teleport {teleport.Index} leads to the missing room {teleport.TargetRoom}");
        }
    }

    /// <summary>Only now is it known who stands in the waves' places.</summary>
    private void CheckWaveEnemies()
    {
        // This check has its own list and its own Report, so its faults come in a separate
        // exception from those of CheckRoomData.
        List<string> faults = [];
        foreach (var wave in simWaveInstances)
        {
            foreach (var enemy in wave.EnemyInfo)
            {
                if (FindHero(enemy.WorldState) == null)
                    faults.Add($"wave {wave.WorldState.Index}: there is no mercenary '{enemy.WorldState.ID}'");
                CheckEvolution(faults, $"wave {wave.WorldState.Index}", enemy.WorldState.Evo);
            }
        }

        Report(faults);
    }
}
