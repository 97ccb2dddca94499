/*
 * Gives BaseGameData a concrete type for CastleTalentSlotsData, with int rather than string.
 */
namespace Brask.Client.Gamedata;

public sealed class CastleTalentSlotsDataWrapper : BaseGameData<CastleTalentSlotsData, int>;
