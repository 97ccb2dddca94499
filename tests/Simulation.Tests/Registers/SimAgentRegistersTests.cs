/*
 * Checks the basic state of a single agent: pushes, waiting, speed, health and revival. Each test
 * changes the hero of a small battle directly and then either runs ticks or calls the one method
 * in question. Events posted in between have to be delivered by hand before they show in the log.
 */
namespace Brask.Tests.Registers;

public class SimAgentRegistersTests
{
    private readonly TestBattle battle = new TestBattle(SampleBattles.Smallest()).Run(10);

    private SimMercAgentRegisters Hero => battle.Get(1000);

    [Fact]
    public void A_push_fades_to_a_quarter_each_tick()
    {
        var start = Hero.GetPosition();
        Hero.ApplyDirectionalForce(new(4, 0));
        List<int> moved = [];
        // The push moves the hero by 4, then 1, then 0.25, so the distance from the start is 4, 5
        // and 5.25, read as whole numbers.
        for (int i = 0; i < 3; i++)
        {
            battle.Run(1);
            moved.Add((Hero.GetPosition() - start).X.IntValue);
        }

        Assert.Equal([4, 5, 5], moved);
    }

    [Fact]
    public void An_agent_waits_for_its_ticks_and_says_so()
    {
        Hero.SetWait(3);
        int waited = 0;
        // The third call already returns false, so a wait of 3 is counted as 2 here.
        while (Hero.CountWait())
            waited++;
        battle.DeliverEvents();

        Assert.Equal(2, waited);
        Assert.Single(battle.TicksOf(SimEventTypes.PAUSE, 1000));
        Assert.Single(battle.TicksOf(SimEventTypes.RESUME, 1000));
    }

    /// <summary>
    /// A buff of -50 halves the step from 10 to 5. Below -100 it stays at 0, so a heavy slow cannot
    /// make the agent walk backwards.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(-50, 5)]
    [InlineData(-100, 0)]
    [InlineData(-200, 0)]
    public void A_slowed_agent_walks_slower_and_then_stands(int buff, int step)
    {
        Hero.ProgramSpeedController.Reset();
        Hero.ProgramSpeedController.AdjustMoveSpeed(buff);
        // Far away along X alone, so the whole step shows in X and is not shortened by arriving.
        Hero.Dest = Hero.GetPosition() + new FIntVector2(500, 0);
        Hero.DesiredSpeed = 10;
        Hero.Velocity = FIntVector2.Zero;
        Hero.CalculateVelocity();

        Assert.Equal(step, Hero.Velocity.X.IntValue);
        Assert.Equal(step, Hero.CurrentSpeed);
    }

    [Fact]
    public void The_health_percentage_of_a_big_boss_does_not_overflow()
    {
        (Hero.Health, Hero.HealthMax) = (90_000_000, 120_000_000);

        // 90,000,000 * 100 is beyond the range of an int, so the multiplication must not be done
        // in 32 bits.
        Assert.Equal(75, Hero.HealthPercent);
    }

    [Fact]
    public void A_revived_hero_dies_again_like_any_other()
    {
        Hero.ApplyKill(true);
        // Death needs some ticks to finish. Revive gives 50% of 1000 health and must clear both
        // death flags, or a later death would look as if it had already been dealt with.
        battle.Run(60);
        Assert.True(Hero.FinishedDeath);

        Hero.Revive(50);

        Assert.Equal((500, true, false, false), (Hero.Health, Hero.Active, Hero.ConfirmedDeath, Hero.FinishedDeath));
    }

    [Fact]
    public void The_push_of_the_last_blow_does_not_wait_for_a_revive()
    {
        var place = Hero.GetPosition();
        Hero.ApplyKill(false);
        // The push hits a hero already dead. Were it kept until the revival, the first tick
        // afterwards would move the hero off its place.
        Hero.ApplyDirectionalForce(new(300, 0));
        battle.Run(5);

        Hero.Revive(50);
        battle.Run(1);

        Assert.Equal(place, Hero.GetPosition());
    }
}
