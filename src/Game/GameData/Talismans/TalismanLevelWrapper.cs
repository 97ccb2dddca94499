/*
 * Closes BaseGameData over TalismanLevelData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class TalismanLevelWrapper : BaseGameData<TalismanLevelData, int>;
