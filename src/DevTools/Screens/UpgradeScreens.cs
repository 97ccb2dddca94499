/*
 * Opens the hero pages for upgrades and the summaries that follow them. The page methods go
 * through ShowPage, which uses CanUse to find a hero for whom the page has something to offer.
 * Most summaries go through ShowSummary: it copies the hero, lets a callback turn the copy back to
 * an earlier state, and shows the copy as old and the hero as current. No upgrade is carried out;
 * only the copy is changed.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows the popups and summaries of hero upgrades.</summary>
public static class UpgradeScreens
{
    /// <summary>
    /// Throws when the main party has no hero, since index 0 must exist.
    /// </summary>
    private static UserMercenary Leader => ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false)[0]!;

    /// <summary>
    /// Each read makes a new hero. ShowSummary gets it once as an argument, so its copy, page and
    /// summary all start from the same object.
    /// </summary>
    private static UserMercenary StarLamp => new() { ID = "lamp", GID = "idol_star", EvoId = "evo_2", Level = 1, Rarity = 2 };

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

    /// <summary>
    /// Runs the same code as ScrollSelection; only the player named in the attribute differs.
    /// </summary>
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

    [SampleScreen(Player = "Veteran")]
    public static void EnhancementSummary() => ShowSummary(Const.CHARACTER_ENHANCE_SUMMARY_SCREEN_PREFAB, Leader, before =>
    {
        before.Level -= 2;
        // Builds new skill objects instead of lowering the old ones, so the current hero's skills
        // keep their levels even if Copy shares them.
        before.Skills = before.Skills.ConvertAll(skill => new MercenarySkill { Id = skill.Id, Level = skill.Level - 1 });
    });

    [SampleScreen(Player = "Veteran")]
    public static void EvolutionSummary() => ShowSummary(Const.CHARACTER_EVOLVE_SUMMARY_SCREEN_PREFAB, Leader, TakeStar);

    [SampleScreen(Player = "Veteran")]
    public static void PromotionSummary() => ShowSummary(Const.CHARACTER_PROMOTE_SUMMARY_SCREEN_PREFAB, Leader, before => before.Rarity--);

    [SampleScreen(Player = "Veteran")]
    public static void AwakeningSummary() => ShowSummary(Const.CHARACTER_CLASS_TRANSFER_SUMMARY_SCREEN_PREFAB, Leader, before => before.Rarity--);

    [SampleScreen(Player = "Veteran")]
    public static void LampEvolutionSummary() => ShowSummary(Const.CHARACTER_IDOL_EVOLVE_SUMMARY_SCREEN_PREFAB, StarLamp, TakeStar);

    /// <summary>
    /// The callback changes nothing, so old and current hero show the same values.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void LampAwakeningSummary() => ShowSummary(Const.CHARACTER_IDOL_CLASS_TRANSFER_SUMMARY_SCREEN_PREFAB, StarLamp, _ => { });

    /// <summary>
    /// Builds the id of the evolution one step lower: level 2 gives evo_1. The hero is changed in
    /// place, so pass a copy.
    /// </summary>
    private static void TakeStar(UserMercenary hero) => hero.EvoId = $"evo_{hero.GetEvoLevel() - 1}";

    /// <summary>Shows all at once what an upgrade would show bit by bit.</summary>
    private static void ShowSummary(string path, UserMercenary hero, Action<UserMercenary> undo)
    {
        var before = new UserMercenary();
        before.Copy(hero);
        // Must come after Copy, which would otherwise overwrite the earlier state.
        undo(before);
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        // Last throws on an empty list, so ShowPartyMode has to have created the page by the time
        // it returns.
        Scenes.All<CharacterInfoController>().Last().FadeOutScreen();
        var summary = UIPrefabsManager.Load<BaseSummaryController>(path)!;
        WindowsManager.AddToCanvas(summary.Object, UILayer.SCREEN);
        summary.Init(new() { OldMercenary = before, CurrentMercenary = hero });
        summary.StartAnimations(null, sequence: false);
    }

    private static void ShowPage(CharacterInfoController.TabName page)
    {
        // The first hero that fits is taken. If none does, the page still opens, with the leader.
        var hero = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!.Find(hero => CanUse(page, hero)) ?? Leader;
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        Scenes.All<CharacterInfoController>().Last().Init(new() { UserMercenary = hero, ModeReturn = true, SelectedTab = page, HasSelectedTab = true });
    }

    private static bool CanUse(CharacterInfoController.TabName page, UserMercenary hero)
    {
        // Heroes without game data and idols are refused for every page.
        if (hero.GetGameData() is not { IsIdol: false } kind)
            return false;
        // The first two cases below read this row, so the hero's EvoId must be in the table.
        var evolution = ServiceLocator.Require<IGamedataProvider>().Gamedata!.Evolution.FindByPK(hero.EvoId)!;
        // Enhance and Evolve exclude each other: with a maximum of 40, level 39 can be enhanced,
        // and level 40 can evolve if there is a next evolution. The last case takes Enchantments
        // and any other tab.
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
