/*
 * Closes BaseGameData over TalismanSecondaryData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanSecondaryWrapper : BaseGameData<TalismanSecondaryData, string>;
