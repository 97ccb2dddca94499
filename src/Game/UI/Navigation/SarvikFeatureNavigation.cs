using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Jumps to a feature from any screen, link or table row. It checks no locks: the buttons that call it do.</summary>
public static partial class SarvikFeatureNavigation
{
    /// <summary>Links, tables, text ids and tutorial ids are built from these names.</summary>
    public enum Feature
    {
        Hub = 0,
        Gacha = 1,
        Quests = 2,
        Clans = 3,
        Mailbox = 4,
        PartyManagement = 5,
        MercenaryCollection = 6,
        Inventory = 7,
        Campaign = 8,
        DailyDungeon = 9,
        Store = 10,
        LoginRewards = 11,
        PitOfDespair = 12,
        CastleManagement = 13,
        CastleSiege = 14,
        Achievements = 15,
        Coliseum = 16,
        News = 17,
        Settings = 18,
        ClansHelp = 20,
        CastleMenu = 21,
        Codex = 22,
        DailyChallengeEvent = 23,
    }

    /// <param name="config">A store tab, castle room, siege tab or event id as text, or the codex screen's configuration.</param>
    /// <param name="closeAllWindows">Only the castle overview and the siege screen can open over other windows.</param>
    public static void GoToFeature(Feature feature, object? config = null, bool closeAllWindows = true)
    {
        ResetContext();
        OpenFeature(feature, config, closeAllWindows);
        FtueManager.CheckAndStartSequence("fte_feature_" + feature.ToString().ToLowerInvariant(), isPrefix: true);
    }

    public static void GoToFeature(string featureName, object? config = null, bool closeAllWindows = true) =>
        GoToFeature(GetFeatureFromString(featureName), config, closeAllWindows);

    /// <param name="name">The exact name, or the feature's number.</param>
    /// <returns>The hub for an unknown name.</returns>
    public static Feature GetFeatureFromString(string name)
    {
        if (Enum.TryParse(name, out Feature feature) && Enum.IsDefined(feature))
            return feature;
        LogManager.LogError($"Error: GetFeatureFromString name parameter have unknown Feature value! name={name}");
        return Feature.Hub;
    }

    public static string GetFeatureLocId(Feature feature) => "ID_FEATURE_" + feature.ToString().ToUpperInvariant();

    /// <summary>Makes hero cards show the player's normal party again.</summary>
    public static void ResetContext()
    {
        if (ServiceLocator.Get<CharacterCardContextProvider>() is not { } context)
            return;
        context.ResetContext();
        context.SetPartyProvider(ServiceLocator.Require<PartyManager>());
    }

    private static void OpenFeature(Feature feature, object? config, bool closeAllWindows)
    {
        switch (feature)
        {
            case Feature.Gacha: GoToGacha(); break;
            case Feature.Quests: GoToQuests(); break;
            case Feature.Clans: GoToClans(); break;
            case Feature.Mailbox: GoToMailbox(); break;
            case Feature.PartyManagement: GoToPartyManagement(); break;
            case Feature.MercenaryCollection: GoToMercenaryCollection(); break;
            case Feature.Inventory: GoToInventory(); break;
            case Feature.Campaign: GoToCampaign(); break;
            case Feature.DailyDungeon: GoToDailyDungeon(); break;
            case Feature.Store: GoToStore(config); break;
            case Feature.LoginRewards: GoToLoginRewards(); break;
            case Feature.PitOfDespair: GoToPitOfDespair(); break;
            case Feature.CastleManagement: GoToCastleManagement(config, closeAllWindows); break;
            case Feature.CastleSiege: GoToCastleSiege(config, closeAllWindows); break;
            case Feature.Achievements: GoToAchievements(); break;
            case Feature.Coliseum: GoToColiseum(); break;
            case Feature.News: GoToNews(); break;
            case Feature.Settings: GoToSettings(); break;
            case Feature.ClansHelp: GoToClansHelp(); break;
            case Feature.CastleMenu: GoToCastleMenu(); break;
            case Feature.Codex: GoToCodexInfoScreen(config); break;
            case Feature.DailyChallengeEvent: GoToDailyChallengeEventScreen(config); break;
            default: GoToHub(); break;
        }
    }
}
