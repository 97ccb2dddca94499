namespace Brask.Simulation.Dungeon;

// Waves: built with the battle, started by schedules, cleared by the party.
public sealed partial class SimDungeonRoom
{
    /// <summary>The started waves that still run, in the order of their start.</summary>
    private readonly List<SimWave> waves = [];

    private readonly List<SimWave> simWaveInstances = [];

    public List<SimWave> WaveInstances => simWaveInstances;

    /// <summary>Needs the defenders of a siege or an arena, which fill the waves' template slots.</summary>
    public void InitWaves()
    {
        foreach (var config in RoomData.Waves)
            simWaveInstances.Add(CreateSimWave(config));
        CheckWaveEnemies();
    }

    public void StartWaitExpired(int index) => UpdateSchedule(SimDungeon.SCHEDULE_WAVE_SPAWNED, index);

    public void RepeatWave(int index) => UpdateSchedule(SimDungeon.SCHEDULE_WAVE_REPEAT, index);

    public void EndWaitExpired(int index)
    {
        Sim.EventManager.Post(Sim.EventPool.GetEvent(null, SimEventTypes.COMPLETE_WAVE, index));
        UpdateSchedule(SimDungeon.SCHEDULE_WAVE_CLEARED, index);
        ProcessObjectives(SimDungeon.MISSION_WAVE_CLEAR, index);
        ProcessObjectives(SimDungeon.MISSION_WAVES_COUNT, 0);
        WorldState.WaveClearCount++;
        if (missions.Count == 0 && WorldState.WaveClearCount >= RoomData.Waves.Count)
            Dungeon.SetVictoryState(true);
    }

    private void StartWaves(int schedule, int value)
    {
        foreach (var wave in simWaveInstances)
        {
            if (MatchesOrDefault(schedule, value, wave.Config.Schedule, wave.Config.ScheduleValue))
                StartWaveSpawn(wave);
        }
    }

    private void StartWaveSpawn(SimWave wave)
    {
        int index = wave.WorldState.Index;
        if (WorldState.SpawnedWaves.Contains(index))
            return;
        if (!wave.Config.UnlimitedSpawn)
            WorldState.SpawnedWaves.Add(index);

        if (!wave.WorldState.IsValid)
        {
            EndWaitExpired(index);
            return;
        }

        // A wave that was cleared before starts afresh.
        if (wave.IsCleared())
            wave.Reset();
        waves.Add(wave);
    }

    private void ClearWaves(int schedule, int value)
    {
        for (int i = waves.Count - 1; i >= 0; i--)
        {
            var wave = waves[i];
            if (!wave.WorldState.Disabled && Matches(schedule, value, wave.Config.ClearSchedule, wave.Config.ClearScheduleValue))
                Sim.AgentController.KillAllAgentsInWave(wave.WorldState.Index);
        }
    }

    /// <summary>Waves that start during the loop have their first tick later.</summary>
    private void UpdateWaves()
    {
        for (int i = waves.Count - 1; i >= 0; i--)
        {
            var wave = waves[i];
            var state = wave.WorldState;
            if (state.Disabled || !wave.CountStart(this))
                continue;

            wave.CountRepeat(this);
            if (!state.Complete)
            {
                SpawnTickWaves(wave);
                state.Tick++;
            }
            else if (wave.CountEnd(this))
            {
                // Its own clearing may have started the wave again.
                state.Disabled = wave.IsCleared();
                waves.RemoveAt(i);
            }
        }
    }

    private void SpawnTickWaves(SimWave wave)
    {
        foreach (var enemy in wave.EnemyInfo)
        {
            if (enemy.WorldState.Spawned || enemy.WorldState.SpawnTicks > wave.WorldState.Tick)
                continue;
            enemy.WorldState.Spawned = true;
            SpawnWaveEnemyConfig(wave, enemy);
        }
    }
}
