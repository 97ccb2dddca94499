/*
 * Plays waves one after another, driven from two sides. The overload with a schedule starts idle
 * sequences and tells active ones that a wave was cleared; the one without arguments counts down
 * the wait and then spawns the next wave. Sequences address waves by their position in
 * simWaveInstances, so InitWaves must have run before one starts.
 */
namespace Brask.Simulation.Dungeon;

// Sequences: as soon as one wave is cleared, the next one gets ready.
public sealed partial class SimDungeonRoom
{
    private readonly List<SimWaveSequence> waveSequences = [];

    private void InitWaveSequences()
    {
        foreach (var config in RoomData.WaveSequences ?? [])
            waveSequences.Add(new(config));
    }

    private void UpdateWaveSequences(int schedule, int value)
    {
        for (int i = waveSequences.Count - 1; i >= 0; i--)
        {
            var sequence = waveSequences[i];
            if (sequence.Active)
                AdvanceSequence(sequence, schedule, value);
            else if (!sequence.Spawned && MatchesOrDefault(schedule, value, sequence.Config.Schedule, sequence.Config.ScheduleValue))
                StartSequence(sequence);
        }
    }

    private void StartSequence(SimWaveSequence sequence)
    {
        // Set before the spawn, because a wave without valid enemies reports itself cleared during
        // StartWaveSpawn, and only an active sequence takes such a report.
        sequence.Active = true;
        SpawnNextInSequence(sequence);
    }

    private static void AdvanceSequence(SimWaveSequence sequence, int schedule, int value)
    {
        if (schedule == SimDungeon.SCHEDULE_WAVE_CLEARED && sequence.CheckWaveCleared(value))
        {
            // Clearing only opens the wait and moves the index on; the next wave spawns once
            // CountEnd has run out.
            sequence.WorldState.EndWait = true;
            sequence.AddSpawnIndex();
        }

        if (!sequence.CheckComplete(schedule, value))
            return;
        sequence.Active = sequence.WorldState.EndWait = false;
        // With UnlimitedTrigger the sequence stays unspawned, so its schedule can start it again;
        // otherwise it runs once.
        sequence.Spawned = !sequence.Config.UnlimitedTrigger;
    }

    private void UpdateWaveSequences()
    {
        for (int i = waveSequences.Count - 1; i >= 0; i--)
        {
            var sequence = waveSequences[i];
            if (sequence.CanWaitForEnd() && sequence.CountEnd())
                SpawnNextInSequence(sequence);
        }
    }

    private void SpawnNextInSequence(SimWaveSequence sequence)
    {
        var wave = simWaveInstances[sequence.GetSpawnWaveIndex()];
        wave.Reset();
        StartWaveSpawn(wave);
        sequence.SetEndWait(wave.WorldState.TotalEndWaitTicks);
    }
}
