/*
 * Looks up combo rows by string id; callers must handle a null result.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class ComboWrapper : BaseGameData<SimComboData, string>
{
    public SimComboData? GetPropertyEffectDataByID(string? id) => FindByPK(id);
}
