using Brask.Events;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>What the windows over the hub leave behind.</summary>
public static class LeftOverBenchmark
{
    private const int ROUNDS = 50;
    private const int FRAMES_TO_OPEN = 50;

    private static readonly string[] windows =
    [
        "PartySelect", "HeroPicker", "HeroFilter", "RenameHero", "Farewell", "CastleWarning", "HeroesWithTalismans",
        "Inventory", "SellTalisman", "SellTalismans", "UpsellGems", "Store", "StoreCheckout", "Level", "Chapter",
        "TestDefence", "ShieldQuestion", "Talents", "TalentsForSlot", "DefenseTalent", "TalentUpgrade", "Contests", "ContestRewards", "GlobalChat",
        "ClanChat", "Mailbox", "Letter", "Help", "Arena", "ArenaSeason", "ArenaResult", "ArenaOpponents",
        "CastleMenu", "RenameCastle", "CastleOverview", "AllCastleRooms", "CastleRoom", "CastleSlotForSale", "TalentRequirements",
        "ClanMain", "ClanInfo", "SearchClan", "ClanHelp", "EditClan", "BannerIcons", "OwnProfile", "LeaveClan",
        "SiegeHome", "SiegeRanking", "SiegeRewards", "SiegeHistory", "SiegeVictory", "SiegeSeasonEnd", "SiegeReport",
        "Achievements", "LoginRewards", "LoginBonuses", "LoginStreak",
    ];

    /// <summary>Names the windows that leave an object or a listener behind at each opening. The goal is none.</summary>
    [Measure]
    public static string WindowsOverTheHub()
    {
        using var host = RosterBenchmark.OpenHub();
        var found = windows.Select(name => (name, Leaks: Measure(host, PreviewScreen.All[name]))).Where(entry => entry.Leaks != "").ToList();
        return found.Count == 0 ? $"nothing left by {windows.Length} windows" : string.Join("   ", found.Select(entry => $"{entry.name}: {entry.Leaks}"));
    }

    private static string Measure(EngineHost host, PreviewScreen screen)
    {
        OpenAndClose(host, screen, 2);
        var before = Count();
        OpenAndClose(host, screen, ROUNDS / 2);
        var between = Count();
        OpenAndClose(host, screen, ROUNDS / 2);
        var after = Count();
        // Pools, the top bar and news that arrive in the hub may keep some, but not at every opening.
        int objects = Math.Min(between.Objects - before.Objects, after.Objects - between.Objects);
        int listeners = Math.Min(between.Listeners - before.Listeners, after.Listeners - between.Listeners);
        return Math.Max(objects, listeners) < ROUNDS / 2 ? "" : $"{objects * 2} objects, {listeners * 2} listeners";
    }

    private static void OpenAndClose(EngineHost host, PreviewScreen screen, int times)
    {
        for (int i = 0; i < times; i++)
        {
            screen.Open();
            RosterBenchmark.Settle(host, FRAMES_TO_OPEN);
            while (WindowsManager.Instance!.GetTopWindowConfig()?.winController is { } front and not HubUIController)
            {
                front.Close();
                RosterBenchmark.Settle(host, FRAMES_TO_OPEN);
            }
        }
    }

    private static (int Objects, int Listeners) Count() => (Scenes.All<Component>().Count, GameEventsManager.Instance.ListenerCount);
}
