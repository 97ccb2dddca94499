/*
 * Gives BaseGameData a concrete type for DistrictSlotData, with int rather than string.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictSlotDataWrapper : BaseGameData<DistrictSlotData, int>;
