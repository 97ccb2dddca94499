namespace Brask.Sarvik.Managers;

/// <summary>The player's items.</summary>
public interface IInventoryManager
{
    /// <returns>0 for an item that the player doesn't have.</returns>
    int GetQuantity(string id);
}
