using Brask.Pellam.Services;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Sarvik.UI;

/// <summary>Tells the player that a place is not open yet when the content has no template for its screen.</summary>
public static class MissingScreens
{
    /// <summary>Call this before closing any window, so that the player stays on the current screen.</summary>
    /// <returns>Whether the screen is missing and the player was told.</returns>
    public static bool TellIfMissing(string path)
    {
        if (UIPrefabsManager.UIPrefabExists(path))
            return false;
        GlobalCalloutsController.ShowInMiddle(ServiceLocator.Require<ILocalizationProvider>().Localize("ID_FEATURE_NOT_OPEN_CALLOUT"));
        return true;
    }

    /// <inheritdoc cref="TellIfMissing(string)"/>
    public static bool TellIfMissing(Feature feature) => GetFirstScreen(feature) is { } path && TellIfMissing(path);

    private static string? GetFirstScreen(Feature feature) => feature switch
    {
        Feature.Gacha => Const.GACHA_LIST_PREFAB,
        Feature.Quests => Const.QUEST_LIST_WINDOW_PREFAB,
        Feature.Clans or Feature.ClansHelp => Const.GUILD_MAIN_SCREEN_PREFAB,
        Feature.Mailbox => Const.MAILBOX_SCREEN_PREFAB,
        Feature.PartyManagement => Const.CHARACTER_MANAGEMENT_PARTY_MANAGEMENT_PREFAB,
        Feature.MercenaryCollection => Const.CARD_COLLECTION_SCREEN_PREFAB,
        Feature.Inventory => Const.INVENTORY_SCREEN_PREFAB,
        Feature.Campaign or Feature.DailyDungeon => Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB,
        Feature.Store => Const.STORE_SCREEN_PREFAB,
        Feature.LoginRewards => Const.LOGIN_REWARDS_MONTHLY_CALENDAR_SCREEN_PREFAB,
        Feature.PitOfDespair => Const.POD_MAIN_SCREEN_PREFAB,
        Feature.CastleManagement => Const.CASTLE_MANAGEMENT_OVERVIEW_PREFAB,
        Feature.CastleSiege => Const.SIEGE_SCREEN_PREFAB,
        Feature.Achievements => Const.ACHIEVEMENT_SIMPLE_LIST_SCREEN_PREFAB,
        Feature.Coliseum => Const.COLISEUM_SELECT_SCREEN_PREFAB,
        Feature.CastleMenu => Const.CASTLE_MANAGEMENT_MAIN_MENU_PREFAB,
        Feature.Codex => Const.CARD_COLLECTION_INFO_WINDOW,
        Feature.DailyChallengeEvent => Const.DAILY_CHALLENGE_WINDOW_PREFAB,
        _ => null,
    };
}
