/*
 * Gives BaseGameData a concrete type for DistrictData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class DistrictWrapper : BaseGameData<DistrictData, string>;
