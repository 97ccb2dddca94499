using Brask.Pellam;

namespace Brask.Sarvik.UI;

/// <summary>Names the features that links, buttons and the game data lead to.</summary>
public static class SarvikFeatureNavigation
{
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

    /// <param name="name">Exact, or the feature's number.</param>
    /// <returns>The hub for a name that is none.</returns>
    public static Feature GetFeatureFromString(string name)
    {
        if (Enum.TryParse(name, out Feature feature) && Enum.IsDefined(feature))
            return feature;
        LogManager.LogError($"Error: GetFeatureFromString name parameter have unknown Feature value! name={name}");
        return Feature.Hub;
    }
}
