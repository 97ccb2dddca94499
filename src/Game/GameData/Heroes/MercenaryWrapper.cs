/*
 * Closes BaseGameData over MercenaryData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class MercenaryWrapper : BaseGameData<MercenaryData, string>;
