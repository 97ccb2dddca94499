namespace Brask.Simulation;

// Death, revival, and leaving a room to come back later.
public partial class SimMercAgentRegisters
{
    public override void ApplyKill(bool forced, SimEvent.AdjustHealthInfo? info = null)
    {
        if (!Active)
            return;

        base.ApplyKill(forced, info);
        PropEffects.Expire();
        KillFrame = Sim.TotalTicks;
        UsingAttackSkill = false;
        SkillLoadout.CleansePassiveTargets();
        Sim.AgentController.RemoveAllPropertyEffectOrdersBySourceID(AgentID);
        if (AgentType == AgentTypes.INTERACTABLE)
        {
            Sim.Dungeon.ActiveRoom?.TriggerInteractable(ObjectiveIndex);
            Collision.SetAttachedCollisionObjectActive(Sim, false);
        }

        if (forced)
            SendForcedExit();
        SendEvent(SimEventTypes.DEATH, CreateDeathInfo(info));
        SetCombatTarget(null);
        if (AIType == AITypes.LEADER)
            Sim.AgentController.ChangeLeader(Team, -1);
    }

    public void CancelKill()
    {
        KillFrame = 0;
        KillAgentID = "";
    }

    public void Revive(int healthPercent)
    {
        // The shots that were on their way and the push of the last blow are long over.
        PropEffects.DelayedPropertyEffectsDict.Clear();
        ForceVelocity = FIntVector2.zero;
        // A swing that death broke off would count as one that the player holds, and never end.
        SkillLoadout.ToggleBasicAttack(false);
        Destroy = false;
        PendingActive = Active = true;
        Revived = true;
        ForgetDeath();
        Health = SimMath.IntPercent(HealthMax, healthPercent);
        SendSpawn();
    }

    /// <summary>
    /// Resets the death timer, which runs for every inactive agent, including a support hero that waits for its call.
    /// </summary>
    public void ForgetDeath()
    {
        DeathTicks = 0;
        ConfirmedDeath = FinishedDeath = false;
    }

    /// <summary>The revived agent takes its place in its next tick.</summary>
    public void RunRevive()
    {
        if (AIType == AITypes.ALLY)
            SetPosition(FindRevivePlace());
        SendEvent(SimEventTypes.REVIVE);
        Revived = false;
    }

    /// <summary>The place in the formation, unless a wall lies between it and the leader.</summary>
    private FIntVector2 FindRevivePlace()
    {
        var place = CalculateFollowDest();
        return Sim.AgentController.GetLeaderAgentRegForTeam(Team) is { } leader
            ? Collision.ClampPositionToCollisionBounds(
                this, leader.GetPosition(), place, WallDistance, SimCollisionFlags.MOVEMENT_DEST)
            : place;
    }

    /// <summary>To everyone who watches, the agent dies; the next room brings it back as it is.</summary>
    public void SaveState()
    {
        KillFrame = Sim.TotalTicks;
        SendEvent(SimEventTypes.FORCE_DEATH, KillFrame);
        SendEvent(SimEventTypes.DEATH, new SimEvent.DeathInfo(KillFrame, "", AITypes.NONE, false));
        SendEvent(SimEventTypes.DESTROY, true);
    }

    public void ResumeState(FIntVector2 position, FIntVector2 orientation)
    {
        SetPositionAndFacing(position, orientation);
        SendSpawn();
    }

    private void SendSpawn() => SendEvent(SimEventTypes.SPAWN, new SimEvent.SpawnInfo(GetPosition(), Facing));

    private void SendForcedExit()
    {
        if (AIType == AITypes.ALLY_SUPPORT || Sim.AgentController.GetSupportAgentRegForTeam(Team) == this)
            SendEvent(SimEventTypes.ALLY_SUPPORT_EXIT);
        else
            SendEvent(SimEventTypes.FORCE_DEATH, KillFrame);
    }

    private SimEvent.DeathInfo CreateDeathInfo(SimEvent.AdjustHealthInfo? info)
    {
        if (info == null)
            return new(KillFrame, "", AITypes.NONE, false);

        var killer = Sim.AgentController.GetMercAgentRegFromID(info.sourceAgentID);
        killer?.AdjustMana(killer.GetKillReward());
        return new(KillFrame, info.skillID, killer?.AIType ?? AITypes.NONE, info.isDraggedSkill);
    }

    private int GetKillReward() => AIType switch
    {
        AITypes.BOSS or AITypes.MINIBOSS => GetConstant("mana_reward_boss", 0),
        AITypes.ELITE => GetConstant("mana_reward_elite", 0),
        _ => GetConstant("mana_reward_base", 0),
    };
}
