/*
 * Plays like an erratic user. Act moves the leader of team 0 while a move lasts and, in about one
 * call of fifteen, adds a command from ChooseCommand. ChooseCommand also starts moves, by setting
 * the direction and tick count that later Act calls use. The generator is its own, so a seed
 * repeats the same presses as long as the battle runs the same.
 */
namespace Brask.Tests.Fixtures;

/// <summary>Presses every button now and then.</summary>
public sealed class RandomPlayer(int seed)
{
    private readonly Random random = new(seed);
    private FIntVector2 direction = new(0, 1);
    private int movingTicks;

    public void Act(SimManager manager)
    {
        var sim = manager.SimSystem!;
        if (sim.AgentController.GetLeaderAgentRegForTeam(0) is not { } leader)
            return;
        // A count of 2 gives moves on the next two calls, with the goal taken anew from where the
        // leader then stands.
        if (movingTicks-- > 0)
        {
            var goal = leader.GetPosition() + direction * leader.MoveSpeed;
            manager.AddLocalCommand(new SimCommand_PlayerMove(sim.TotalTicks, 0, goal, direction, leader.MoveSpeed));
        }
        if (random.Next(15) == 0)
            manager.AddLocalCommand(ChooseCommand(sim, leader));
    }

    private SimSystemCommand? ChooseCommand(SimSystem sim, SimMercAgentRegisters leader)
    {
        int tick = sim.TotalTicks;
        // Heroes 1000 to 1003, and skill slots from -1 to 4 below, are drawn without looking
        // whether they exist, so commands may name missing ones.
        int hero = 1000 + random.Next(4);
        switch (random.Next(14))
        {
            case 0:
                // Sends no command itself: null goes to AddLocalCommand, and moving starts with
                // the next Act.
                movingTicks = random.Next(40);
                direction = SimMath.GetFacingFromAngle((FInt)random.Next(360));
                return null;
            case 1:
                return new SimCommand_UseBasicAttack(tick, hero);
            case 2:
                return new SimCommand_CancelBasicAttack(tick, hero);
            case 3:
                return new SimCommand_UseDodge(tick, leader.AgentID);
            case 4:
                return new SimCommand_ChangeLeader(tick, 0, random.Next(-1, 4));
            case 5:
                return new SimCommand_PlayerTarget(tick, 0, 2000 + random.Next(4));
            case 6:
                return new SimCommand_ClearPlayerTarget(tick, 0);
            case 7:
                return new SimCommand_AutoMove(tick, 1, 1, 1);
            case 8:
                return new SimCommand_AutoMove(tick, random.Next(2), 1, random.Next(2));
            case 9:
                return new SimCommand_AllySelectSkill(tick, hero, random.Next(-1, 5));
            case 10:
                return new SimCommand_CancelUseSkill(tick, hero, random.Next(-1, 5));
            case 11:
                return new SimCommand_AttackMove(tick);
            case 12:
                return new SimCommand_ActivateSupportMerc(tick, 0);
            default:
                // Reached for 13 alone; the aim is relative to the leader even when another hero
                // casts.
                return new SimCommand_UseSkill(tick, leader.GetPosition() + new FIntVector2(random.Next(-500, 500), 300),
                    direction, hero, random.Next(-1, 5), random.Next(2) == 0);
        }
    }
}
