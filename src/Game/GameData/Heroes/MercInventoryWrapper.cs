/*
 * Closes BaseGameData over MercInventoryData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class MercInventoryWrapper : BaseGameData<MercInventoryData, int>;
