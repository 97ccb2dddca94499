namespace Brask.Simulation;

// What an agent of its kind may do, and what may be done to it.
public partial class SimMercAgentRegisters
{
    public bool RecentlySpawned() => throw new NotImplementedException();

    public virtual bool CanBeAutoTargetted(SimMercAgentRegisters? source) => throw new NotImplementedException();

    public virtual bool CanBeManuallyTargetted(SimMercAgentRegisters? source, FInt distSq) => throw new NotImplementedException();

    public bool HasSeparationCollision() => throw new NotImplementedException();

    public int GetSeparationWeight() => throw new NotImplementedException();

    public override bool CanBeKnockedBack() => throw new NotImplementedException();

    public bool CanBeHitStunned() => throw new NotImplementedException();

    public bool TelegraphSkills() => throw new NotImplementedException();

    public bool UsesMana() => throw new NotImplementedException();

    public bool CanBePromotedToLeader() => throw new NotImplementedException();

    public bool IsSoftPaused() => throw new NotImplementedException();

    public bool IsConfirmedDead() => Health < 1 && ConfirmedDeath;

    public override bool CanDamage() => InvincibleTime == 0;

    /// <summary>Percentages between 1 and 99 follow the agent's own authored cycle, not a random number.</summary>
    public bool GetChance(int percent) => throw new NotImplementedException();
}
