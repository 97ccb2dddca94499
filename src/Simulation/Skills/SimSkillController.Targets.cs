/*
 * Finds the mercenaries that an effect reaches. GetSkillTargets picks the way: a SELF effect
 * yields the source alone, one with a pattern goes through GetSkillTargetsByPattern, and one
 * without goes through AddTeam. The two public methods fill different lists of the simulation's
 * SkillScratch, which is why the first can copy from the second. The order of patternTeams, and of
 * the agents within a team, is the order of the pattern's targets.
 */
namespace Brask.Simulation;

// Whom a hit reaches. The lists returned here are refilled by the next call.
public sealed partial class SimSkillController
{
    /// <summary>The order in which a pattern looks at the teams.</summary>
    private static readonly int[] patternTeams =
    [
        SimAgentController.PLAYER_TEAM, SimAgentController.OPPONENT_TEAM, SimAgentController.A_ATK_B_TEAM,
        SimAgentController.B_ATK_A_TEAM, SimAgentController.ATK_ALL_TEAM, SimAgentController.INTERACTABLES_TEAM,
    ];

    public static List<SimMercAgentRegisters> GetSkillTargets(
        SimAgentRegisters sreg, SimSkillData? skillData, SimSkillPatternData? patternData, FIntVector2 sourcePos, int targetId,
        FIntVector2 targetPos, SimPropertyEffectData propData, int skillLevel)
    {
        var targets = sreg.Sim.SkillScratch.SkillTargets;
        targets.Clear();
        // Tested before the pattern, so a SELF effect ignores its shape. A source that is no
        // mercenary gets an empty list.
        if (propData.TargetType == SimPropertyEffectData.TargetTypes.SELF)
        {
            if (sreg is SimMercAgentRegisters self)
                targets.Add(self);
            return targets;
        }
        if (patternData is not null && patternData.ID.Length > 0)
        {
            // The splash is posted before the search and so even if nobody is hit; calling this
            // method merely to look up targets posts it too.
            if (patternData.Pattern == SimSkillPatternData.PatternTypes.RADIAL)
                sreg.SendEvent(SimEventTypes.SKILL_SPLASH, new SimEvent.SkillSplashInfo(targetPos, patternData.Radius));
            targets.AddRange(GetSkillTargetsByPattern(sreg, skillData, patternData, sourcePos, targetId, targetPos));
            return targets;
        }
        AddTeam(sreg, targetPos, propData, skillLevel, targets);
        return targets;
    }

    // Without a pattern the effect reaches a whole team.
    private static void AddTeam(
        SimAgentRegisters sreg, FIntVector2 targetPos, SimPropertyEffectData propData, int skillLevel, List<SimMercAgentRegisters> targets)
    {
        bool hitsEnemies = propData.TargetType == SimPropertyEffectData.TargetTypes.ENEMY;
        int team = sreg.Team;
        // Enemies are on team 1 - Team, which swaps 0 and 1. A FRIENDLY effect from B_ATK_A_TEAM
        // goes to the opponent team; in the remaining cases the source's own team is searched.
        if (hitsEnemies)
            team = 1 - sreg.Team;
        else if (propData.TargetType == SimPropertyEffectData.TargetTypes.FRIENDLY && team == SimAgentController.B_ATK_A_TEAM)
            team = SimAgentController.OPPONENT_TEAM;
        // Only ENEMY effects have a range, taken at the skill's level. The 0 for others switches
        // off the distance test below, as does any range under 1.
        var range = (FInt)(hitsEnemies ? SimPropertyEffectData.GetStatAtLevel(propData.Range, skillLevel) : 0);

        foreach (var registers in sreg.Sim.AgentController.GetAllRegistersByTeam(team))
        {
            // Distance is measured from the target position, not from the source, and compared as
            // squares: with range 3, an agent 4 away is left out because 16 exceeds 9.
            if (registers is not SimMercAgentRegisters merc
                || (merc == sreg && propData.TargetType == SimPropertyEffectData.TargetTypes.FRIENDLY_EXCLUDE_SELF)
                || (range >= 1 && FIntVector2.DistanceSquared(targetPos, merc.GetPosition()) > range * range))
            {
                continue;
            }
            targets.Add(merc);
        }
    }

    /// <summary>Everyone of any team who stands in the pattern; the effect decides whom it is meant for.</summary>
    public static List<SimMercAgentRegisters> GetSkillTargetsByPattern(
        SimAgentRegisters sreg, SimSkillData? skillData, SimSkillPatternData patternData, FIntVector2 sourcePos, int targetId,
        FIntVector2 targetPos)
    {
        var controller = sreg.Sim.AgentController;
        var targets = sreg.Sim.SkillScratch.PatternTargets;
        targets.Clear();
        if (patternData.Pattern == SimSkillPatternData.PatternTypes.SINGLE)
        {
            // A SINGLE pattern goes by id alone and checks neither distance nor CanDamage; an id
            // without a mercenary gives an empty list.
            if (controller.GetMercAgentRegFromID(targetId) is { } target)
                targets.Add(target);
            return targets;
        }
        // Built once, as the area depends on the pattern, skill and positions but not on the agent
        // being tested.
        var area = new SimSkillArea(patternData, skillData, sourcePos, targetPos);
        foreach (int team in patternTeams)
        {
            foreach (var registers in controller.GetAllRegistersByTeam(team))
            {
                if (registers is SimMercAgentRegisters merc && merc.CanDamage() && area.Contains(merc))
                    targets.Add(merc);
            }
        }
        return targets;
    }
}
