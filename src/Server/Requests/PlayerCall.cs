namespace Brask.Server;

/// <summary>A request of a signed-in player.</summary>
public sealed class PlayerCall : ServerCall
{
    internal PlayerCall(Transaction transaction, Player player)
        : base(transaction) => Player = player;

    public Player Player { get; }

    /// <summary>Sends records in the envelope although they did not change. Changed ones are always sent.</summary>
    public void Include(EnvelopeParts parts) => Transaction.Answer.Parts |= parts;

    /// <summary>
    /// Declares drops of the result that the client hands to <c>UpdateClientWithDrops</c>. It adds their items itself, so
    /// the envelope's inventory leaves them out.
    /// </summary>
    /// <returns>The same drops.</returns>
    public List<ProductDrop> ClientWillAdd(List<ProductDrop> drops)
    {
        var items = Transaction.Answer.ItemsAddedByClient;
        foreach (var drop in drops.Where(drop => drop.ConsumableType() == Consumables.Types.RECIPE))
            items[drop.Key] = items.GetValueOrDefault(drop.Key) + drop.Quantity;
        return drops;
    }
}
