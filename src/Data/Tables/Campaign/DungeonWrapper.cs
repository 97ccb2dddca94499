/*
 * Looks up the simulation's dungeon models by string id through the base table.
 */
using Brask.Simulation.Dungeon;

namespace Brask.Client.Gamedata;

public sealed class DungeonWrapper : BaseGameData<SimDungeonModel, string>
{
    public SimDungeonModel? GetDungeonModelByID(string? id) => FindByPK(id);
}
