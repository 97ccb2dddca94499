using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the enchantment of the hero's weapon and leads to the scrolls.</summary>
public sealed class EnchantmentTab : CharacterInfoTabViewCell
{
    [Stored] private EnchantmentWidget? _EnchantmentWidget = null;
    [Stored] private SceneObject? _NoEnchantmentGroup = null;

    public override void Init(Config config)
    {
        base.Init(config);
        OnEnchant();
        FtueManager.CheckAndStartSequence("fte_enchant", isPrefix: true);
    }

    [Handler]
    public void OnClickEnchant() =>
        WindowsManager.Open<ScrollSelectController>(Const.SCROLL_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new() { TargetMercenary = _userMercenary, OnEnchant = OnEnchant });

    private void OnEnchant()
    {
        var enchantment = _userMercenary?.WeaponEnchantment;
        _EnchantmentWidget.SafeSetActive(enchantment != null);
        _NoEnchantmentGroup.SafeSetActive(enchantment == null);
        if (enchantment != null)
            _EnchantmentWidget?.Init(enchantment);
    }
}
