using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's items.</summary>
public sealed class InventoryManager : IInventoryManager
{
    public Inventory? Inventory { get; private set; }

    public static void UpdateClientWithDrops(IEnumerable<IConsumable> drops, string source)
    {
    }

    public void UpdateInventory(Inventory inventory) => Inventory = inventory;

    public int GetQuantity(string id) => Inventory?.Recipes.Find(item => item.GetID() == id)?.GetQuantity() ?? 0;
}
