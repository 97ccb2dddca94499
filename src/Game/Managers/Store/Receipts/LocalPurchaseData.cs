/// <summary>
/// Wraps the list of local purchases, which starts empty, not null.
/// </summary>
public sealed class LocalPurchaseData
{
    public List<LocalPurchase> Purchases { get; set; } = [];
}
