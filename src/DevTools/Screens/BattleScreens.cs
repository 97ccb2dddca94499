/*
 * Opens the result, revive and forfeit windows with made-up configurations, so that they can be
 * viewed on their own. Victory, VictoryWithManyRewards and Defeat differ only in the result and
 * rewards they hand to OpenResults, which hides the top bar and fills in the rest. The level comes
 * from the loaded game data and the party from PartyManager, so both must be available before a
 * result is opened.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;

namespace Brask.Sarvik.DevTools;

/// <summary>The battle's windows without a battle. The HUD itself is seen with <c>./run --bench</c>.</summary>
public static class BattleScreens
{
    /// <summary>
    /// Looked up again on each read. The game data must be loaded and contain this level, as
    /// nothing here handles its absence.
    /// </summary>
    private static ChapterLevelData Level => ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels.FindByPK("campaign_normal_ch2_1")!;

    [SampleScreen(Player = "AfterTutorial")]
    public static void Victory() =>
        OpenResults(SimSystem.ResultTypes.WIN, Consumables.GamedataToProductDrops([.. Level.RewardItems, .. Level.FirstTimeRewardItems]));

    /// <summary>Large amounts, long names, a bonus, and what is no item.</summary>
    [SampleScreen(Player = "AfterTutorial")]
    public static void VictoryWithManyRewards() => OpenResults(SimSystem.ResultTypes.WIN,
    [
        new() { Type = nameof(Consumables.Types.SOFT_CURRENCY), Key = "sc", Quantity = 1_250_000, Extra = 250_000 },
        new() { Type = nameof(Consumables.Types.TALISMAN), Key = "ember_oath_1:3:3", Payload = new() { Talisman = Talisman.GetTalismanDrop("ember_oath_1:3:3") } },
        Consumables.BuildMercenaryProductDrop(new() { GID = "idol_xp_medium", EvoId = "evo_1", Level = 1, Rarity = 2 }),
        .. Consumables.GamedataToProductDrops([new("item_potion_large", 2), new("awaken_fire", 3), new("item_lamp_oil", 12), new("hc", 20)]),
    ]);

    /// <summary>
    /// The loss also makes OpenResults set TimesUp, so this is a defeat by timeout, without
    /// rewards.
    /// </summary>
    [SampleScreen(Player = "AfterTutorial")]
    public static void Defeat() => OpenResults(SimSystem.ResultTypes.LOSS, []);

    [SampleScreen(Player = "AfterTutorial")]
    public static void Revive()
    {
        HideTopBar();
        // The two callbacks do nothing, so choosing to revive or give up has no effect on any
        // battle. If no window opens, Init is skipped.
        WindowsManager.Open<CombatHudReviveController>(Const.COMBAT_REVIVE_SCREEN_PREFAB, UILayer.POPUP)?.Init(
            new CombatHudReviveController.Config { CombatConfig = new(), LevelData = Level, ReviveCounter = 0, ForfeitRevive = () => { }, Revive = _ => { } });
    }

    [SampleScreen(Player = "AfterTutorial")]
    public static void RevivePotions()
    {
        // Opens the window first, because the next line looks it up on the popup layer and acts as
        // if its potion button had been clicked.
        Revive();
        WindowsManager.GetLayerComponent<CombatHudReviveController>(UILayer.POPUP)?.OnClickUsePotion();
    }

    /// <summary>
    /// Unlike the others, this leaves the top bar as it is.
    /// </summary>
    [SampleScreen]
    public static void Forfeit() => WindowsManager.Open<ForfeitScreen>(Const.FORFEIT_SCREEN, UILayer.POPUP)?.Init(new ForfeitScreen.Config());

    /// <summary>Battles have no top bar.</summary>
    private static void HideTopBar() => ServiceLocator.Require<OverlayController>().Object.Active = false;

    private static void OpenResults(SimSystem.ResultTypes result, List<ProductDrop> rewards)
    {
        HideTopBar();
        // Marks the objectives at 0 and 1 as met, whatever the result. The party is the player's
        // current one, with empty places left out.
        var config = new CombatHudResultsController.Config
        {
            CombatMode = CombatModeTypes.CAMPAIGN,
            LevelData = Level,
            MatchResult = result,
            TimesUp = result == SimSystem.ResultTypes.LOSS,
            StarValueResults = new() { [Level.GetStarObjective(0)] = true, [Level.GetStarObjective(1)] = true },
            Party = [.. ServiceLocator.Require<PartyManager>().GetCurrentParty(includeEmpty: false).OfType<UserMercenary>()],
        };
        // The level-up is requested for each result, a defeat included.
        WindowsManager.Open<CombatHudResultsController>(Const.COMBAT_SUMMARY_PREFAB, UILayer.POPUP)
            ?.Init(config, rewards, levelUp: true);
    }
}
