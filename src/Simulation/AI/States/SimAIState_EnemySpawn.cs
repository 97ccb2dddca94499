namespace Brask.Simulation;

/// <summary>Plays to its end although the agent counts as spawned from the first command on.</summary>
public sealed class SimAIState_EnemySpawn : SimAIState
{
    public SimAIState_EnemySpawn(int waitTicks)
    {
        Name = "ENEMY_SPAWN";
        AddCommand(new SimAICommand_Spawn());
        AddCommand(new SimAICommand_WaitInTicks(waitTicks));
        AddCommand(new SimAICommand_WaitStartInvincible());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.Spawned;

    public override bool IsComplete(SimMercAgentRegisters reg) => false;
}
