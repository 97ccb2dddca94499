/*
 * Looks up chance rows by integer id; callers must handle a null result.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class ChanceWrapper : BaseGameData<SimChanceData, int>
{
    public SimChanceData? GetChance(int id) => FindByPK(id);
}
