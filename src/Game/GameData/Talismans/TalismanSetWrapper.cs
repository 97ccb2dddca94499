/*
 * Closes BaseGameData over TalismanSetData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanSetWrapper : BaseGameData<TalismanSetData, string>;
