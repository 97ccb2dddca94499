/*
 * Closes BaseGameData over RotatingStoreUnlockCostsData and int, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class RotatingStoreUnlockCostsDataWrapper : BaseGameData<RotatingStoreUnlockCostsData, int>;
