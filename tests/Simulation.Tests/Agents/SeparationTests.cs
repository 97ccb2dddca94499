/*
 * Checks how two overlapping agents are pushed apart. Place puts foes 2000 and 2001 on a line
 * along X and gives them weights; two tests then ask for the push directly and compare both
 * velocities, while the last lets the simulation separate them.
 */
namespace Brask.Tests.Agents;

public class SeparationTests
{
    private readonly TestBattle battle = Duels.Create((0, 5), (0, 9));

    /// <summary>
    /// The agents stand 60 apart and need 100, so 40 must be made up. Equal weights share it as 20
    /// and 20, the lighter one otherwise takes all 40, and two weights of zero give no push.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 20, -20)]
    [InlineData(0, 3, 40, 0)]
    [InlineData(3, 0, 0, -40)]
    [InlineData(0, 0, 0, 0)]
    public void The_lighter_one_gives_way(int weight, int otherWeight, int push, int otherPush)
    {
        var one = Place(2000, weight, 60);
        var other = Place(2001, otherWeight, 0);

        battle.Sim.AgentController.CalculateSeparationVelocity(one, one.GetPosition(), other, false);

        Assert.Equal((new FIntVector2(push, 0), new FIntVector2(otherPush, 0)), (one.SeparateVelocity, other.SeparateVelocity));
    }

    /// <summary>
    /// An ally heavier than its leader moves the full 40 itself; at equal weight the usual halves
    /// apply.
    /// </summary>
    [Theory]
    [InlineData(30, 60, 0, -40)]
    [InlineData(30, 30, 20, -20)]
    public void A_heavy_ally_gives_way_to_his_leader(int weight, int allyWeight, int push, int allyPush)
    {
        var leader = Place(2000, weight, 60);
        var ally = Place(2001, allyWeight, 0);
        (leader.AIType, ally.AIType) = (AITypes.LEADER, AITypes.ALLY);

        battle.Sim.AgentController.CalculateSeparationVelocity(leader, leader.GetPosition(), ally, false);

        Assert.Equal((new FIntVector2(push, 0), new FIntVector2(allyPush, 0)), (leader.SeparateVelocity, ally.SeparateVelocity));
    }

    [Fact]
    public void Agents_on_one_spot_part()
    {
        Place(2000, 1, 0);
        Place(2001, 1, 0);
        battle.Run(3);
        // Two agents on one spot give no direction to push in, yet they must end exactly 100 apart
        // along X, with 2000 on the larger side.
        Assert.Equal(100, (battle.Get(2000).PosX - battle.Get(2001).PosX).IntValue);
    }

    private SimMercAgentRegisters Place(int agent, int weight, int x)
    {
        var registers = battle.Get(agent);
        registers.SetPosition(new(x, 2000));
        registers.StatsData.Collision = true;
        registers.StatsData.Weight = weight;
        return registers;
    }
}
