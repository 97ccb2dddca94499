/*
 * Looks up the simulation's playfield models by string id through the base table.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class PlayfieldWrapper : BaseGameData<SimPlayfieldModel, string>
{
    public SimPlayfieldModel? GetPlayfieldModelByID(string? id) => FindByPK(id);
}
