/*
 * Types the entry restriction table, using string keys and inherited lookups.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumRestrictionWrapper : BaseGameData<ColiseumRestriction, string>;
