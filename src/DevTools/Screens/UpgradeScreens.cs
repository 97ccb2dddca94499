using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows the popups and summaries of hero upgrades.</summary>
public static class UpgradeScreens
{
    private static UserMercenary Leader => ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false)[0]!;

    [SampleScreen(Player = "Veteran")]
    public static void EnhancePage() => ShowPage(CharacterInfoController.TabName.Enhance);

    [SampleScreen(Player = "Veteran")]
    public static void EvolvePage() => ShowPage(CharacterInfoController.TabName.Evolve);

    [SampleScreen(Player = "Veteran")]
    public static void AwakenPage() => ShowPage(CharacterInfoController.TabName.ClassTransfer);

    [SampleScreen(Player = "Veteran")]
    public static void PromotePage() => ShowPage(CharacterInfoController.TabName.Promote);

    [SampleScreen(Player = "Veteran")]
    public static void EnchantmentPage() => ShowPage(CharacterInfoController.TabName.Enchantments);

    [SampleScreen(Player = "Veteran")]
    public static void ScrollSelection() =>
        WindowsManager.Open<ScrollSelectController>(Const.SCROLL_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Init(new() { TargetMercenary = Leader });

    [SampleScreen(Player = "AfterTutorial")]
    public static void ScrollSelectionWithoutScrolls() => ScrollSelection();

    [SampleScreen(Player = "Veteran")]
    public static void EnchantmentSummary() =>
        WindowsManager.Open<EnchantmentSummaryController>(Const.ENCHANTMENT_SUMMARY_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
        {
            MercenaryId = Leader.ID,
            ScrollId = "item_scroll_rare",
            Enchantment = Leader.WeaponEnchantment,
        });

    private static void ShowPage(CharacterInfoController.TabName page)
    {
        var hero = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!.Find(hero => CanUse(page, hero)) ?? Leader;
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        Scenes.All<CharacterInfoController>().Last().Init(new() { UserMercenary = hero, ModeReturn = true, SelectedTab = page, HasSelectedTab = true });
    }

    private static bool CanUse(CharacterInfoController.TabName page, UserMercenary hero)
    {
        if (hero.GetGameData() is not { IsIdol: false } kind)
            return false;
        var evolution = ServiceLocator.Require<IGamedataProvider>().Gamedata!.Evolution.FindByPK(hero.EvoId)!;
        return page switch
        {
            CharacterInfoController.TabName.Enhance => hero.Level < evolution.MaxLevel,
            CharacterInfoController.TabName.Evolve => hero.Level == evolution.MaxLevel && evolution.NextId != "",
            CharacterInfoController.TabName.ClassTransfer => !kind.IsAwakened,
            CharacterInfoController.TabName.Promote => hero.Rarity < kind.MaxRarity,
            _ => hero.WeaponEnchantment != null,
        };
    }
}
