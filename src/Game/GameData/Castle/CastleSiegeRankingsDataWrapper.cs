/*
 * Gives BaseGameData a concrete type for CastleSiegeRankingsData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class CastleSiegeRankingsDataWrapper : BaseGameData<CastleSiegeRankingsData, string>;
