/*
 * Gives BaseGameData a concrete type for CastleSectionData with string, adding no members.
 */
namespace Brask.Client.Gamedata;

public sealed class CastleSectionWrapper : BaseGameData<CastleSectionData, string>;
