/*
 * Holds the store's expansions under integer keys and finds the largest by a full scan, whatever
 * the row order.
 */
namespace Brask.Client.Gamedata;

public sealed class RotatingStoreUnlockCostsDataWrapper : BaseGameData<RotatingStoreUnlockCostsData, int>
{
    /// <returns>0 for an empty table.</returns>
    public int GetMaxUnlockSize() => Items.Aggregate(0, (largest, expansion) => Math.Max(largest, expansion.Id));
}
