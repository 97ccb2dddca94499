/*
 * Gives BaseGameData a concrete type for DistrictProgressionData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictProgressionWrapper : BaseGameData<DistrictProgressionData, string>;
