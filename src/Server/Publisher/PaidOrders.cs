namespace Brask.Server;

/// <summary>All that one publisher account has paid for, oldest first.</summary>
public sealed class PaidOrders
{
    public List<PaidOrder> Orders { get; set; } = [];

    /// <summary>
    /// Marks the player's orders as granted, finished or not. The caller hands out the goods in the same request, so
    /// each order is granted exactly once.
    /// </summary>
    /// <returns>The orders that had not been granted yet.</returns>
    public static List<PaidOrder> TakeUngranted(Player player)
    {
        var paid = player.User.Zorvex is { } account ? player.Call.Store.Find<PaidOrders>(account.Id) : null;
        var ungranted = paid?.Orders.FindAll(order => !order.Granted) ?? [];
        ungranted.ForEach(order => order.Granted = true);
        return ungranted;
    }
}
