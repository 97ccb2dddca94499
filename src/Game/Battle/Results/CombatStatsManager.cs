/*
 * Counts what happens in the simulation and judges the level's star objectives by those numbers.
 * Init loads the level, sets the starting values and subscribes to the events, from which
 * OnSimEvent updates CurrentStats until CleanUp unsubscribes. GetStarObjectiveInfo compares one
 * counter with its target, and GetStarProgress and GetStarResults both build on it. CountEnd fills
 * in the values that depend on how the battle ends, so the stars are final only after the end
 * event.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Simulation;
using Engine;
using static Brask.Client.Gamedata.GameStatsData;
using static Brask.Sarvik.CombatMode;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

/// <summary>Counts the statistics on which a level's three star objectives are judged.</summary>
public sealed class CombatStatsManager : GameManager, ISimEventListener
{
    /// <summary>
    /// A weak reference, so this static field doesn't keep the manager of a past battle alive.
    /// Readers of Instance have to expect null.
    /// </summary>
    private static WeakReference<CombatStatsManager>? instance;

    private CombatGameManager battle = null!;
    private GamedataWrapper gamedata = null!;
    private SimEventBridge? eventReceiver;

    public static CombatStatsManager? Instance => instance.Live();

    public Dictionary<StatTypes, int> CurrentStats { get; } = [];

    public ChapterLevelData? LevelData { get; internal set; }

    public override IEnumerator<Wait> Init(CombatGameManager gameManager, SimEventBridge eventReceiver, object config)
    {
        battle = gameManager;
        gamedata = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        // The config must be a CombatModeConfig, or the cast throws. If the level isn't found,
        // LevelData is null and the star queries report no objective.
        LevelData = gamedata.ChapterLevels.FindByPK(((CombatModeConfig)config).LevelDataID);
        this.eventReceiver = eventReceiver;
        eventReceiver.RegisterForAllEvents(this);
        // Each statistic gets an entry, so the increments in the handlers never meet a missing
        // key. The two that forbid something start at 1 and fall to 0 at the first offence; the
        // others start at 0.
        foreach (var stat in Enum.GetValues<StatTypes>())
            CurrentStats[stat] = stat is StatTypes.USE_NO_HEALS or StatTypes.USE_NO_SKILLS ? 1 : 0;
        yield return Wait.Frame;
    }

    public override void CleanUp() => eventReceiver?.UnRegisterForAllEvents(this);

    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            // CountEnd assigns its values and adds nothing, so if both events arrive the later one
            // overwrites the earlier and nothing is doubled.
            case SimEventTypes.END_MATCH or SimEventTypes.COMPLETE_DUNGEON:
                CountEnd();
                break;
            case SimEventTypes.DEATH when e.Agent?.Registers is SimMercAgentRegisters fallen:
                CountDeath(fallen, WasKilledBySkill(e.Arg as SimEvent.DeathInfo));
                break;
            case SimEventTypes.ADJUST_HEALTH or SimEventTypes.ADJUST_HEALTH_OVER_TIME when e.Arg is SimEvent.AdjustHealthInfo change:
                CountHealthChange(change);
                break;
            // Skills used by agents other than the leader and the allies leave both counters
            // alone.
            case SimEventTypes.USE_SKILL when IsPartyMember(e.Agent):
                CurrentStats[StatTypes.USE_X_SKILLS]++;
                CurrentStats[StatTypes.USE_NO_SKILLS] = 0;
                break;
            // Only the first room posts START_ROOM.
            case SimEventTypes.START_ROOM or SimEventTypes.TRANSIT_ROOM:
                CurrentStats[StatTypes.VISIT_X_ROOMS]++;
                break;
        }
    }

    /// <returns>The current value of the star's statistic; 0 when the level has no such star.</returns>
    public int GetStarObjectiveInfo(int starIndex, out GameStatsData? statData, out int target, out bool achieved)
    {
        statData = LevelData == null ? null : gamedata.GameStats.FindByPK(LevelData.GetStarObjective(starIndex));
        target = LevelData?.GetStarValue(starIndex) ?? 0;
        achieved = false;
        // The star's id is matched to a statistic by name. TryParse also fails for null, so a
        // level without this star leaves here with achieved still false.
        if (!Enum.TryParse(statData?.ID, out StatTypes stat) || !CurrentStats.TryGetValue(stat, out int current))
            return 0;
        // The time limit is the only objective where less is better: with a target of 90, 85
        // seconds pass and 95 fail, whereas 10 kills meet a target of 10.
        achieved = stat == StatTypes.WIN_IN_X_SECONDS ? current <= target : current >= target;
        return current;
    }

    /// <summary>How far the party is with a star while it fights; null if that shows only at the end.</summary>
    /// <param name="reached">Only a defeat can still cost the star.</param>
    public int? GetStarProgress(int starIndex, out bool reached)
    {
        int current = GetStarObjectiveInfo(starIndex, out var statData, out _, out bool achieved);
        reached = false;
        // These either get their value from CountEnd or can still be spoiled by a skill or a heal,
        // so there is no progress to show yet.
        if (!Enum.TryParse(statData?.ID, out StatTypes stat) || stat is StatTypes.COMPLETE_LEVEL or StatTypes.USE_NO_SKILLS
            or StatTypes.USE_NO_HEALS or StatTypes.X_ALLY_REMAINING or StatTypes.X_HEALTH_REMAINING)
            return null;
        // The counter stays at 0 until CountEnd, which would already look achieved. The clock is
        // therefore read from the simulation, and reached stays false because time can still run
        // out.
        if (stat == StatTypes.WIN_IN_X_SECONDS)
            return battle.Sim.TotalSeconds;
        reached = achieved;
        return current;
    }

    /// <returns>By statistic id. Two stars on one statistic share an entry, which is achieved when both are.</returns>
    public Dictionary<string, bool> GetStarResults()
    {
        Dictionary<string, bool> results = [];
        for (int star = 0; star < MAX_STAR_OBJECTIVES; star++)
        {
            GetStarObjectiveInfo(star, out var statData, out _, out bool achieved);
            // The default of true lets the first star on a statistic decide alone. If a second one
            // shares it, true and false combine to false. A star without a statistic adds no
            // entry.
            if (statData != null)
                results[statData.ID] = achieved && results.GetValueOrDefault(statData.ID, true);
        }
        return results;
    }

    /// <summary>
    /// Instance is available from creation on, thus before Init has run.
    /// </summary>
    protected override void OnCreate() => instance = new(this);

    /// <summary>
    /// Goes by role and not by team, which is why CountEnd filters by team first.
    /// </summary>
    private static bool IsPartyMember(SimAgent? agent) => agent?.Registers is SimMercAgentRegisters { AIType: AITypes.LEADER or AITypes.ALLY };

    /// <summary>
    /// Counts only a known skill whose activation isn't ATTACK, so a kill by an ordinary attack
    /// doesn't raise the skill kills.
    /// </summary>
    private bool WasKilledBySkill(SimEvent.DeathInfo? death) =>
        gamedata.Skills.FindByPK(death?.DeathBySkillId) is { Activation: not SimSkillData.ActivationTypes.ATTACK };

    private void CountDeath(SimMercAgentRegisters fallen, bool bySkill)
    {
        if (fallen.Team != SimAgentController.PLAYER_TEAM)
        {
            CountKill(StatTypes.KILL_X_ENEMY, StatTypes.SKILL_KILL_X_ENEMY, bySkill);
            // Rises in step with the pair above but under ids of its own, so two kill objectives
            // needn't share an entry in GetStarResults.
            CountKill(StatTypes.KILL_X_ENEMY_ALT, StatTypes.SKILL_KILL_X_ENEMY_ALT, bySkill);
        }
        // Independent of the team check: an enemy boss killed by a skill raises six counters, four
        // for the enemy and two for the boss.
        if (fallen.AIType == AITypes.BOSS)
            CountKill(StatTypes.KILL_X_BOSS, StatTypes.SKILL_KILL_X_BOSS, bySkill);
    }

    private void CountKill(StatTypes kills, StatTypes skillKills, bool bySkill)
    {
        CurrentStats[kills]++;
        if (bySkill)
            CurrentStats[skillKills]++;
    }

    private void CountHealthChange(SimEvent.AdjustHealthInfo change)
    {
        if (change.critical)
            CurrentStats[StatTypes.LAND_X_CRITS]++;
        // Only a gain of at least 1 counts as a heal. Critical hits are counted before this check,
        // as it would drop those with a negative amount.
        if (change.amount < 1)
            return;
        CurrentStats[StatTypes.USE_X_HEALS]++;
        CurrentStats[StatTypes.USE_NO_HEALS] = 0;
    }

    private void CountEnd()
    {
        // From the simulation and not from the actors, whose death animations would make the stars depend on the frame rate.
        List<int> survivors =
        [
            .. battle.Sim.AgentController.GetAllLivingAgentsByTeam(SimAgentController.PLAYER_TEAM)
                .Where(IsPartyMember)
                .Select(agent => GetHealthPercentage((SimMercAgentRegisters)agent.Registers)),
        ];
        CurrentStats[StatTypes.WIN_IN_X_SECONDS] = battle.Sim.TotalSeconds;
        CurrentStats[StatTypes.COMPLETE_LEVEL] = 1;
        CurrentStats[StatTypes.X_ALLY_REMAINING] = survivors.Count;
        // The average covers survivors only, in whole percent: 100 and 51 give 151 / 2 = 75. The
        // check for none avoids a division by zero.
        CurrentStats[StatTypes.X_HEALTH_REMAINING] = survivors.Count == 0 ? 0 : survivors.Sum() / survivors.Count;
    }

    /// <summary>
    /// Rounds down, so 199 of 200 gives 99. A maximum of 0 gives 0 where the division would fail,
    /// and 100L keeps large integer products from overflowing.
    /// </summary>
    private static int GetHealthPercentage(SimMercAgentRegisters hero) =>
        hero.StatsData.Health == 0 ? 0 : (int)(hero.Health * 100L / hero.StatsData.Health);
}
