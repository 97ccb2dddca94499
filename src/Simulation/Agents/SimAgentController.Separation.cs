namespace Brask.Simulation;

// Agents that stand inside each other are pushed apart: the lighter one gives way, equals share the push.
public sealed partial class SimAgentController
{
    private const SimCollisionFlags SeparationFlags = SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.TRIGGER_GATE;

    public void SeparateAgents(List<SimAgent> agents)
    {
        for (int i = 0; i < agents.Count; i++)
        {
            if (agents[i].Registers is not SimMercAgentRegisters registers)
                continue;
            var position = registers.GetPosition();
            for (int j = i + 1; j < agents.Count; j++)
            {
                if (agents[j].Registers is SimMercAgentRegisters other)
                    CalculateSeparationVelocity(registers, position, other, false);
            }
        }
        foreach (var agent in agents)
        {
            if (agent.Registers is SimMercAgentRegisters { Active: true } registers)
                Separate(registers);
        }
    }

    private void Separate(SimMercAgentRegisters registers)
    {
        var before = registers.GetPosition();
        var after = ResolveSeparationVelocity(registers, before);
        if (after != before)
            registers.UpdatePosition(after, FIntVector2.Distance(before, after).IntValue);
    }

    /// <summary>Adds the push between two agents; the first one's position is given.</summary>
    public void CalculateSeparationVelocity(SimMercAgentRegisters registers, FIntVector2 position,
        SimMercAgentRegisters from, bool onlySource)
    {
        var distance = position - from.GetPosition();
        var reach = registers.Radius + from.Radius;
        if (SimMath.Abs(distance.X) > reach || SimMath.Abs(distance.Y) > reach)
            return;
        if (!registers.HasSeparationCollision() && !from.HasSeparationCollision())
            return;
        if (!TakesPartInSeparation(registers) || !TakesPartInSeparation(from) || registers.AIType == AITypes.INTERACTABLE)
            return;
        int weight = registers.GetSeparationWeight();
        int fromWeight = from.GetSeparationWeight();
        if (weight == 0 && fromWeight == 0)
            return;
        var overlap = reach - distance.Magnitude;
        if (overlap < FInt.ZeroF)
            return;
        if (distance == FIntVector2.Zero)
            distance = new(1, 0);
        distance.Normalize();
        Distribute(registers, from, distance * overlap, CompareWeight(registers, weight, from, fromWeight), onlySource);
    }

    /// <summary>
    /// Above 0 when the first agent is the heavier one. An ally never outweighs its leader, or an idle one could wedge the leader against a wall.
    /// </summary>
    private static int CompareWeight(SimMercAgentRegisters a, int weight, SimMercAgentRegisters b, int otherWeight) => (a.AIType, b.AIType) switch
    {
        (AITypes.LEADER, AITypes.ALLY or AITypes.ALLY_SUPPORT or AITypes.ALLY_SUMMON) when weight < otherWeight => 1,
        (AITypes.ALLY or AITypes.ALLY_SUPPORT or AITypes.ALLY_SUMMON, AITypes.LEADER) when weight > otherWeight => -1,
        _ => weight - otherWeight,
    };

    private static void Distribute(SimMercAgentRegisters registers, SimMercAgentRegisters from, FIntVector2 push,
        int heavier, bool onlySource)
    {
        if (onlySource || heavier < 0)
        {
            registers.SeparateVelocity += push;
        }
        else if (heavier > 0)
        {
            from.SeparateVelocity -= push;
        }
        else
        {
            var half = push / (FInt)2;
            registers.SeparateVelocity += half;
            from.SeparateVelocity -= half;
        }
    }

    /// <summary>An object to touch lets heroes come close; one to break stands in their way.</summary>
    private static bool TakesPartInSeparation(SimMercAgentRegisters registers) =>
        !registers.DodgeController.DodgeMoving
        && !registers.ConfirmedDeath
        && registers is not SimAgentTouchRegisters { CanTouch: true };

    /// <summary>Where the push takes the agent. The push is used up.</summary>
    public FIntVector2 ResolveSeparationVelocity(SimMercAgentRegisters registers, FIntVector2 position)
    {
        if (registers.SeparateVelocity == FIntVector2.Zero)
            return position;
        var target = position + registers.SeparateVelocity;
        var result = registers.Collision.ClampPositionToCollisionBounds(
            registers, position, target, SimAgentRegisters.WallDistance, SeparationFlags);
        registers.SeparateVelocity = FIntVector2.Zero;
        return result;
    }

    /// <summary>For the preview of a hero that the player steers.</summary>
    public void SeparateAgentFrom(SimMercAgentRegisters registers, FIntVector2 position, List<SimAgent> agents,
        bool onlySource)
    {
        foreach (var agent in agents)
        {
            if (agent.Registers is SimMercAgentRegisters other && other != registers)
                CalculateSeparationVelocity(registers, position, other, onlySource);
        }
    }
}
