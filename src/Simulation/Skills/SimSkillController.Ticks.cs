/*
 * Runs the parts of a skill set that need no new request. Execute first deals with the oldest
 * pending cast, then sends the reports of persistent casts that are due, then fires conditional
 * skills. UpdateCooldowns and UpdatePassives are separate entry points that count time down and
 * spread passives. PassiveSkillTargets links the last two methods: UpdatePassives notes whom it
 * reached, and CleansePassiveTargets goes through those ids.
 */
namespace Brask.Simulation;

// What the agent's skills do by themselves.
public sealed partial class SimSkillController
{
    public void Execute()
    {
        if (GetNextPendingSkill() is { } pending)
        {
            // Aimed again before the test, because agents may have moved since the request. One
            // cast at most moves over per call, and those behind it wait even if they are in
            // range.
            RefreshSkillConfig(pending);
            if (ShouldCastConfig(pending))
                MoveNextPendingToQueued();
        }
        SendDueEvents();
        FireConditionalSkills();
    }

    private void SendDueEvents()
    {
        // Runs backwards so that RemoveAt shifts only entries already visited. Of several events
        // due in the same call, the one added last is sent first.
        for (int i = DelayedConfigs.Count - 1; i >= 0; i--)
        {
            var config = DelayedConfigs[i];
            // A config with Tick 121 is passed over at tick 120 and sent at 121, or at the first
            // call after that.
            if (config.Tick > Sim.TotalTicks)
                continue;
            SendEvent(config);
            DelayedConfigs.RemoveAt(i);
        }
    }

    // Each fires once.
    private void FireConditionalSkills()
    {
        foreach (var skill in AllSkills.Values)
        {
            // Evaluate stands last, so a skill that has fired or has another activation never gets
            // that far.
            if (skill.Used || skill.Data.Activation != SimSkillData.ActivationTypes.CONDITIONAL || !skill.Data.IsConditional()
                || Sim.GetAgentFromID(Registers.AgentID) is not { } agent || !skill.Data.Conditional!.Evaluate(agent))
            {
                continue;
            }
            var position = Registers.GetPosition();
            // Has no target agent: id 0, with the owner's position as both source and aim. The
            // effects are dated to the next tick.
            AddPropertyEffectCommands(CreatePropertyEffectConfig(
                Registers, Sim.TotalTicks + 1, skill, 0, position, position, true, false));
            skill.Used = true;
        }
    }

    public void UpdateCooldowns()
    {
        foreach (var skill in AllSkills.Values)
            skill.DecreaseCooldown();
        // Stops at 0, so a pause of 3 ticks is over after three calls.
        if (bossSkillCooldown > 0)
            bossSkillCooldown--;
    }

    /// <summary>A passive reaches each agent once, in the first tick in which it stands in the pattern.</summary>
    public void UpdatePassives()
    {
        foreach (var (id, reachedIds) in PassiveSkillTargets)
        {
            var skill = AllSkills[id];
            if (skill.PatternData is not { } pattern)
                continue;
            var position = Registers.GetPosition();
            // The search result is a shared list that another search would refill, so the loop
            // works on a borrowed one. It has to be given back afterwards, also by any early exit
            // added later.
            var targets = Sim.SkillScratch.Borrow(
                GetSkillTargetsByPattern(Registers, skill.Data, pattern, position, Registers.AgentID, position));
            foreach (var target in targets)
            {
                if (reachedIds.Contains(target.AgentID))
                    continue;
                ApplyPassive(skill, target);
                // Noted even if no effect was meant for this agent, so a later change of team
                // doesn't bring it another try.
                reachedIds.Add(target.AgentID);
            }
            Sim.SkillScratch.GiveBack(targets);
        }
    }

    private void ApplyPassive(SimSkillDataInstance skill, SimMercAgentRegisters target)
    {
        foreach (var effect in skill.SimPropEffectDatas)
        {
            if (effect is not null && IsMeantFor(effect.TargetType, target))
                target.PropEffects.AddPropertyEffect(effect, skill.Level, Registers, skill.Data);
        }
    }

    private bool IsMeantFor(SimPropertyEffectData.TargetTypes type, SimMercAgentRegisters target) => type switch
    {
        SimPropertyEffectData.TargetTypes.SELF => target == Registers,
        SimPropertyEffectData.TargetTypes.ENEMY => target.Team != Registers.Team,
        SimPropertyEffectData.TargetTypes.FRIENDLY => target.Team == Registers.Team,
        SimPropertyEffectData.TargetTypes.FRIENDLY_EXCLUDE_SELF => target.Team == Registers.Team && target != Registers,
        _ => true,
    };

    /// <summary>The owner died: debuffs and damage over time end on everyone its passives reached.</summary>
    public void CleansePassiveTargets()
    {
        foreach (var reachedIds in PassiveSkillTargets.Values)
        {
            foreach (int id in reachedIds)
            {
                // Ids are stored rather than agents, so those that are gone or inactive by now are
                // skipped here.
                if (Sim.AgentController.GetMercAgentRegFromID(id) is { Active: true } target)
                    target.PropEffects.CleansePropertyEffects();
            }
        }
    }
}
