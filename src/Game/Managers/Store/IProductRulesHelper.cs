namespace Brask.Pellam.Managers;

/// <summary>The game's own rules on what may be bought right now.</summary>
public interface IProductRulesHelper
{
    /// <param name="message">The text id of the reason why not; empty otherwise.</param>
    bool IsProductPurchasable(string productID, out string message);
}
