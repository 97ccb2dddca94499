/*
 * Follows a boss through its overdrive states. Damage fills an amount until overdrive starts,
 * further damage uses it up, and the next tick turns the wish to break into the break itself,
 * after which the cycle begins again. With the 100,000 health set in the constructor, the limit is
 * 10,000.
 */
namespace Brask.Tests.Registers;

public class SimAgentOverdriveControllerTests
{
    private readonly TestBattle battle =
        new TestBattle(SampleBattles.InHall("""[{"l":"hall","v":[{"e":[{"id":"foe","y":40,"e":2}]}]}]""")).Run(60);

    private readonly SimMercAgentRegisters boss;

    public SimAgentOverdriveControllerTests()
    {
        boss = battle.Get(2000);
        boss.Health = boss.HealthMax = 100_000;
    }

    [Fact]
    public void Damage_puts_a_boss_into_overdrive_and_then_breaks_it()
    {
        var overdrive = boss.OverdriveController;
        // One point short of the limit, so the state must not change yet. The next 5,000 go past
        // it, but the amount is held at 10,000.
        boss.AdjustHealth(new() { amount = -9_999 });
        Assert.Equal((OverdriveStates.DAMAGE, 9_999), (overdrive.OverdriveState, overdrive.OverdriveAmount));
        boss.AdjustHealth(new() { amount = -5_000 });
        Assert.Equal((OverdriveStates.OVERDRIVE, 10_000), (overdrive.OverdriveState, overdrive.OverdriveAmount));
        boss.AdjustHealth(new() { amount = -10_500 });
        Assert.Equal(OverdriveStates.WANTSBREAK, overdrive.OverdriveState);

        // AdjustHealth only asks for the break; the tick carries it out.
        battle.Run(1);
        Assert.Equal(OverdriveStates.BREAK, overdrive.OverdriveState);
        battle.RunUntil(() => overdrive.OverdriveState == OverdriveStates.DAMAGE);
        Assert.Single(battle.TicksOf(SimEventTypes.BOSS_BREAK_END));
    }

    [Fact]
    public void A_fatal_blow_starts_no_overdrive()
    {
        // Ten times the limit, but death takes precedence and the state stays at DAMAGE.
        boss.AdjustHealth(new() { amount = -100_000 });

        Assert.Equal((false, OverdriveStates.DAMAGE), (boss.Active, boss.OverdriveController.OverdriveState));
    }
}
