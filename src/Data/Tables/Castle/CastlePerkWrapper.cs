/*
 * Keeps the castle perks in a table with string keys.
 */
namespace Brask.Client.Gamedata;

public sealed class CastlePerkWrapper : BaseGameData<CastlePerkData, string>;
