/*
 * Gives BaseGameData a concrete type for CastleTalentData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class CastleTalentWrapper : BaseGameData<CastleTalentData, string>;
