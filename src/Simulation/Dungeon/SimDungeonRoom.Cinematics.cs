/*
 * Plays the room's cinematics when a matching schedule fires: a delay below 1 runs one at once, a
 * longer delay hands it to the dungeon's delayed cinematics.
 */
namespace Brask.Simulation.Dungeon;

public sealed partial class SimDungeonRoom
{
    private readonly List<SimNIS> nis = [];

    public List<SimNIS> NIS => nis;

    private void InitCinematics()
    {
        foreach (var config in RoomData.NISequences ?? [])
            nis.Add(new(config));
    }

    private void RunCinematics(int schedule, int value)
    {
        foreach (var cinematic in nis)
        {
            var config = cinematic.Config;
            if (cinematic.HasRun || cinematic.IsPending || !MatchesOrDefault(schedule, value, config.Schedule, config.ScheduleValue))
                continue;

            if (config.Delay < 1)
            {
                cinematic.RunNIS(Sim);
                continue;
            }

            // Marks the cinematic as waiting, so a schedule that fires again during the delay
            // doesn't queue it twice.
            cinematic.IsPending = true;
            Dungeon.AddDelayedNIS(new(cinematic));
        }
    }
}
