/*
 * Gives BaseGameData a concrete type for DistrictProductionData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictProductionWrapper : BaseGameData<DistrictProductionData, string>;
