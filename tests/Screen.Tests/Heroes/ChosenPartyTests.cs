/*
 * Tests that a party chosen on one page is used by the others: the level, the siege, the test
 * battle and the sale of heroes. The main party is the default, and the second one is filled by
 * FillSecondParty, which all tests here reach directly or through ChooseSecondParty. Shown reads
 * the heroes from a page's party view, slot by slot, for comparison with the ids that were chosen.
 * The selection lives in the PartyManager, so it outlasts the pages until another party is
 * selected or the player signs in again.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Heroes;

/// <summary>The party that a page shows is the one that fights.</summary>
public sealed class ChosenPartyTests : HubTest
{
    private static PartyManager Parties => Get<PartyManager>();

    /// <summary>
    /// Empty slots stay in as null, so that a comparison also covers the place of each hero.
    /// </summary>
    private static IEnumerable<string?> MainParty => Parties.GetMainParty(includeEmpty: true).Select(hero => hero?.ID);

    [Fact]
    public void The_party_chosen_before_a_level_goes_until_another_is_chosen()
    {
        var level = OpenLevel();
        var chosen = ChooseSecondParty();
        Assert.Equal(chosen, Shown(level));
        // Start leads to the party page, which must open on the chosen party and not on the first.
        Tap("_StartButton");
        Assert.Equal(chosen, Shown(UntilFront<PartyManagementWindowController>()));
        GoBackTo<LevelInfoController>();

        Tap("_PartyActionButton");
        UntilFront<PartyManagementController>();
        Until(() => Scenes.All<PartyManagementWidgetController>().Count == 3);
        Assert.Equal(chosen, Scenes.All<PartyManagementWidgetController>().Select(place => place.Mercenary?.ID));
        // Back to the main party, which the level must show as soon as the page is closed.
        Tap("1");
        Assert.Equal(MainParty, Scenes.All<PartyManagementWidgetController>().Select(place => place.Mercenary?.ID));
        GoBackTo<LevelInfoController>();
        Assert.Equal(MainParty, Shown(Find<LevelInfoController>()!));
    }

    [Fact]
    public void It_also_besieges_until_the_game_restarts()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleSiege);
        UntilFront<SiegeMainTabsController>();
        Until(() => Find<SiegeController>() != null);
        Frame(40);
        Tap("FindOpponentButton");
        UntilFront<PartyManagementWindowController>();
        var chosen = FillSecondParty();
        GoBackTo<SiegeMainTabsController>();
        Assert.Equal(chosen, Shown(Find<SiegeController>()!));

        var test = Open<CastleOverviewTestDefenseWindowController>(Const.CASTLE_MANAGEMENT_TEST_CASTLE_WINDOW_PREFAB, UILayer.POPUP);
        Assert.Equal(chosen, Shown(test));
        // Looks past the pages at the config from which the battle is made.
        Assert.Equal(chosen, BattleConfigs.ForTestSiege(["maingate", "courtyard", "drawbridge", "keep"]).Player.Mercs.Select(hero => hero.ID));

        // Signing in again stands for the restart and puts the selection back to the main party.
        SignIn();
        Assert.Equal(MainParty, Parties.GetCurrentParty(includeEmpty: true).Select(hero => hero?.ID));
    }

    [Fact]
    public void An_empty_party_does_not_stay_chosen()
    {
        var level = OpenLevel();
        LookAtEmptyParty();
        Assert.Equal(MainParty, Shown(level));
        var chosen = ChooseSecondParty();
        // The second look starts from another chosen party, so falling back to the main party
        // would be wrong here.
        LookAtEmptyParty();
        Assert.Equal(chosen, Shown(level));

        void LookAtEmptyParty()
        {
            Tap("_StartButton");
            UntilFront<PartyManagementWindowController>();
            Tap("3");
            // Confirms that the third party was really selected and has no heroes; otherwise the
            // test would prove nothing.
            Assert.Empty(Parties.GetCurrentParty(includeEmpty: false));
            GoBackTo<LevelInfoController>();
        }
    }

    [Fact]
    public void Who_goes_cannot_be_sold()
    {
        OpenLevel();
        // A hero of the main party would be no use here, since selecting that party below must
        // make the sale possible.
        string newcomer = ChooseSecondParty().First(id => !Parties.IsMercenaryInMainParty(id))!;
        Assert.False(HeroSale.IsAllowed(Get<MercenaryManager>().GetUserMercenaryById(newcomer)!));
        // The hero stays in the second party, but that party is no longer the one that goes.
        Parties.SetSelectedParty(PartyManager.MAIN_PARTY_INDEX);
        var hero = Get<MercenaryManager>().GetUserMercenaryById(newcomer)!;
        Assert.True(HeroSale.IsAllowed(hero));

        // He still waits in the second party.
        var farewell = Open<SellMercenaryController>(Const.SELL_MERCENARY_PREFAB, UILayer.POPUP, window => window.Init(hero));
        Assert.True(Shows("Leaves an empty place in party 2."));
        List<CharacterCardIconWidget> marks = [];
        farewell.GetAllInChildren(marks);
        Assert.Contains(marks, mark => mark.Object.Name == "_IsEquippedObject");
    }

    /// <summary>
    /// The party view is looked up at once, but its heroes are read only when the result is
    /// compared. An empty slot gives null.
    /// </summary>
    private static IEnumerable<string?> Shown(Component page)
    {
        var party = page.GetInChildren<UICharacterPartyView>()!;
        return Enumerable.Range(0, 3).Select(slot => party.GetMercenaryByIndex(slot)?.ID);
    }

    private List<string?> ChooseSecondParty()
    {
        Tap("_StartButton");
        UntilFront<PartyManagementWindowController>();
        var chosen = FillSecondParty();
        GoBackTo<LevelInfoController>();
        return chosen;
    }

    /// <summary>With the heroes at the end of the list, who are not in the main party.</summary>
    private List<string?> FillSecondParty()
    {
        // Comes first, because ReplaceMercenaryPartySlot is given only a slot and so relies on the
        // party selected by this tap.
        Tap("2");
        // Idols are left out, and so are heroes without game data, for whom the pattern fails.
        var heroes = Get<MercenaryManager>().UserMercenaries.Mercenaries!.FindAll(hero => hero.GetGameData() is { IsIdol: false });
        // Needs at least three such heroes, or the loop below runs past the end of the list.
        List<string?> chosen = [.. heroes.TakeLast(3).Select(hero => hero.ID)];
        for (int slot = 0; slot < 3; slot++)
            Parties.ReplaceMercenaryPartySlot(slot, chosen[slot]!);
        return chosen;
    }

    private LevelInfoController OpenLevel()
    {
        // The campaigns have to be loaded first, since the user's level is then read from the
        // manager.
        Call<List<Campaign>>(done => Get<CampaignManager>().GetCampaigns(CampaignManager.GAMEMODE_CAMPAIGN, done));
        var level = Tables.ChapterLevels.FindByPK("campaign_normal_ch1_4")!;
        CampaignLevelsController.OpenLevel(new() { LevelModel = level, CampaignLevel = Get<CampaignManager>().GetUserCampaignLevel(level.ID) });
        return UntilFront<LevelInfoController>();
    }

    private T GoBackTo<T>() where T : WindowController
    {
        // Sends a single Escape, so the page asked for must lie directly under the one in front.
        PressKey(Key.Escape);
        return UntilFront<T>();
    }
}
