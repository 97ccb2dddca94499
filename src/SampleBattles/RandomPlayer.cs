/*
 * Plays a battle by sending random commands, for which Act is to be called once per tick. With
 * nobody left to control it may revive the party or forfeit; otherwise it acts through the leader
 * of team 0, and does nothing if there is none. Movement and held attacks last over several calls,
 * so their remaining ticks are kept in fields that ChooseCommand sets and later calls count down.
 */
namespace Brask.Simulation.Samples;

/// <summary>Presses every button now and then.</summary>
public sealed class RandomPlayer(int seed, string potionId = "potion")
{
    /// <summary>
    /// The only source of chance here: the same seed against the same battle states gives the same
    /// commands. Adding, removing or reordering a draw changes everything after it.
    /// </summary>
    private readonly Random random = new(seed);
    private FIntVector2 direction = new(0, 1);
    private int movingTicks;
    private int attackingTicks;

    public void Act(SimManager manager)
    {
        var sim = manager.SimSystem!;
        if (!sim.AgentController.HasRemainingPlayerControllableAgents())
            ReviveOrForfeit(manager, sim);
        else if (sim.AgentController.GetLeaderAgentRegForTeam(0) is { } leader)
            Act(manager, sim, leader);
    }

    /// <summary>The party lies on the ground; the player thinks for a while.</summary>
    private void ReviveOrForfeit(SimManager manager, SimSystem sim)
    {
        // No draw is made in the first 100 ticks. After that one call in 200 on average goes on.
        if (sim.TotalTicks < 100 || random.Next(200) != 0)
            return;
        // After two revivals, or if the game data doesn't know the potion, the player gives up
        // instead.
        bool canRevive = sim.RevivedPotions.Count < 2 && sim.GameDataProvider.GetPotion(potionId) is not null;
        manager.AddLocalCommand(canRevive
            ? new SimCommand_ReviveAllies(sim.TotalTicks, potionId)
            : new SimCommand_ForfeitMatch(sim.TotalTicks));
    }

    private void Act(SimManager manager, SimSystem sim, SimMercAgentRegisters leader)
    {
        // The count drops below zero while the player stands still, which does no harm because a
        // new move overwrites it.
        if (movingTicks-- > 0)
        {
            var goal = leader.GetPosition() + direction * leader.MoveSpeed;
            manager.AddLocalCommand(new SimCommand_PlayerMove(sim.TotalTicks, 0, goal, direction, leader.MoveSpeed));
        }
        if (attackingTicks > 0)
            HoldAttack(manager, sim, leader);
        if (random.Next(15) == 0)
            manager.AddLocalCommand(ChooseCommand(sim, leader));
    }

    /// <summary>While the button is held, the screen begins the combo anew whenever it has ended.</summary>
    private void HoldAttack(SimManager manager, SimSystem sim, SimMercAgentRegisters leader)
    {
        // With 40 ticks set, the combo is looped at 36 and 18 and cancelled at 0. Zero must be
        // tested first, since it is also a multiple of 18.
        attackingTicks--;
        if (attackingTicks == 0)
            manager.AddLocalCommand(new SimCommand_CancelBasicAttack(sim.TotalTicks, leader.AgentID));
        else if (attackingTicks % 18 == 0)
            manager.AddLocalCommand(new SimCommand_LoopBasicAttack(sim.TotalTicks, leader.AgentID));
    }

    /// <summary>
    /// Gives null when the choice only starts a movement; the move commands then follow from the
    /// next call on.
    /// </summary>
    private SimSystemCommand? ChooseCommand(SimSystem sim, SimMercAgentRegisters leader)
    {
        int tick = sim.TotalTicks;
        // Drawn before the switch, even for commands that name no hero, so each choice uses up
        // this number.
        int hero = 1000 + random.Next(4);
        switch (random.Next(18))
        {
            case 0:
                movingTicks = random.Next(40);
                direction = SimMath.GetFacingFromAngle((FInt)random.Next(360));
                return null;
            case 1:
                attackingTicks = random.Next(1, 90);
                return new SimCommand_UseBasicAttack(tick, leader.AgentID);
            case 2:
                return new SimCommand_SoftResumeSim(tick, 0);
            case 3:
                return new SimCommand_UseDodge(tick, leader.AgentID);
            case 4:
                return new SimCommand_ChangeLeader(tick, 0, random.Next(-1, 4));
            case 5:
                return new SimCommand_PlayerTarget(tick, 0, 2000 + random.Next(4));
            case 6:
                return new SimCommand_ClearPlayerTarget(tick, 0);
            // Four of the 18 numbers lead here, so this fixed setting is sent far more often than
            // the random one below.
            case 7 or 14 or 15 or 16:
                return new SimCommand_AutoMove(tick, 1, 1, 1);
            case 8:
                // Next(3) / 2 gives 0, 0 or 1, so the first value is 1 in one case of three.
                return new SimCommand_AutoMove(tick, random.Next(3) / 2, 1, random.Next(2));
            case 9:
                return new SimCommand_AllySelectSkill(tick, hero, random.Next(-1, 5));
            case 10:
                return new SimCommand_CancelUseSkill(tick, hero, random.Next(-1, 5));
            case 11:
                return new SimCommand_AttackMove(tick);
            case 12:
                return new SimCommand_ActivateSupportMerc(tick, 0);
            // Reached by 13 and 17.
            default:
                return new SimCommand_UseSkill(tick, leader.GetPosition() + new FIntVector2(random.Next(-500, 500), 300),
                    direction, hero, random.Next(-1, 5), random.Next(2) == 0);
        }
    }
}
