/*
 * Writes a set's localized name and description and loads its icon by file name from the set icon
 * directory.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Introduces a talisman set.</summary>
public sealed class TalismanSetInfo : UIComponentBase
{
    [Stored] private Label? _name = null;
    [Stored] private Label? _description = null;
    [Stored] private Image? _image = null;

    public void Init(TalismanSetData set)
    {
        _name.SafeSetText(LocalizeText(set.SetName));
        _description.SafeSetText(LocalizeText(set.SetDescription));
        // Without an image the sprite isn't loaded either.
        _image?.Sprite = UIPrefabsManager.LoadSprite(Const.TALISMAN_ICONS_SET_DIR + set.Icon);
    }
}
