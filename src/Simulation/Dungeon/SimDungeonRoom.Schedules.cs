/*
 * Carries events through the room: UpdateSchedule takes a schedule with its value and offers them
 * to gates, cinematics, waves, missions, objects, escorts and the rest. RunScheduleRules links one
 * schedule to another, at once by recursion or later through delayedSchedules, which
 * UpdateDelayedSchedules works off when their tick has come. The field scheduleDepth counts the
 * nesting, and isScheduleOverflow shuts off further triggers once the limit is reached.
 */
using Brask.Pellam;

namespace Brask.Simulation.Dungeon;

// Schedules: something happened in the room, and everything that waits for it acts.
public sealed partial class SimDungeonRoom
{
    // Limits schedules that trigger each other without delay, which would recurse forever.
    private const int MaxScheduleDepth = 64;

    private readonly List<SimDelayedSchedule> delayedSchedules = [];
    private int scheduleDepth;
    private bool isScheduleOverflow;

    /// <summary>
    /// Runs everything that waits for the schedule, in a fixed order. What it sets off in turn runs at once, before the
    /// rest.
    /// </summary>
    public void UpdateSchedule(int schedule, int value)
    {
        // During a transition or after the end a trigger is dropped, not kept for later.
        if (schedule == SimDungeon.SCHEDULE_NULL || Dungeon.InTransition || Dungeon.Complete)
            return;
        if (scheduleDepth == MaxScheduleDepth)
            AbortScheduleRecursion(schedule, value);
        if (isScheduleOverflow)
            return;

        scheduleDepth++;
        RunRoomBehaviors(schedule, value);
        ToggleGates(schedule, value);
        RunCinematics(schedule, value);
        StartWaves(schedule, value);
        ClearWaves(schedule, value);
        ActivateMissions(schedule, value);
        SpawnInteractables(schedule, value);
        UpdateWaveSequences(schedule, value);
        RunScheduleRules(schedule, value);
        SpawnEscorts(schedule, value);
        StartDialogues(schedule, value);
        RemoveEscorts(schedule, value);
        // The default schedule neither teleports nor completes a mission.
        if (schedule != SimDungeon.SCHEDULE_DEFAULT)
        {
            RunTeleports(schedule, value);
            CompleteMissions(schedule, value);
        }

        scheduleDepth--;
        // Triggers are accepted again only when the depth is back at 0.
        isScheduleOverflow &= scheduleDepth > 0;
    }

    /// <summary>Suppresses further triggers until the outermost schedule has finished.</summary>
    private void AbortScheduleRecursion(int schedule, int value)
    {
        // One log entry per overflow, however many triggers hit the limit.
        if (isScheduleOverflow)
            return;
        isScheduleOverflow = true;
        LogManager.LogError(
            $"Dungeon '{Dungeon.Data.DungeonID}', room {RoomIndex}: the schedule ({schedule}, {value}) sets itself off for ever",
            LogChannel.GAMEPLAY);
    }

    private static bool Matches(int schedule, int value, int ownSchedule, int ownValue) =>
        schedule == ownSchedule && value == ownValue;

    /// <summary>Most records that start by default don't care about the value.</summary>
    private static bool MatchesOrDefault(int schedule, int value, int ownSchedule, int ownValue) =>
        schedule == ownSchedule && (value == ownValue || ownSchedule == SimDungeon.SCHEDULE_DEFAULT);

    private void RunScheduleRules(int schedule, int value)
    {
        foreach (var rule in RoomData.ScheduleIOs)
        {
            if (!Matches(schedule, value, rule.ScheduleInput, rule.ScheduleInputValue))
                continue;
            if (rule.TickDelay == 0)
                UpdateSchedule(rule.ScheduleOutput, rule.ScheduleOutputValue);
            else
                delayedSchedules.Add(new(Sim.TotalTicks + rule.TickDelay, rule));
        }
    }

    private void UpdateDelayedSchedules()
    {
        // Backwards, so removing an entry skips none, and entries added by a schedule run here
        // wait for the next call.
        for (int i = delayedSchedules.Count - 1; i >= 0; i--)
        {
            var delayed = delayedSchedules[i];
            if (delayed.Tick > Sim.TotalTicks)
                continue;

            var rule = delayed.IOConfig;
            UpdateSchedule(rule.ScheduleOutput, rule.ScheduleOutputValue);
            // Counted from the due tick, not the current one, so late runs don't shift the
            // repeats.
            delayed.Tick += rule.TickDelay;
            // Counts even if UpdateSchedule dropped the trigger.
            delayed.Count++;
            // RepeatCount is the number of runs after the first: queued at tick 100 with a delay
            // of 30 and a count of 2, the rule is due at 130, 160 and 190.
            if (rule.RepeatCount < delayed.Count)
                delayedSchedules.RemoveAt(i);
        }
    }

    private void StartDialogues(int schedule, int value)
    {
        foreach (var dialogue in RoomData.Dialogues)
        {
            if (Matches(schedule, value, dialogue.Schedule, dialogue.ScheduleValue))
                Post(SimEventTypes.START_DIALOGUE, dialogue.DialogueID);
        }
    }
}
