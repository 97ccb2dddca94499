namespace Brask.Client;

/// <summary>Something that the player can receive or own. Properties that don't apply are empty.</summary>
public interface IConsumable
{
    string GetID();

    Consumables.Types ConsumableType();

    /// <param name="fullPath">Returns the icon's path instead of its name.</param>
    string GetIcon(bool fullPath);

    int GetQuantity();

    string GetLocalizedName();

    string GetLocalizedDescription();

    string GetLocalizedCardText();

    /// <param name="fullPath">Returns the template's path instead of its name.</param>
    string GetCardPath(bool fullPath);
}
