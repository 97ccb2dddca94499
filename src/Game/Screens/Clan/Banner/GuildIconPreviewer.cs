/*
 * Shows one icon id in a preview cell and gives the available ids to an arrow selector. A step of
 * the selector only reports the chosen id to the listener; the preview changes when the listener's
 * owner calls Show with it.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Steps through the shapes or icons of a banner.</summary>
public sealed class GuildIconPreviewer : Component
{
    [Stored] private GuildBannerIconSelectionController.Type _type = GuildBannerIconSelectionController.Type.Shape;
    [Stored] private GuildBannerIconSelectionCell _Preview = null!;

    private List<string> _iconsAvailable = [];
    private Action<string>? _iconChange;

    public void SetIconChangeListener(Action<string> onChange) => _iconChange = onChange;

    /// <summary>The next step starts from this one.</summary>
    public void Show(string iconId)
    {
        // An id that is already shown returns early, so the selector isn't set up again for it.
        if (_Preview.GetIconId() == iconId)
            return;
        _Preview.Init(new() { IconType = _type, IconId = iconId });
        Get<ArrowListSelectorController>()!.Init(
            _iconsAvailable.ConvertAll(id => new ArrowListSelectorController.Config { Value = id }),
            _iconsAvailable.IndexOf(iconId),
            OnIconChange);
    }

    protected override void OnCreate() => _iconsAvailable = GuildBannerIconSelectionController.GetIconsAvailable(_type);

    private void OnIconChange(ArrowListSelectorController.Config chosen, int index) => _iconChange?.Invoke(chosen.Value);
}
