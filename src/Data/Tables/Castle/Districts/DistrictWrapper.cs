/*
 * Looks up districts by string id through the base table.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictWrapper : BaseGameData<DistrictData, string>
{
    public DistrictData? GetDistrictModelById(string? id) => FindByPK(id);
}
