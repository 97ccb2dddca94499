/*
 * Raises and spends an agent's mana, and decides whether it may start a skill now and which one.
 * WantsToQueueSkill goes through the reasons to refuse and only then calls FindAvailableSkill,
 * which filters the loadout through IsAvailable and picks an index. That pick can take a number
 * from Sim.Random, so one call more or less shifts the random results that follow in the battle.
 * Waiting times are stored as the tick at which they end and compared with Sim.TotalTicks.
 */
using System.Globalization;
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// Mana, and the choice of the next skill.
public partial class SimMercAgentRegisters
{
    private readonly List<int> availableSkills = [];
    private SimEvolutionData? evolutionData;

    /// <summary>
    /// The buff is added on top of the gain, while overdrive scales the gain that is already
    /// buffed, so the order of the two steps matters.
    /// </summary>
    public void AdjustMana(int gain)
    {
        int percent = GetBuff(STAT_TYPES_MANA_GAIN_PERCENT);
        if (percent > 0)
            gain += SimMath.IntPercent(gain, percent);
        if (OverdriveController.IsOverdriven())
            gain = SimMath.IntPercent(gain, OverdriveController.OverdriveManaPct);

        // The objective is told of the mana really won, after the cap: with 95 of 100 and a gain
        // of 10 it hears 5. Mana is assigned last because the difference would otherwise be 0.
        int mana = Math.Min(ManaMax, Mana + gain);
        Sim.Dungeon.ActiveRoom?.ProcessObjectives(SimDungeon.MISSION_MANA_GAIN, mana - Mana);
        Mana = mana;
    }

    public void UseMana(SimSkillData skill) => Mana -= skill.ManaCost;

    public int GetSkillRechargeTime(SimSkillData? skill)
    {
        if (skill == null)
            return 0;
        int percent = GetBuff(STAT_TYPES_SKILL_COOLDOWN);
        // The buff is the share of the time that remains, not the part taken off; below 1 it
        // counts as no buff.
        return percent < 1 ? skill.RechargeTime : SimMath.IntPercent(skill.RechargeTime, percent);
    }

    public int GetSkillRechargeTime(string skillId) => GetSkillRechargeTime(SkillLoadout.GetSkillDataInstance(skillId)?.Data);

    /// <summary>
    /// Ends the telegraph and starts the pause during which WantsToQueueSkill refuses.
    /// </summary>
    public void UsedSpecialSkill()
    {
        TelegraphingSpecialSkill = false;
        SkillWaitTime = Sim.TotalTicks + Sim.SecondsToTicks(SkillWaitSeconds);
    }

    /// <summary>Draws a random number whenever a skill is available.</summary>
    public bool WantsToQueueSkill()
    {
        if (SkillLoadout.HasBossSkills && SkillLoadout.HasBossSkillCooldown())
            return false;
        if (Sim.TotalTicks < SkillWaitTime || SkillLoadout.GetNumSkills() == 0 || IsSkillUnderWay())
            return false;
        if (Team == (int)Teams.FRIENDLY && Sim.AgentController.AreaClearOfAgents((int)Teams.ENEMY))
            return false;
        if ((UsingAttackSkill && SkillLoadout.IsBasicAttackTriggeredByUser) || UsingSpecialSkill)
            return false;
        // ManaMin is the floor for considering skills at all; the cost of a particular skill is
        // checked later in IsAffordable.
        if (IsPlayerInCharge() || (UsesMana() && Mana < ManaMin))
            return false;
        if (Sim.GetAgentRegFromID(CombatTargetID)?.AgentType == AgentTypes.INTERACTABLE || PropEffects.IsSilenced())
            return false;
        // The index is dropped here, so a later call to FindAvailableSkill chooses afresh and may
        // name another skill.
        return FindAvailableSkill() >= 0;
    }

    /// <summary>The index of a skill that can be used now: the one chosen for an ally, or drawn among all of them; -1 for none.</summary>
    public int FindAvailableSkill()
    {
        availableSkills.Clear();
        for (int i = 0; i < SkillLoadout.GetNumSkills(); i++)
        {
            if (IsAvailable(i))
                availableSkills.Add(i);
        }

        // The ally's chosen skill is returned without touching Sim.Random, and only if it passed
        // IsAvailable. Otherwise the draw below falls on one of the others.
        if (IsAllyOfCaster && availableSkills.Contains(SkillLoadout.AllySelectedSkillIndex))
            return SkillLoadout.AllySelectedSkillIndex;
        return availableSkills.Count == 0 ? -1 : availableSkills[Sim.Random.Next(availableSkills.Count)];
    }

    public void EnemySkillIncoming(FIntVector2 position, int ms)
    {
        AvoidEnemySkillPos = position;
        AvoidEnemySkillTime = Sim.TotalTicks + Sim.MsToTicks(ms);
    }

    private bool IsSkillUnderWay() => SkillLoadout.HasQueuedSkill()
        || SkillLoadout.HasPendingSkill()
        || Sim.AgentController.IsTeamUsingSpecialSkill(this, AITypes.NONE);

    /// <summary>
    /// Roles other than ally and leader are never held back for the player. A leader is held back
    /// even with automatic skills on while a move of the player is running or wanted.
    /// </summary>
    private bool IsPlayerInCharge() => AIType switch
    {
        AITypes.ALLY => Sim.CurrentConfig.AutoAllySkill == 0,
        AITypes.LEADER => !IsAutoSkill || StaticMoveTimer > 0 || PlayerWantsManualMove >= 1,
        _ => false,
    };

    private bool IsAutoSkill => Sim.CurrentState.players[SimAgentController.PLAYER_TEAM].autoSkill == 1;

    /// <summary>The player casts the leader's skills himself.</summary>
    private bool IsAllyOfCaster => AIType == AITypes.ALLY && !IsAutoSkill;

    private bool IsAvailable(int index)
    {
        // With this setting the automatic choice leaves the selected skill alone and draws among
        // the ally's other skills.
        if (IsAllyOfCaster && Sim.CurrentConfig.AutoAllySkill == 1 && index == SkillLoadout.AllySelectedSkillIndex)
            return false;
        if (SkillLoadout.GetSkillData(index) is not { } skill || !IsAffordable(skill, index))
            return false;
        if (skill.HasCooldown || !skill.EvaluateUse())
            return false;
        if (Sim.GetAgentRegFromID(SkillLoadout.FindAutoTargetId(skill)) is not { } target)
            return false;
        // Such an agent still needs a target, but skips the checks of pattern, range and sight
        // below.
        if (ShootsAtAnyDistance)
            return true;

        // A skill without a pattern is refused. The agent's own radius extends the reach: 300 with
        // a radius of 20 accepts distances below 320.
        return skill.PatternData is { } pattern
            && SkillLoadout.IsPositionInSkillRange(target.GetPosition(), pattern.GetMaxRange(), Radius)
            && CanReach(target.GetPosition(), SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS);
    }

    private bool IsAffordable(SimSkillDataInstance skill, int index)
    {
        // Agents without mana also skip the evolution's list of skills.
        if (!UsesMana())
            return true;
        // Fetched at the first need and kept, so a later change of StatsData.Evolution has no
        // effect here. A missing record becomes an empty one, which spares repeated lookups.
        evolutionData ??= Sim.GameDataProvider.GetEvolutionData(
            string.Create(CultureInfo.InvariantCulture, $"evo_{StatsData.Evolution}")) ?? new();
        return skill.Data.ManaCost <= Mana
            && (evolutionData.SkillsAvailable is not { } available || available.Contains(index));
    }
}
