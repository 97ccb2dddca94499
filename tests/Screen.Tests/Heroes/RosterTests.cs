/*
 * Tests the roster of heroes: its filter, its order, the purchase of beds, the codex tab and the
 * ways in and out. Each test begins with OpenRoster and reads the list through Cards, which holds
 * the cards visible at that moment. Roster is looked up at each access because a purchase or a
 * return puts a new controller in place of the old. Both tabs share one list, and the
 * CollectionScreen of a card tells which of them has filled it.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvec.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Heroes;

/// <summary>
/// The exact numbers of beds and cells expected below belong to this preset of the player.
/// </summary>
public sealed class RosterTests() : HubTest(PlayerPreset.AfterTutorial)
{
    private static CardCollectionController Roster => Find<CardCollectionController>()!;

    private static Client.TopbarFilterWidget Marker => Find<Client.TopbarFilterWidget>()!;

    /// <summary>
    /// This is the client's own object, so setting Limit on it changes what the next roster is
    /// built from.
    /// </summary>
    private static StatInfo Beds => Get<IUserStatProvider>().UserStat!.MercInfo!;

    /// <summary>
    /// OfType drops the cells in which no card is found, such as beds without a hero.
    /// </summary>
    private static List<UICharacterCardView> Cards =>
        [.. Scenes.All<ScrollView>().Last().GetVisibleCellsIterator().Select(cell => cell.GetInChildren<UICharacterCardView>()).OfType<UICharacterCardView>()];

    [Fact]
    public void A_filter_keeps_the_matching_heroes_and_is_still_there_when_it_is_changed()
    {
        OpenRoster();
        int beds = Roster.CellCount();
        Tap(Marker.Get<ButtonBaseController>()!);
        UntilFront<MercenaryFilterScreenController>();
        Tap(Scenes.All<MercenaryFilterOptionWidget>().First(option => option.Value == "fire").Get<ButtonBaseController>()!);
        Type("SearchInputField", "RUNA");
        Tap("ID_FILTER_SHOW");
        Until(() => Find<MercenaryFilterScreenController>() == null);

        Assert.NotEmpty(Cards);
        // The search was typed in capitals and the IDs are in small letters, so this also shows
        // that case doesn't matter.
        Assert.All(Cards, card => Assert.Equal("runa", card.UserMercenary!.GID[..4]));
        Assert.All(Cards, card => Assert.Equal(SimMercenaryData.AffinityTypes.FIRE, card.UserMercenary!.GetGameData()!.Affinity));
        // Filtering thins out the heroes and not the beds, so the number of cells stays the same.
        Assert.Equal(beds, Roster.CellCount());
        Assert.True(Marker.FilterIsOnLayer!.Active);

        Tap(Marker.Get<ButtonBaseController>()!);
        UntilFront<MercenaryFilterScreenController>();
        Assert.Equal(["fire"], Scenes.All<MercenaryFilterOptionWidget>().Where(option => option.IsSelected).Select(option => option.Value));
        Tap("ID_FILTER_NONE");
        Tap("ID_FILTER_SHOW");
        Until(() => Find<Client.TopbarFilterWidget>() is { FilterIsOnLayer.Active: false });
    }

    [Fact]
    public void A_filter_that_nobody_passes_says_so()
    {
        OpenRoster();
        Tap(Marker.Get<ButtonBaseController>()!);
        UntilFront<MercenaryFilterScreenController>();
        Type("SearchInputField", "nobody");
        PressKey(Key.Enter);
        UntilFront<CardCollectionController>();

        // With nobody left the beds vanish as well, unlike with a filter that some heroes pass,
        // and the message takes their place.
        Assert.Equal(0, Roster.CellCount());
        Assert.True(Shows(Texts.Localize("ID_ROSTER_NOBODY")));
    }

    [Fact]
    public void From_the_heroes_over_the_lamp_the_way_back_leads_into_the_valley()
    {
        OpenRoster();
        Tap("ID_ROSTER_SUMMON");
        UntilFront<GachaListController>();
        PressKey(Key.Escape);
        // Although the lamp was reached from the roster, one step back leads to the hub. The
        // second half takes the way through the hub and must end in the same place.
        UntilFront<HubUIController>();
        Tap("Summon");
        UntilFront<GachaListController>();
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
    }

    [Fact]
    public void Another_order_is_chosen_from_the_present_one()
    {
        OpenRoster();
        Roster.OnSortButtonClicked();
        UntilFront<UISortController>();
        Assert.Equal(0, Scenes.All<CheckboxWidgetController>().FindIndex(box => box.Checked));
        Tap("ID_SORT_POPUP_NAME");
        Tap("ID_SORT_POPUP_CONFIRM");
        Until(() => Find<UISortController>() == null);
        Frame(5);
        // Cards of one row share the same Y, and the row with the greatest Y is the top one. With
        // rows at 700 and 400 the first is taken, then read from left to right.
        var firstRow = Cards.GroupBy(card => ScreenState.CenterOf(card.Object).Y).MaxBy(row => row.Key)!.OrderBy(card => ScreenState.CenterOf(card.Object).X);
        List<string> names = [.. firstRow.Select(card => card.UserMercenary!.LocalizedCustomName)];
        Assert.Equal(names.Order(), names);
    }

    [Fact]
    public void Beds_cost_what_the_player_has_and_stand_in_the_new_roster()
    {
        OpenRoster();
        // Keeps the controller itself, so that the test can tell later whether the roster was
        // rebuilt.
        var (before, first) = (Beds.Limit, Roster);
        Assert.Equal(50, first.CellCount());

        BuyBeds("4,000");
        UntilFront<UpsellWindowController>();
        // What is missing is the price less the purse: with 1,500 coins the window must name
        // 2,500.
        Assert.True(Shows($"{4000 - GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Soft):N0} coins are missing"));
        PressKey(Key.Escape);
        Until(() => Find<UpsellWindowController>() == null);
        Assert.Equal((before, first), (Beds.Limit, Roster));

        BuyBeds("20");
        // A purchase replaces the roster, and first must not be used after that. Waiting for a
        // roster alone could find the old one.
        Until(() => first.Destroyed && Find<CardCollectionController>() != null);
        // There are more cells than beds: 40 beds make 50 cells, and 50 beds make 65.
        Assert.Equal((40, 50, 65), (before, Beds.Limit, Roster.CellCount()));
    }

    [Fact]
    public void A_server_that_promises_endless_beds_gets_a_list_that_ends()
    {
        Beds.Limit = int.MaxValue;
        OpenRoster();
        // The list has to be cut off somewhere below int.MaxValue and still be long enough to be
        // of use.
        Assert.InRange(Roster.CellCount(), 100, 100_000);
    }

    [Fact]
    public void The_codex_greys_out_whom_the_player_never_had()
    {
        OpenRoster();
        Tap("CodexTab");
        Until(() => Roster.CellCount() == Get<MercenaryManager>().GetCodexSize());

        var heroes = Get<MercenaryManager>();
        Assert.Equal(heroes.GetCodexSize(), heroes.FilteredCodexList.Count);
        Assert.All(Cards, card => Assert.Equal(
            heroes.GetMercenaryCollectionInfo(card.UserMercenary!.GID).MercenaryState != MercenaryCollectionInfo.STATE.HASOWNED, card.CardConfig!.IsDisabled));
        Assert.True(Shows($"> {heroes.GetCollectionSize()}/{heroes.GetCodexSize()}"));
        Tap("OwnedTab");
        // Cards of the owned tab point to the roster as their CollectionScreen, while those of the
        // codex have null there.
        Until(() => Cards.Exists(card => card.CardConfig!.CollectionScreen == Roster));
    }

    [Fact]
    public void A_codex_that_cannot_be_read_leaves_the_other_tab_open()
    {
        OpenRoster();
        // Stays in force until the test ends, so the return to the owned tab must work without the
        // codex ever having been read.
        using var refusing = Refusing("/mercenaryCollection/get");
        Tap("CodexTab");
        UntilFront<AlertController>();
        PressKey(Key.Escape);
        Until(() => Find<AlertController>() == null);
        Assert.Equal(0, Roster.CellCount());

        Tap("OwnedTab");
        Until(() => Cards.Exists(card => card.CardConfig!.CollectionScreen == Roster));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void The_way_back_from_a_hero_leads_to_the_same_tab_and_place()
    {
        OpenRoster();
        Tap("CodexTab");
        // Without the check of CollectionScreen the wait could end on cards of the owned tab that
        // are still showing.
        Until(() => Cards.Count > 0 && Cards[0].CardConfig!.CollectionScreen == null);
        var list = Scenes.All<ScrollView>().Last();
        list.SetPosition(0);
        Frame(5);
        // Taken after the list has been moved. Cards holds just the visible ones, so finding him
        // again proves that the position came back along with the tab.
        var last = Cards[^1].UserMercenary;
        Tap(Cards[^1].Get<ButtonBaseController>()!);
        Until(() => Find<CardCollectionController>() == null && Find<CardCollectionInfoWindow>() != null);
        Frame(60);

        PressKey(Key.Escape);
        Until(() => Find<CardCollectionController>() != null && Cards.Exists(card => card.UserMercenary == last));
        Assert.Equal("codex", Roster.GetCurrentTabString());
    }

    private void OpenRoster()
    {
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
        UntilFront<CardCollectionController>();
    }

    private void BuyBeds(string price)
    {
        Roster.OnClickBuySlots();
        UntilFront<AlertController>();
        // Finds the offer by the end of its text, compared character by character, and skips
        // buttons without text. Returns when the question has closed, so the caller still has to
        // wait for the outcome.
        Tap(Scenes.All<ButtonBaseController>().First(button => button.ButtonText?.Text.EndsWith(price, StringComparison.Ordinal) == true));
        Until(() => Find<AlertController>() == null);
    }
}
