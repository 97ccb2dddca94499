/*
 * Keeps the callback and the selected state that the list hands over, so GlobalListTests can click
 * an entry and read it back.
 */
using Brask.Sarvik.UI;

namespace Brask.Tests.UI.GlobalList;

/// <summary>An entry whose id is its configuration.</summary>
public sealed class NumberedChoice : ScrollViewCell, IGlobalListObject
{
    private string id = "";

    public bool IsSelected { get; private set; }

    public Action<string, int>? Clicked { get; private set; }

    /// <summary>What every entry does itself.</summary>
    public static Action<string, int>? OwnClick { get; set; }

    /// <summary>
    /// Leaves IsSelected as it was; for a reused cell the list has to call SetSelectedObject.
    /// </summary>
    public void InitListObject(object? config, int buttonId, Action<string, int>? clickCallback, GlobalListController parent) =>
        (id, Clicked) = ((string)config!, clickCallback);

    public void SetSelectedObject(bool isSelected) => IsSelected = isSelected;

    public string GetObjectId() => id;

    public Action<string, int>? GetObjectClick() => OwnClick;
}
