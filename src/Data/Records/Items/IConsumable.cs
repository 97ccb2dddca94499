namespace Brask.Client;

/// <summary>Something that the player gets or has. What it doesn't know of itself is empty.</summary>
public interface IConsumable
{
    string GetID();

    Consumables.Types ConsumableType();

    /// <param name="fullPath">The picture's path instead of its name.</param>
    string GetIcon(bool fullPath);

    int GetQuantity();

    string GetLocalizedName();

    string GetLocalizedDescription();

    string GetLocalizedCardText();

    /// <param name="fullPath">The template's path instead of its name.</param>
    string GetCardPath(bool fullPath);
}
