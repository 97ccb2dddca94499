/*
 * Shows one region in the location list and passes it to the callback given to Init when clicked.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A region to choose.</summary>
public sealed class LocationCell : ScrollViewCell
{
    [Stored] private Label _Name = null!;

    private LocalizationData? _location;
    private Action<LocalizationData?>? _onClick;

    /// <param name="location">Null for any.</param>
    public void Init(LocalizationData? location, Action<LocalizationData?>? onClick)
    {
        (_location, _onClick) = (location, onClick);
        // Null is a real choice here and gets the text for "any".
        _Name.Text = LocalizeText(location?.Text ?? "ID_GLOBAL_ANY");
    }

    /// <summary>
    /// Passes null on for "any", so the receiver must accept it.
    /// </summary>
    [Handler]
    public void OnClickLocation() => _onClick?.Invoke(_location);
}
