namespace Brask.Simulation.Dungeon;

// Other players' castles and arena teams fill the room's template slots.
public sealed partial class SimDungeonRoom
{
    public void InitSiegeRoom(SimInputCreator.SiegeRoomInput input, ISimGameDataProvider provider)
        => throw new NotImplementedException();

    public void InitColiseum(SimInputCreator.ColiseumInput input) => throw new NotImplementedException();

    public void RegisterAllBuffs() => throw new NotImplementedException();
}
