/*
 * Looks up property effects by string id; callers must handle a null result.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class PropertyEffectWrapper : BaseGameData<SimPropertyEffectData, string>
{
    public SimPropertyEffectData? GetPropertyEffectDataByID(string? id) => FindByPK(id);
}
