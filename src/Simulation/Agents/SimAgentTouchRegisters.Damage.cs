/*
 * Decides what hits, kills and the end of its life span do to a room object, and who may target
 * it. CanTouch splits the behaviour: when it is set, a damaging effect triggers the object through
 * ApplyKill and ordinary damage is refused; otherwise the base class handles both. ApplyDeath is
 * the final step, while ApplyDestroy marks the object for removal by SimAgentController.
 */
namespace Brask.Simulation;

// A touched object feels a hit like a touch; an attacked one takes damage like an enemy.
public sealed partial class SimAgentTouchRegisters
{
    public void ApplyDeath()
    {
        Health = 0;
        SkillLoadout.Execute();
        SendEvent(SimEventTypes.DEATH, new SimEvent.DeathInfo(Sim.TotalTicks, "", AITypes.NONE, false));
        TriggerFrame = KillFrame = Sim.TotalTicks;
        // Without this the dead object would keep its attached collision active.
        Collision.SetAttachedCollisionObjectActive(Sim, false);
    }

    public override void ApplyKill(bool forced, SimEvent.AdjustHealthInfo? info = null)
    {
        Health = 0;
        // Force skips triggers that are left. An unforced kill with none left only sets Health to
        // 0, and SimAgentTouch.Execute then confirms the death if the object can be destroyed.
        if (forced)
            ApplyDeath();
        else if (HasTriggersLeft)
            ApplyTriggered(SimAgentController.PLAYER_TEAM);
    }

    public override void EndLifeSpan()
    {
        Health = 0;
        // Unlike an unforced ApplyKill, this goes on to ApplyDeath when no triggers are left.
        if (HasTriggersLeft)
            ApplyTriggered(SimAgentController.PLAYER_TEAM);
        else
            ApplyDeath();
    }

    public override void ApplyDestroy(bool force)
    {
        // The argument is only passed on with the event; the object is marked either way.
        Destroy = true;
        SendEvent(SimEventTypes.DESTROY, force);
        Sim.AIWorld.UnregisterAgent(AgentID);
    }

    public override void ApplyPropertyEffectInstance(SimPropertyEffectInstance instance)
    {
        if (!CanTouch)
            base.ApplyPropertyEffectInstance(instance);
        else if (IsHit(instance.Data.EffectType))
            ApplyKill(false);
    }

    /// <summary>
    /// An effect type not listed here does nothing to a touchable object.
    /// </summary>
    private static bool IsHit(SimPropertyEffectData.EffectTypes type) => type is
        SimPropertyEffectData.EffectTypes.DAMAGE
        or SimPropertyEffectData.EffectTypes.DAMAGE_ATK
        or SimPropertyEffectData.EffectTypes.DAMAGE_DEF
        or SimPropertyEffectData.EffectTypes.DAMAGE_STATUS
        or SimPropertyEffectData.EffectTypes.DAMAGE_PIERCE
        or SimPropertyEffectData.EffectTypes.DAMAGE_AFFINITY
        or SimPropertyEffectData.EffectTypes.DAMAGE_UNDEAD
        or SimPropertyEffectData.EffectTypes.HIDDEN
        or SimPropertyEffectData.EffectTypes.DAMAGE_PERCENT;

    public override bool ApplyDamage(SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info) =>
        !CanTouch && base.ApplyDamage(source, skillData, info);

    public override bool AdjustHealth(SimEvent.AdjustHealthInfo info) => !CanTouch && base.AdjustHealth(info);

    /// <summary>
    /// A null source passes the first test, as null differs from FRIENDLY_NPC.
    /// </summary>
    public override bool CanBeAutoTargetted(SimMercAgentRegisters? source) => source?.AIType != AITypes.FRIENDLY_NPC
        && (InteractableType == SimDungeon.INTERACTABLE_OBJECTIVE || CanAutoTarget);

    public override bool CanBeManuallyTargetted(SimMercAgentRegisters? source, FInt distSq)
    {
        if (CanAutoTarget)
            return true;
        if (CanTouch || TriggerCount < 1 || source is null)
            return false;
        // Squares are compared to avoid a root: a range of 300 makes a reach of 500, so distSq
        // must be below 250000.
        var reach = source.GetRangeFor(this) + 200;
        return distSq < reach * reach;
    }
}
