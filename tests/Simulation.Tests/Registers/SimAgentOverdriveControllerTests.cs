namespace Brask.Tests.Registers;

public class SimAgentOverdriveControllerTests
{
    [Fact]
    public void Damage_drives_a_boss_over_and_then_breaks_it()
    {
        var battle = new TestBattle(SampleBattles.InHall("""[{"l":"hall","v":[{"e":[{"id":"foe","y":40,"e":2}]}]}]""")).Run(60);
        var boss = battle.Get(2000);
        boss.Health = boss.HealthMax = 100_000;
        var overdrive = boss.OverdriveController;

        Hit(9_999);
        Assert.Equal((OverdriveStates.DAMAGE, 9_999), (overdrive.OverdriveState, overdrive.OverdriveAmount));
        Hit(5_000);
        Assert.Equal((OverdriveStates.OVERDRIVE, 10_000), (overdrive.OverdriveState, overdrive.OverdriveAmount));
        Hit(10_500);
        Assert.Equal(OverdriveStates.WANTSBREAK, overdrive.OverdriveState);

        battle.Run(1);
        Assert.Equal(OverdriveStates.BREAK, overdrive.OverdriveState);
        battle.RunUntil(() => overdrive.OverdriveState == OverdriveStates.DAMAGE);
        Assert.Single(battle.TicksOf(SimEventTypes.BOSS_BREAK_END));

        void Hit(int damage) => boss.AdjustHealth(new() { amount = -damage });
    }
}
