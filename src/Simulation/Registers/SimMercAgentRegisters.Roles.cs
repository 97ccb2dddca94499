using Brask.Pellam;

namespace Brask.Simulation;

// What an agent of its kind may do, and what may be done to it.
public partial class SimMercAgentRegisters
{
    private const int RecentlySpawnedTicks = 5;

    /// <summary>Bosses and other enemies whose skills are telegraphed.</summary>
    private bool IsMighty => AIType is AITypes.BOSS or AITypes.MINIBOSS or AITypes.ELITE or AITypes.DEFENDER
        or AITypes.DEFENDER_LEADER;

    /// <summary>One of the heroes that the player can steer: neither their support nor their summons.</summary>
    public bool IsPartyHero => Team == SimAgentController.PLAYER_TEAM && AIType is AITypes.LEADER or AITypes.ALLY;

    /// <summary>A leader under manual control.</summary>
    public bool IsSteeredByHand => AIType == AITypes.LEADER && !Sim.IsAutoMove;

    public bool RecentlySpawned() => SpawnTick + RecentlySpawnedTicks >= Sim.TotalTicks;

    public virtual bool CanBeAutoTargetted(SimMercAgentRegisters? source) => AIType != AITypes.CATAPULT;

    public virtual bool CanBeManuallyTargetted(SimMercAgentRegisters? source, FInt distSq) =>
        Sim.TotalTicks >= SpawnTick + RecentlySpawnedTicks && CanBeAutoTargetted(source);

    public bool HasSeparationCollision() => AIType is AITypes.BOSS or AITypes.MINIBOSS || StatsData.Collision;

    /// <summary>Of two agents that stand inside each other the lighter one gives way.</summary>
    public int GetSeparationWeight()
    {
        if (StatsData.Weight != 0)
            return StatsData.Weight;
        if (AIType is AITypes.LEADER or AITypes.BOSS or AITypes.MINIBOSS)
            return GridWeight;
        return PropEffects.IsHitStunned() ? -1 : 0;
    }

    public override bool CanBeKnockedBack() =>
        !UsingSpecialSkill && Tag != "tank" && !IsMighty && AIType != AITypes.INTERACTABLE;

    public bool CanBeHitStunned() => !IsMighty;

    public bool TelegraphSkills() => IsMighty || AIType == AITypes.CATAPULT;

    /// <summary>Towers and catapults use their skills on whoever is in the room.</summary>
    public bool ShootsAtAnyDistance => AIType is AITypes.TOWER or AITypes.CATAPULT;

    public bool UsesMana() => AIType is not (AITypes.TOWER or AITypes.CATAPULT or AITypes.ESCORT);

    public bool CanBePromotedToLeader() => Active && Health >= 1 && AIType is AITypes.ALLY or AITypes.ALLY_SUPPORT;

    public bool IsSoftPaused()
    {
        var controller = Sim.AgentController;
        return controller.SoftPause || (controller.SoftPauseParty && Team == (int)Teams.FRIENDLY);
    }

    public bool IsConfirmedDead() => Health < 1 && ConfirmedDeath;

    public override bool CanDamage() => InvincibleTime == 0;

    /// <summary>Percentages between 1 and 99 follow the agent's own authored cycle, not a random number.</summary>
    public bool GetChance(int percent)
    {
        if (percent > 99)
            return true;
        if (percent < 1)
            return false;

        if (!ChanceDict.TryGetValue(percent, out var chance))
        {
            chance = new(GetChanceData(percent), Sim.TotalTicks);
            ChanceDict.Add(percent, chance);
        }

        return chance.GetChance();
    }

    private SimChanceData GetChanceData(int percent)
    {
        if (Sim.GameDataProvider.GetSimChanceData(percent) is { } data)
            return data;
        LogManager.LogError($"There is no chance record for {percent} percent", LogChannel.GAMEPLAY);

        // The likelier outcome, every time.
        return new() { ID = percent, Invert = percent >= 50 };
    }
}
