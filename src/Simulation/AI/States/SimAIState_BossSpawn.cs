/*
 * Brings a boss into play, announces its intro one tick after the spawn command and ends with the
 * start invincibility command.
 */
namespace Brask.Simulation;

/// <summary>The others stand still while the boss appears.</summary>
public sealed class SimAIState_BossSpawn : SimAIState
{
    public SimAIState_BossSpawn(int waitTicks)
    {
        Name = "BOSS_SPAWN";
        AddCommand(new SimAICommand_Solo(waitTicks));
        AddCommand(new SimAICommand_Spawn());
        AddCommand(new SimAICommand_WaitInTicks(1));
        AddCommand(new SimAICommand_Event(SimEventTypes.BOSS_INTRO));
        // Together with the one tick above this makes waitTicks in all: for 90 it is 1 + 89.
        AddCommand(new SimAICommand_WaitInTicks(waitTicks - 1));
        AddCommand(new SimAICommand_WaitStartInvincible());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.Spawned;

    public override bool IsComplete(SimMercAgentRegisters reg) => false;
}
