/// <summary>
/// Pairs a product id with its receipt text, compared by value.
/// </summary>
public sealed record LocalPurchase(string ProductId, string Receipt);
