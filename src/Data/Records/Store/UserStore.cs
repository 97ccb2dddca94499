namespace Brask.Client.Model;

/// <summary>The stores with this player's state.</summary>
public sealed class UserStore
{
    public RotatingStore? RotatingStore { get; set; }
    public List<UserProduct> UserProducts { get; set; } = [];

    /// <summary>New offers that don't tell the price of a refresh keep the old one.</summary>
    public void Copy(UserStore other)
    {
        UserProducts = other.UserProducts;
        if (RotatingStore is { } before && other.RotatingStore is { CurrencyType: Consumables.Types.NONE } fresh)
            (fresh.RefreshPrice, fresh.CurrencyType) = (before.RefreshPrice, before.CurrencyType);
        RotatingStore = other.RotatingStore;
    }
}
