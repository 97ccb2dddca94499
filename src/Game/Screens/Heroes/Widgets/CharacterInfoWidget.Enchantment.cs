/*
 * Opens the enchantment selection for the hero and shows the weapon's enchantment, or the group
 * for none, when the selection calls back.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

// The weapon's enchantment.
public sealed partial class CharacterInfoWidget
{
    [Stored] private EnchantmentWidget? _EnchantmentWidget = null;
    [Stored] private SceneObject? _NoEnchantmentGroup = null;

    [Handler]
    public void OnClickEnchant() => ScrollSelectController.Open(_userMercenary, OnEnchant);

    /// <summary>
    /// Reads the hero again, so it must carry its new enchantment before this is called.
    /// </summary>
    public void OnEnchant() => ShowEnchantment(_userMercenary?.WeaponEnchantment);

    private void ShowEnchantment(MercenaryWeaponEnchantment? enchantment) =>
        EnchantmentWidget.Show(_EnchantmentWidget, _NoEnchantmentGroup, enchantment);
}
