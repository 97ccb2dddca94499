/*
 * Sends player commands into a small duel and reads back what they did to the hero and the team.
 * Send stamps a command with the current tick count and runs one tick, so the assertions see its
 * effect at once. One test calls the placement formula of a group directly, without a battle.
 */
namespace Brask.Tests.Agents;

public class SimCommandTests
{
    private readonly TestBattle battle = Duels.Create((0, 5));

    private SimMercAgentRegisters Hero => battle.Get(Duels.Hero);

    private void Send(SimSystemCommand command)
    {
        command.Tick = battle.Sim.TotalTicks;
        battle.Sim.AddSystemCommand(command);
        battle.Run(1);
    }

    [Fact]
    public void The_joystick_moves_by_whole_units()
    {
        // The position is rounded down, so 12.75 becomes 12 and -0.25 becomes -1. The direction
        // (3, 4) comes back at a length of 1024: 3/5 of that is 614.4 and 4/5 is 819.2, both
        // without their fraction.
        Send(new SimCommand_PlayerMove(0, 0, new(FInt.Create(12.75), FInt.Create(-0.25)), new(3, 4), 10));
        Assert.Equal(new FIntVector2(12, -1), Hero.GetPosition());
        Assert.Equal(new FIntVector2(FInt.Create(614), FInt.Create(819)), Hero.PlayerManualMove);
    }

    [Fact]
    public void A_dodging_hero_only_remembers_the_joystick()
    {
        battle.Do(() => Hero.DodgeController.Dodging = true);
        Send(new SimCommand_PlayerMove(0, 0, new(500, 0), new(1, 0), 10));
        Assert.Equal((1, 0), (Hero.PlayerWantsManualMove, Hero.StaticMoveTimer));
        Assert.NotEqual(new FIntVector2(500, 0), Hero.GetPosition());
    }

    [Fact]
    public void A_group_stands_around_its_place_and_looks_one_way()
    {
        var facing = new FIntVector2(0, 1);
        var place = new FIntVector2(100, 100);
        // Offsets from the place for a group that looks along y: 200 ahead, 200 to either side,
        // 200 behind, then 400 behind and 200 to either side.
        Assert.Equal(
            [new(100, 300), new(-100, 100), new(300, 100), new(100, -100), new(-100, -300), new(300, -300)],
            Enumerable.Range(0, 6).Select(i => SimCommand_SetPositions.CalculateAgentPos(facing, place, i)));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(99)]
    public void Impossible_arguments_change_nothing(int number)
    {
        // For the case 0 this command gets 99, so skill 0 itself is not requested.
        Send(new SimCommand_UseSkill(0, default, default, Duels.Hero, number == 0 ? 99 : number, false));
        Send(new SimCommand_CancelUseSkill(0, Duels.Hero, number));
        Send(new SimCommand_AllySelectSkill(0, number, number));
        Send(new SimCommand_UseDodge(0, number));
        Send(new SimCommand_ChangeLeader(0, 0, number));
        Send(new SimCommand_PlayerTarget(0, 0, number));
        Send(new SimCommand_ActivateSupportMerc(0, number));
        Assert.Equal(1000, battle.Sim.AgentController.GetLeaderAgentRegForTeam(0)!.AgentID);
    }
}
