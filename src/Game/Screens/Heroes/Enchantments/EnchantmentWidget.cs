/*
 * Writes the name, quality, description and icon of a weapon enchantment into whichever parts are
 * present. Show switches between the widget and a separate placeholder, while Init called directly
 * can also state inside the widget that there is no enchantment. Both ways of filling the labels
 * end in Write, which gives name and quality the same color.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the enchantment of a weapon. Every part is optional.</summary>
public sealed class EnchantmentWidget : UIComponentBase
{
    [Stored] private Image? _Icon = null;
    [Stored] private Label? _Name = null;
    [Stored] private Label? _Quality = null;
    [Stored] private Label? _Description = null;

    /// <summary>Shows a weapon's enchantment, or in its place the part that says there is none.</summary>
    public static void Show(EnchantmentWidget? widget, SceneObject? placeholder, MercenaryWeaponEnchantment? enchantment)
    {
        widget.SafeSetActive(enchantment != null);
        placeholder.SafeSetActive(enchantment == null);
        if (enchantment != null)
            widget?.Init(enchantment);
    }

    /// <param name="enchantment">Null says that there is none.</param>
    public void Init(MercenaryWeaponEnchantment? enchantment)
    {
        if (enchantment == null)
        {
            // The icon is hidden here and has to be turned on again below when the widget later
            // gets an enchantment.
            _Icon.SafeSetActive(false);
            Write("ID_ENCHANTMENT_NONE", "", "", Palette.Get("quiet"));
        }
        else if (Gamedata.WeaponEnchantments.FindByPK(enchantment.Id) is { } row)
        {
            // The quality is the index into the modifiers, so quality 2 takes the third. An index
            // outside the list gives the default value instead of an exception.
            string description = LocalizeText(row.Desc, row.Mods.ElementAtOrDefault(enchantment.Quality));
            Write(row.Name, Const.ENCHANTMENT_QUALITY_LOC_PREFIX + enchantment.Quality, description, UIColorsHelper.GetEnchantmentColor(enchantment.Quality));
            _Icon?.Sprite = UIPrefabsManager.LoadSprite(Const.ENCHANTMENT_ICONS_DIR + row.Icon);
            _Icon.SafeSetActive(true);
        }
        else
        {
            LogManager.LogError("Invalid enchantment id: " + enchantment.Id);
        }
    }

    private void Write(string nameId, string qualityId, string description, Color color)
    {
        _Name?.Color = color;
        _Name.SafeSetText(LocalizeText(nameId));
        _Quality?.Color = color;
        // An empty id stands for no quality and clears the label without a lookup of the text.
        _Quality.SafeSetText(qualityId == "" ? "" : LocalizeText(qualityId));
        _Description.SafeSetText(description);
    }
}
