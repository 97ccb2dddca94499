/*
 * Looks up summon rows by string id; callers must handle a null result.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class SummonWrapper : BaseGameData<SimSummonData, string>
{
    public SimSummonData? GetPropertyEffectDataByID(string? id) => FindByPK(id);
}
