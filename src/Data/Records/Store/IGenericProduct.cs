namespace Brask.Client.Model;

/// <summary>Something that a store lists.</summary>
public interface IGenericProduct
{
    string GenericProductID { get; }

    float GenericProductPrice { get; }

    /// <summary>The id of the main item, or empty if unknown.</summary>
    string ItemID { get; }

    Consumables.Types GenericProductCurrencyType { get; }

    Consumables.Types GenericProductConsumableType { get; }

    IConsumable? GenericProductGetConsumble { get; }
}
