/*
 * Covers the tools that developers use around the game: the smoke test, the response validator,
 * the panel, clearing downloads, battle logs, path lookup, the demo selector and the mock
 * services. The tests are independent of each other, and only the smoke test enters a battle. The
 * others work on the services and folders that the base class has set up.
 */
using Brask.ChatClient;
using Brask.Pellam.FirstResponder;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Tests.Battle;

public sealed class DeveloperToolsTests : BattleTest
{
    [Fact]
    public void The_smoke_test_fights_the_battle_that_it_has_logged()
    {
        Enter(VimoGameStartService.LaunchSmokeTest);

        string[] log = File.ReadAllLines(SimTest.LogFile);
        Assert.StartsWith($"Starting smoke game - dungeon: {Sim.Dungeon.Data.DungeonID}, log filename: ", log[1]);
        // The heroes follow from the third line of the log, in the order in which the battle has
        // them.
        Assert.Equal(Battle.GameConfig.Player.Mercs.Select((hero, i) => $"Merc {i}: {hero.GID}, evo: {hero.EvoId}, level: {hero.Level}"), log.Skip(2));
    }

    [Fact]
    public void The_games_responses_are_valid()
    {
        new FirstResponderDataValidator { IsLogging = true }.Validate();
        Assert.NotEmpty(AssetManager.Instance!.GetAssetNamesFromBundle(BundleAssetDataLoader.AssetBundleName, ""));
    }

    [Fact]
    public void The_panel_shows_and_hides_the_displays()
    {
        // Before the panel is created, the key must do nothing.
        InputFeed.TapKey(Key.F1);
        Frame(4);
        Assert.False(Shows("Frame rate"));

        DeveloperPanel.Create();
        InputFeed.TapKey(Key.F1);
        Frame(4);
        PressInMenu("Frame rate", "Build number");
        Assert.True(Shows(" ms (") && Shows("Build #"));
        PressInMenu("Frame rate");
        Assert.False(Shows(" ms ("));
    }

    /// <summary>
    /// The link inside the download folder points to a folder outside it. A deletion that followed
    /// the link would also remove the file kept there.
    /// </summary>
    [Fact]
    public void Clearing_the_downloads_follows_no_links()
    {
        string data = Device.Current.DataFolder, outside = Path.Combine(data, "outside"), inside = Path.Combine(data, "DLC", "Bundles");
        Directory.CreateDirectory(outside);
        Directory.CreateDirectory(inside);
        File.WriteAllText(Path.Combine(outside, "kept"), "");
        File.WriteAllText(Path.Combine(inside, "deleted"), "");
        Directory.CreateSymbolicLink(Path.Combine(inside, "link"), outside);

        DLCManager.DeleteDownloads();

        Assert.Equal(["kept"], Directory.GetFiles(outside).Select(Path.GetFileName));
        Assert.Empty(Directory.GetFiles(inside));
    }

    /// <summary>
    /// The six characters of ../../ each become an underscore, so the id cannot lead to another
    /// folder.
    /// </summary>
    [Fact]
    public void A_battles_log_stays_in_its_folder_whatever_its_id()
    {
        DebugSaveGamePlay.SaveLogs("../../battle", "log");
        Assert.Equal("log", File.ReadAllText(Path.Combine(Device.Current.DataFolder, "Resources/GameSaveFiles/______battle-simlogs.json")));
    }

    /// <summary>
    /// Names are separated by # and the first one must be a root. When a step fails, the error
    /// gives the rest of the path from that step on: door#lock once arena is found.
    /// </summary>
    [Theory]
    [InlineData("arena#gate", "gate")]
    [InlineData("arena", "arena")]
    [InlineData("arena#door#lock", null, "door#lock")]
    [InlineData("", null)]
    public void A_path_of_names_leads_from_a_root_to_its_descendant(string path, string? found, string? missing = null)
    {
        // The second argument is the parent, so gate lies below the root arena.
        _ = new SceneObject("gate", new SceneObject("arena"));
        Assert.Equal(found, GetTransformFromPathTest.GetTransformFromRoot(path, null)?.Object.Name);
        Assert.Equal(missing == null ? [] : ["Could not find transform at path: " + missing], Errors);
    }

    [Fact]
    public void The_demo_starts_with_the_tutorial_and_without_settings()
    {
        // An old setting that the choice of the demo must remove.
        Prefs.SetInt("old", 1);
        int choices = 0;
        var selector = Place<DemoModeSelector>("Tests/DemoMode");
        selector.WaitForSelection(() => choices++);
        Tap("Demo");
        Assert.Equal((true, false, 1), (VimoBootParams.FTEEnabled, Prefs.Has("old"), choices));

        // The null replaces the earlier callback, so the count stays at 1 after the second choice.
        selector.WaitForSelection(null);
        Tap("Milestone");
        Assert.Equal((false, 1), (VimoBootParams.FTEEnabled, choices));
        Assert.Null(Text("Demo"));
    }

    [Fact]
    public void The_mock_castle_wears_its_talents_and_the_mock_chat_talks_before_and_after_joining()
    {
        var castle = new MockCastleManager().Castle;
        Assert.NotEmpty(castle.Talents.Equipped);
        // Each talent must fit the slot it is in, and none may be worn twice.
        Assert.All(castle.Talents.Equipped, slot =>
            Assert.True(Gamedata.CastleTalentSlots.FindByPK(slot.Key)!.CanEquipTalent(Gamedata.CastleTalents.FindByPK(slot.Value)!)));
        Assert.Distinct(castle.Talents.Equipped.Values);

        var chat = new MockMessengerService();
        int received = 0, before = 0;
        chat.OnMessageReceived += _ => received++;
        chat.JoinChannelId("here", (_, _) => before = received);
        // The value of before is the number of messages received when the join was confirmed. The
        // range needs at least one message by then and at least one after it.
        Assert.InRange(before, 1, received - 1);
    }
}
