/*
 * Activates room 0 before starting it, because StartRoom is called on ActiveRoom.
 */
namespace Brask.Simulation;

public sealed class SimCommand_LoadDungeon : SimSystemCommand
{
    public override void Execute(SimSystem sim)
    {
        sim.Dungeon.SetActiveRoom(0);
        sim.Dungeon.ActiveRoom!.StartRoom();
    }
}
