/*
 * Shows either the enchantment of the hero's weapon or the group for none, and opens the choice of
 * scrolls. OnEnchant draws the page in Init and is also handed to that choice as a callback, so
 * both take the same path.
 */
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
    public void OnClickEnchant() => ScrollSelectController.Open(_userMercenary, OnEnchant);

    private void OnEnchant() => EnchantmentWidget.Show(_EnchantmentWidget, _NoEnchantmentGroup, _userMercenary?.WeaponEnchantment);
}
