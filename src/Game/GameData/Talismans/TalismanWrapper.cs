/*
 * Closes BaseGameData over TalismanData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanWrapper : BaseGameData<TalismanData, string>;
