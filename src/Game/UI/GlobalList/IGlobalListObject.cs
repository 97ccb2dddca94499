namespace Brask.Sarvik.UI;

/// <summary>An entry of a list from which the player selects.</summary>
public interface IGlobalListObject
{
    /// <param name="clickCallback">
    /// To be called with the entry's id and <paramref name="buttonId"/>; null if the entry handles its own clicks.
    /// </param>
    void InitListObject(object? config, int buttonId, Action<string, int>? clickCallback, GlobalListController parent);

    void SetSelectedObject(bool isSelected);

    string GetObjectId();

    /// <returns>What a click does besides selecting.</returns>
    Action<string, int>? GetObjectClick();
}
