namespace Brask.Client.Gamedata;

public sealed class RarityDataWrapper : BaseGameData<RarityData, int>
{
    /// <summary>-1 until first computed.</summary>
    public int MaxRarity { get; private set; } = -1;

    /// <returns>-1 for an empty table.</returns>
    public int GetMaxRarity()
    {
        if (MaxRarity == -1)
            foreach (var row in Items)
                MaxRarity = Math.Max(MaxRarity, row.Rarity);
        return MaxRarity;
    }
}
