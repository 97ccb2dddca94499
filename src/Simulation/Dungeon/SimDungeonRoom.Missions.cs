/*
 * Starts the room's missions, feeds them reports and turns their completion into victory or
 * defeat. ActivateMissions puts missions on the active list when their schedule fires;
 * ProcessObjectives passes them reports, UpdateMissions counts their time, and CompleteMissions
 * ends them by schedule. A finished mission leaves the active list first and then goes through
 * CompleteMission, which fires a schedule that may lead back into these methods. That is why the
 * loops that remove missions run backwards and check the index again.
 */
namespace Brask.Simulation.Dungeon;

// Missions count the room's reports and decide the battle.
public sealed partial class SimDungeonRoom
{
    private const int VictoryDelayMs = 1500;

    private readonly List<SimMission> missions = [];

    /// <summary>The missions that have started and aren't complete.</summary>
    private readonly List<SimMission> activeMissions = [];

    /// <summary>
    /// Reused by UpdateMissions to hold finished missions until its loop is over.
    /// </summary>
    private readonly List<SimMission> missionBufferCache = [];

    public List<SimMission> Missions => missions;

    public void ProcessObjectives(int type, int value)
    {
        if (Dungeon.InTransition || Dungeon.Complete)
            return;

        // Local to the call, since completing a mission can fire schedules that lead back into
        // this method.
        List<SimMission>? completed = null;
        for (int i = activeMissions.Count - 1; i >= 0; i--)
        {
            // A report may end other missions on the way.
            if (i >= activeMissions.Count)
                continue;
            var mission = activeMissions[i];
            mission.ProcessObjectives(type, value, this);
            // Remove returns false when a nested report has already taken the mission out, so it
            // isn't completed twice.
            if (mission.IsComplete() && activeMissions.Remove(mission))
                (completed ??= []).Add(mission);
        }

        if (completed == null)
            return;
        foreach (var mission in completed)
            CompleteMission(mission, false);
    }

    /// <summary>The number is the mission's index times 100 and the objective's index.</summary>
    public void OnObjectiveComplete(int number)
    {
        Sim.EventManager.Post(Sim.EventPool.GetEvent(null, SimEventTypes.MISSION_OBJECTIVE_COMPLETE, null));
        // Objective 3 of mission 2 arrives as 203, and that is the value a waiting record has to
        // name.
        UpdateSchedule(SimDungeon.SCHEDULE_OBJECTIVE_COMPLETE, number);
    }

    public void OnObjectiveUpdate() =>
        Sim.EventManager.Post(Sim.EventPool.GetEvent(null, SimEventTypes.MISSION_OBJECTIVE_UPDATE, null));

    /// <summary>Reports every threshold that the boss's health has passed.</summary>
    public void OnBossHealthChange(int before, int after, int maximum)
    {
        int percentBefore = GetHealthPercent(before, maximum), percentAfter = GetHealthPercent(after, maximum);
        List<int>? passed = null;
        for (int i = activeMissions.Count - 1; i >= 0; i--)
        {
            foreach (var objective in activeMissions[i].Objectives)
            {
                int target = objective.Config.Target;
                // Fires on the way down only: with a maximum of 1000, a fall from 520 to 480 goes
                // from 52 to 48 percent and passes a target of 50, but not one of 52, which was
                // reached before.
                if (objective.Config.ObjType == SimDungeon.MISSION_BOSS_HEALTH && target >= percentAfter && target < percentBefore)
                    (passed ??= []).Add(target);
            }
        }

        if (passed == null)
            return;
        // Reported after the search, because a report can remove missions from the list searched
        // above.
        foreach (int target in passed)
            ProcessObjectives(SimDungeon.MISSION_BOSS_HEALTH, target);
    }

    public void ClearMissions() => activeMissions.Clear();

    /// <summary>
    /// The long factor keeps the product from overflowing an int; the result is cut, so 499 of 1000
    /// gives 49.
    /// </summary>
    private static int GetHealthPercent(int health, int maximum) => maximum == 0 ? 0 : (int)(health * 100L / maximum);

    private void InitMissions()
    {
        // Only null brings the default boss mission; an empty list leaves the room without
        // missions.
        foreach (var config in RoomData.Missions ?? [MissionConfig.CreateDefaultBossMission()])
            missions.Add(new(config, Dungeon));
    }

    private void ActivateMissions(int schedule, int value)
    {
        foreach (var mission in missions)
        {
            if (!MatchesOrDefault(schedule, value, mission.Config.Schedule, mission.Config.ScheduleValue))
                continue;
            // Listed before the start schedule fires, so whatever that sets off can already report
            // to the mission.
            activeMissions.Add(mission);
            UpdateSchedule(SimDungeon.SCHEDULE_MISSION_START, mission.Config.Index);
            Post(SimEventTypes.START_MISSION, mission);
        }
    }

    private void UpdateMissions()
    {
        missionBufferCache.Clear();
        for (int i = activeMissions.Count - 1; i >= 0; i--)
        {
            if (i >= activeMissions.Count)
                continue;
            var mission = activeMissions[i];
            mission.ProcessObjectives(SimDungeon.MISSION_SURIVE, 0, this);
            // Checked before the time, so a mission completed in this update can't expire in it.
            if (mission.IsComplete())
            {
                if (activeMissions.Remove(mission))
                    missionBufferCache.Add(mission);
                continue;
            }

            mission.CountDuration();
            if (!mission.TimeExpired())
                continue;
            Dungeon.SetVictoryState(false);
            activeMissions.Remove(mission);
        }

        foreach (var mission in missionBufferCache)
            CompleteMission(mission, false);
    }

    private void CompleteMissions(int schedule, int value)
    {
        for (int i = activeMissions.Count - 1; i >= 0; i--)
        {
            if (i >= activeMissions.Count)
                continue;
            var mission = activeMissions[i];
            if (!Matches(schedule, value, mission.Config.CompleteSchedule, mission.Config.CompleteScheduleValue))
                continue;
            activeMissions.RemoveAt(i);
            CompleteMission(mission, true);
        }
    }

    private void CompleteMission(SimMission mission, bool bySchedule)
    {
        // Ended by schedule, a mission neither wins nor loses the battle, whatever its config
        // says.
        if (bySchedule)
            mission.Removed = true;
        else if (mission.Config.WinOnComplete)
            WinSoon();
        else if (mission.Config.DefeatOnComplete)
            Lose(mission);

        UpdateSchedule(SimDungeon.SCHEDULE_MISSION_COMPLETE, mission.Config.Index);
        Post(mission.Config.DefeatOnComplete ? SimEventTypes.REMOVE_MISSION : SimEventTypes.COMPLETE_MISSION, mission);
    }

    /// <summary>The player sees the last blow before the battle ends.</summary>
    private void WinSoon()
    {
        StopBattle();
        Post(SimEventTypes.PENDING_MATCH_END, null);
        // Victory waits 1500 ms, converted to ticks, whereas Lose sets the defeat at once.
        Dungeon.AddDelayedEvents(new(Sim.TotalTicks + Sim.MsToTicks(VictoryDelayMs), Win, null));
    }

    private void Win(object? _) => Dungeon.SetVictoryState(true);

    private void Lose(SimMission mission)
    {
        StopBattle();
        Dungeon.SetVictoryState(false);
        Dungeon.SetDefeatMission(mission);
    }

    private void StopBattle()
    {
        Sim.StopUserCommands = true;
        stopTicking = true;
    }
}
