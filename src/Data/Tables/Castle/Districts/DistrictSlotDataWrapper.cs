/*
 * Looks up district slots by their integer id through the base table.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictSlotDataWrapper : BaseGameData<DistrictSlotData, int>
{
    public DistrictSlotData? GetDistrictSlotDataById(int id) => FindByPK(id);
}
