namespace Brask.Client.Model;

/// <summary>Something that a store lists.</summary>
public interface IGenericProduct
{
    string GenericProductID { get; }

    float GenericProductPrice { get; }

    /// <summary>What the product is about, such as the item it gives. Empty when nobody knows.</summary>
    string ItemID { get; }

    Consumables.Types GenericProductCurrencyType { get; }

    Consumables.Types GenericProductConsumableType { get; }

    IConsumable? GenericProductGetConsumble { get; }
}
