/*
 * Looks up weapons by string id; callers must handle a null result.
 */
using Brask.Simulation;

namespace Brask.Client.Gamedata;

public sealed class WeaponWrapper : BaseGameData<SimWeaponData, string>
{
    public SimWeaponData? GetWeaponModelByID(string? id) => FindByPK(id);
}
