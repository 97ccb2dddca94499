using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

// The weapon's enchantment.
public sealed partial class CharacterInfoWidget
{
    [Stored] private EnchantmentWidget? _EnchantmentWidget = null;
    [Stored] private SceneObject? _NoEnchantmentGroup = null;

    [Handler]
    public void OnClickEnchant() =>
        WindowsManager.Open<ScrollSelectController>(Const.SCROLL_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new ScrollSelectController.Config { TargetMercenary = _userMercenary, OnEnchant = OnEnchant });

    public void OnEnchant() => ShowEnchantment(_userMercenary?.WeaponEnchantment);

    private void ShowEnchantment(MercenaryWeaponEnchantment? enchantment)
    {
        _EnchantmentWidget.SafeSetActive(enchantment != null);
        _NoEnchantmentGroup.SafeSetActive(enchantment == null);
        if (enchantment != null)
            _EnchantmentWidget?.Init(enchantment);
    }
}
