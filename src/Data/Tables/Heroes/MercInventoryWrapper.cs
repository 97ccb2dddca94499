namespace Brask.Client.Gamedata;

public sealed class MercInventoryWrapper : BaseGameData<MercInventoryData, int>
{
    /// <summary>-1 until first computed.</summary>
    public int MaxCapacity { get; private set; } = -1;

    /// <returns>-1 for an empty table.</returns>
    public int GetMaxCapacity()
    {
        if (MaxCapacity == -1)
            foreach (var row in Items)
                MaxCapacity = Math.Max(MaxCapacity, row.Cap);
        return MaxCapacity;
    }

    /// <returns>The next expansion with its price; null at the largest capacity.</returns>
    public MercInventoryData? GetNext(int currentCap) => Items.Find(size => size.Cap > currentCap);
}
