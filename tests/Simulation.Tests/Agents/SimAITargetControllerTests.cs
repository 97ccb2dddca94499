/*
 * Checks which foe the hero picks as nearest foe, attackers, player orders and targeting styles
 * change. Retarget runs the controller once and returns the hero's resulting target id, so each
 * test sets up the registers first and reads the choice afterwards.
 */
namespace Brask.Tests.Agents;

/// <summary>A hero at the origin that waits for orders, and foes around it.</summary>
public class SimAITargetControllerTests
{
    private readonly TestBattle battle = Duels.Create((0, 4), (0, 6), (5, 0));

    private SimMercAgentRegisters Hero => battle.Get(Duels.Hero);

    private int Retarget()
    {
        battle.Sim.AITargetController.UpdateTargetting(Hero);
        return Hero.CombatTargetID;
    }

    [Fact]
    public void The_nearest_foe_is_taken_and_kept_unless_another_is_clearly_nearer()
    {
        Assert.Equal(2000, Retarget());
        battle.Get(2002).SetPosition(new(0, -395));
        // Refreshes the hero's distance to the target it holds, 2000, before the moved foe is
        // weighed against it.
        Hero.UpdateCombatTargetDistance();
        Assert.Equal(2002, Retarget());
    }

    [Fact]
    public void A_foe_that_others_attack_is_left_to_them()
    {
        // Four attackers are entered by id alone, which is enough to make the nearest foe
        // unattractive.
        battle.Get(2000).AddTargetter(1001);
        battle.Get(2000).AddTargetter(1002);
        battle.Get(2000).AddTargetter(1003);
        battle.Get(2000).AddTargetter(1004);
        // The held target is dropped so that the choice is made afresh; 2002 is the next nearest.
        Hero.SetCombatTarget(null);
        Assert.Equal(2002, Retarget());
    }

    [Fact]
    public void The_players_second_order_turns_the_whole_party()
    {
        battle.Sim.AITargetController.AssignLeaderTarget(Hero, 2001, true);
        // The first order binds only the hero; the team target stays 0 until the same order is
        // repeated.
        Assert.Equal((2001, 0), (Hero.ForceCombatTargetID, battle.Sim.AITargetController.TeamTarget));
        Assert.Equal(2001, Retarget());

        battle.Sim.AITargetController.AssignLeaderTarget(Hero, 2001, true);
        Assert.Equal(2001, battle.Sim.AITargetController.TeamTarget);

        battle.Get(2001).Health = 0;
        battle.Get(2001).ConfirmedDeath = true;
        // Once the ordered foe is dead the order no longer holds, and the nearest foe is chosen
        // again.
        Assert.Equal(2000, Retarget());
    }

    [Theory]
    [InlineData(TargetingStyles.ONLY_BOSS, 2001)]
    [InlineData(TargetingStyles.ONLY_GATE, 2002)]
    [InlineData(TargetingStyles.PRIORITIZE_ESCORT, 2000)]
    public void A_style_has_its_own_favourites(TargetingStyles style, int target)
    {
        // Boss and gate are set up in every case, so only the style decides. With no escort marked
        // among the foes, the third case falls back on the nearest.
        battle.Get(2001).AIType = AITypes.BOSS;
        battle.Get(2002).Tag = "gate";
        Hero.TargetingStyle = style;
        Assert.Equal(target, Retarget());
    }
}
