/*
 * Tests how talismans are worn, moved, upgraded and sold, on the selection screen with its wheel
 * and in the inventory. Each test takes heroes and talismans from the test player, acts through
 * buttons or managers, and then compares the wearer, the number of coins or the list. UntilStill
 * has to come between two steps on the wheel, because its animations go on after the data has
 * changed. The properties for heroes and coins are worked out anew at each access, so tests keep
 * the value from before a change in a local variable.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Heroes;

public sealed class TalismanScreenTests : HubTest
{
    private static TalismanManager Talismans => Get<TalismanManager>();

    private static List<UserMercenary> Heroes => Get<MercenaryManager>().UserMercenaries.Mercenaries!;

    /// <summary>Wears a talisman in every slot.</summary>
    private static UserMercenary FullHero => Heroes.Find(hero => WornTalismans.Of(hero).Count == 8)!;

    /// <summary>
    /// Searched again at each access: as soon as this hero puts something on, the property gives
    /// another one or null. The same goes for FullHero once a talisman is taken off, so tests store
    /// the hero first.
    /// </summary>
    private static UserMercenary BareHero => Heroes.Find(hero => !hero.HasEquippedTalismans() && hero.GetGameData() is { IsIdol: false })!;

    private static int Coins => GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Soft);

    [Fact]
    public void A_talisman_is_put_on_replaced_and_taken_off_again()
    {
        var hero = BareHero;
        var window = OpenEquipScreen(hero, slot: 1);
        TapCell(0, "_EquipButton");
        Until(() => hero.HasEquippedTalismans());
        var first = WornTalismans.BySlot(hero)[1];
        UntilStill(window);
        Assert.Equal(hero.ID, first.EquippedOn);
        // Read after the first talisman is on, so that the difference below holds the price of the
        // replacement alone.
        int coins = Coins;

        TapCell(0, "_EquipButton");
        // The slot may be empty for a moment between taking off and putting on, so a missing entry
        // counts as not yet and not as an error.
        Until(() => WornTalismans.BySlot(hero).TryGetValue(1, out var worn) && worn != first);
        UntilStill(window);
        Assert.Equal("", first.EquippedOn);
        // Replacing costs what taking off the old talisman costs: with 1,000 coins and a price of
        // 100, 900 must be left.
        Assert.Equal(coins - TalismanPrices.GetUnequipCost(first), Coins);

        // The button has the same name as those in the list, but in the cell of the worn talisman
        // it takes it off.
        Tap(GetEquippedCell(window, "_EquipButton"));
        Until(() => !hero.HasEquippedTalismans());
        UntilStill(window);
        Assert.True(window.Object.FindDescendant("_noEquippedTalismanObject")!.ActiveInTree);
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_replace_what_the_first_has_put_on()
    {
        var hero = BareHero;
        var window = OpenEquipScreen(hero, slot: 1);
        int coins = Coins;
        DoubleTap("_EquipButton", framesBetween: 9);
        UntilIdle();
        UntilStill(window);
        Assert.Single(WornTalismans.Of(hero));
        // A second press that got through would have replaced the talisman and cost its price for
        // taking off, so unchanged coins rule that out as well.
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void Another_heros_talisman_is_asked_for_before_it_moves()
    {
        // Both are fixed before anything moves, since afterwards neither would fit the search that
        // found them.
        var (hero, wearer) = (BareHero, FullHero);
        var wanted = WornTalismans.BySlot(wearer)[3];
        var window = OpenEquipScreen(hero, slot: 3);
        var list = window.GetInChildren<ScrollView>()!;
        // The talisman's cell must be in view, because the search below goes through visible
        // cells. The frames let the list fill them after the move.
        list.SetPosition(0);
        Frame(3);
        var button = list.GetVisibleCellsIterator().Select(cell => (TalismanCellController)cell)
            .First(cell => cell.GetInChildren<UITalismanCardView>()!.UserTalisman == wanted).Object.FindDescendant("_EquipButton")!.Get<Button>()!;
        Tap(button);
        // The first press may do no more than ask. The talisman changes hands with the press on
        // the button of the question.
        Assert.Equal(wearer.ID, wanted.EquippedOn);

        Tap("_ReplaceButton");

        Until(() => wanted.EquippedOn == hero.ID);
        UntilStill(window);
        Assert.False(WornTalismans.BySlot(wearer).ContainsKey(3));
    }

    [Fact]
    public void All_talismans_are_taken_off_only_after_a_question()
    {
        var hero = FullHero;
        var window = OpenEquipScreen(hero, slot: 1);
        Tap(GetTopBarButton(OverlayWidgetConfig.WidgetType.UnequipAllTalismansButton));
        Until(() => Find<AlertController>() != null);
        Assert.Equal(8, WornTalismans.Of(hero).Count);
        Tap(GetLastButton<AlertController>());
        Until(() => !hero.HasEquippedTalismans());
        UntilStill(window);

        // The same button again, now with nothing to take off: a message must come in place of the
        // question.
        Tap(GetTopBarButton(OverlayWidgetConfig.WidgetType.UnequipAllTalismansButton));
        Until(() => Shows("This hero wears no talisman"));
    }

    [Fact]
    public void The_wheel_follows_what_is_taken_off_in_the_bag()
    {
        var hero = Heroes.Find(hero => hero.HasEquippedTalismans())!;
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
        // The window is already open, and Init is called once more to bring the talisman tab to
        // the front.
        Find<CharacterInfoController>()!.Init(new() { UserMercenary = hero, ModeReturn = true, SelectedTab = CharacterInfoController.TabName.Talisman, HasSelectedTab = true });
        UntilFront<CharacterInfoController>();
        Tap("ID_TALISMAN_OPEN_BAG");
        var bag = UntilFront<InventoryTabsController>();
        // Taken off through the manager and not by a button of the details, so the window behind
        // the bag has to learn of it by itself.
        Call<TalismanListResponse>(done => Talismans.UnequipAll([.. WornTalismans.Of(hero).Select(talisman => talisman.Id)], done));
        bag.OnBackButton();
        UntilFront<CharacterInfoController>();
        // The message appears if the wheel knows that nothing is worn. With an outdated state the
        // button would still act on the old talismans.
        Tap("ID_TALISMAN_TAKE_ALL_OFF");
        Until(() => Shows("This hero wears no talisman"));
    }

    [Fact]
    public void Taking_over_another_heros_talismans_stops_when_the_own_ones_cannot_be_taken_off()
    {
        var (hero, other) = (Heroes.Find(hero => hero.HasEquippedTalismans() && hero != FullHero)!, FullHero);
        var (own, others) = (WornTalismans.Of(hero), WornTalismans.Of(other));
        var window = OpenEquipScreen(hero, slot: 1);
        // Empties the purse of the stored player, so that taking off the hero's own talismans
        // can't be paid for. The value returned is not used.
        Stored(player =>
        {
            player.Pay(Const.SOFT_CURRENCY, player.Stat.SoftCurrency);
            return true;
        });
        Tap(GetTopBarButton(OverlayWidgetConfig.WidgetType.SwapAllTalismansButton));
        Until(() => Find<MercenarySelectionScreen>() != null);
        Tap(Find<MercenarySelectionScreen>()!.GetInChildren<ScrollView>()!.GetVisibleCellsIterator()
            .First(cell => cell.GetInChildren<UICharacterCardView>()!.UserMercenary == other).GetInChildren<Button>()!);

        Tap("_ReplaceButton");

        Until(() => Find<AlertController>() != null);
        UntilStill(window);
        // The exchange has two halves, and the first has failed. Neither hero may have lost or
        // gained anything, and a single error must have been reported.
        Assert.Equal(own, WornTalismans.Of(hero));
        Assert.Equal(others, WornTalismans.Of(other));
        Assert.Contains("ID_ERROR_NOT_ENOUGH_FUNDS", Assert.Single(Errors));
    }

    [Fact]
    public void An_upgrade_to_the_highest_level_closes_its_window_and_leaves_the_top_bar_usable()
    {
        // Level 4 is one below the highest, so a single success ends at level 5 and closes the
        // window.
        var talisman = WornTalismans.Of(FullHero).Find(talisman => talisman.Level == 4)!;
        List<Talisman> upgraded = [];
        void Listen(Talisman talisman) => upgraded.Add(talisman);
        TalismanUpgradeController.OnTalismanUpgraded += Listen;
        try
        {
            Open<TalismanUpgradeController>(Const.CHARACTER_TALISMAN_UPGRADE_SCREEN_PREFAB, UILayer.POPUP,
                window => window.Configure(new TalismanUpgradeController.Config { Talisman = talisman }));
            Tap("_MultipleUpgradeButton");
            var back = Get<GlobalBackButtonController>();
            // Going back is barred while the upgrade runs and must be possible again at the end,
            // or the player would be stuck in the next window.
            Assert.False(back.IsEnabled());

            Until(() => Find<TalismanUpgradeController>() == null);

            Assert.Equal(5, talisman.Level);
            Assert.Equal([talisman], upgraded);
            Assert.True(back.IsEnabled());
        }
        finally
        {
            // The event is static and outlives the test, so the listener has to go even when an
            // assertion fails.
            TalismanUpgradeController.OnTalismanUpgraded -= Listen;
        }
    }

    [Fact]
    public void The_inventory_keeps_its_filters_and_sells_what_is_picked()
    {
        Open<InventoryTabsController>(Const.INVENTORY_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => Find<TalismanInventoryListWidget>() is { } loaded && loaded.CellCount() > 0);
        var page = Find<TalismanInventoryListWidget>()!;
        page.SwitchTab("", 2);
        Frame(3);
        // Put into a list at once, because the cells show other talismans after the change of tab.
        // Two that can be sold must be among the first six, as the numbers below count on them.
        var picked = Enumerable.Range(0, 6).Select(i => GetCard(i).UserTalisman!).Where(talisman => talisman.CanBeSold()).Take(2).ToList();
        int shown = page.CellCount(), coins = Coins;
        Assert.Equal(Talismans.GetAllTalismansForSlot(2).Count, shown);

        // Switches on the choice of several talismans. Those that can't be sold must then refuse a
        // tap.
        Scenes.All<AnimatedToggle>().Single().ForceChangeValue(true);
        Frame(3);
        Assert.All(GetCards().Where(card => !card.UserTalisman!.CanBeSold()), card => Assert.False(card.Get<Button>()!.Interactable));
        foreach (var talisman in picked)
            Tap(GetCards().First(card => card.UserTalisman == talisman).Get<Button>()!);
        Assert.True(Shows("2 chosen"));

        // They stay picked while another place is looked through for more, and the question shows them.
        page.SwitchTab("", 3);
        Frame(3);
        Tap("_SellButton");
        // Slot 3 is on show, but the question must count the two picked in slot 2.
        Assert.Equal(picked.Count, UntilFront<SellMultipleItemsController>().CellCount());
        PressKey(Key.Escape);
        UntilFront<InventoryTabsController>();
        page.SwitchTab("", 2);
        Frame(10);
        // Leaving the question with Escape must neither sell the picked ones nor forget them.
        Assert.True(Shows("2 chosen"));

        Tap("_SellButton");
        Until(() => Find<SellMultipleItemsController>() != null);
        Tap(GetLastButton<SellMultipleItemsController>());

        Until(() => page.CellCount() == shown - 2);
        Assert.Equal(coins + picked.Sum(talisman => talisman.GetSellValue()), Coins);
        // After the sale the list is filled anew, and the filter for slot 2 must still hold.
        Assert.All(GetCards(), card => Assert.Equal(2, card.UserTalisman!.GetGameData()!.SlotNumber));
    }

    [Fact]
    public void Part_of_a_stack_is_sold()
    {
        var item = Get<InventoryManager>().GetItemsOfCategory(InventoryCategory.MATERIAL).First(item => item.CanBeSold());
        int owned = item.GetQuantity(), coins = Coins;
        string name = LocalizationManager.Instance!.Localize(item.GetLocalizedName());
        Open<InventoryTabsController>(Const.INVENTORY_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => Find<TalismanInventoryListWidget>() is { } loaded && loaded.CellCount() > 0);
        Tap("ID_HEADER_INVENTORY_TAB_MATERIALS");
        Until(() => Shows(name));
        Tap(name);
        Until(() => Find<InventoryItemPopupController>() != null);

        // One step of the selector stands for one piece, so the stack must shrink by exactly one
        // and pay its value once.
        Find<ArrowNumberSelectorController>()!.NextArrowClicked();
        Tap("_SellButton");

        Until(() => item.GetQuantity() == owned - 1);
        Assert.Equal(coins + item.GetSellValue(), Coins);
    }

    [Fact]
    public void A_sale_that_holds_a_worn_talisman_sells_nothing()
    {
        int owned = Talismans.GetAllTalismans().Count, coins = Coins;
        var free = Talismans.GetAllTalismans().Find(talisman => talisman.CanBeSold())!;
        var results = new List<bool>();

        // The one that could be sold comes first, so a sale that worked through the list piece by
        // piece would be noticed. The callback collects its results, which also shows that it is
        // called just once.
        new InventoryController().SellMultipleTalismans([free, WornTalismans.Of(FullHero)[0]], results.Add);
        UntilLoaded();

        Assert.Equal([false], results);
        Assert.Equal((owned, coins), (Talismans.GetAllTalismans().Count, Coins));
        Assert.Contains("can't be sold", Assert.Single(Errors));
    }

    [Fact]
    public void A_worn_talisman_that_the_inventory_opens_is_taken_off_and_can_then_be_sold()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Inventory);
        Until(() => Find<TalismanInventoryListWidget>() is { } loaded && loaded.CellCount() > 0);
        var worn = GetCards().First(card => !card.UserTalisman!.CanBeSold());
        var talisman = worn.UserTalisman!;
        Tap(worn.Get<Button>()!);
        Until(() => Find<TalismanInfoController>() != null);
        Until(() => Find<TalismanInfoController>()!.Object.FindDescendant("_SetGroupAnim")!.Get<OpacityGroup>() is { Alpha: 0.6f }, "the set to be dimmed");
        // Both are read before the talisman comes off, as the difference is measured from here to
        // the end.
        int coins = Coins, cost = TalismanPrices.GetUnequipCost(talisman);

        Tap("_UnequipButton");
        Until(() => talisman.EquippedOn == "");
        Assert.Equal(coins - cost, Coins);
        Tap("_SellButton");
        Until(() => Find<SellSingleItemController>() != null);
        Tap(GetLastButton<SellSingleItemController>());

        // Compares by Id, so it holds even if the list has been filled with new objects.
        Until(() => Find<TalismanInfoController>() == null && Talismans.GetAllTalismans().TrueForAll(owned => owned.Id != talisman.Id));
        UntilLoaded();
        // Price and proceeds are added up: 1,000 coins, a price of 100 and a value of 250 must
        // give 1,150.
        Assert.Equal(coins - cost + talisman.GetSellValue(), Coins);
        Assert.DoesNotContain(GetCards(), card => card.UserTalisman == talisman);
    }

    /// <summary>
    /// The tests rely on the accepting button being the last in the window's tree. Throws if the
    /// window is not open or has no button.
    /// </summary>
    private static Button GetLastButton<T>() where T : Component
    {
        var buttons = new List<Button>();
        Find<T>()!.GetAllInChildren(buttons);
        return buttons[^1];
    }

    private static Button GetTopBarButton(OverlayWidgetConfig.WidgetType type) =>
        Get<OverlayController>().GetWidgetInstance<Button>(type)!;

    /// <summary>
    /// Here the cell itself is the card, so it is cast and not searched. The index counts through
    /// the list as it is filtered now.
    /// </summary>
    private static UITalismanCardView GetCard(int index) =>
        (UITalismanCardView)Find<TalismanInventoryListWidget>()!.GetInChildren<ScrollView>()!.GetCellByIndex(index)!;

    private static List<UITalismanCardView> GetCards() =>
        [.. Find<TalismanInventoryListWidget>()!.GetInChildren<ScrollView>()!.GetVisibleCellsIterator().Cast<UITalismanCardView>()];

    /// <summary>
    /// Searches below the container of the worn talisman, because the cells of the list have
    /// buttons of the same name.
    /// </summary>
    private static Button GetEquippedCell(TalismanSelectionController window, string button) =>
        window.Object.FindDescendant("_TalismanLayoutContainer")!.FindDescendant(button)!.Get<Button>()!;

    /// <summary>
    /// Returns after the wheel has come to rest, so the caller can press at once.
    /// </summary>
    private TalismanSelectionController OpenEquipScreen(UserMercenary hero, int slot)
    {
        var window = Open<TalismanSelectionController>(Const.TALISMAN_SELECT_SCREEN_PREFAB, UILayer.POPUP, window =>
            window.Init(new TalismanSelectionController.Config { ExcludedTalismans = [], SelectedSlot = slot, ActiveMercenary = hero }));
        UntilStill(window);
        return window;
    }

    private void TapCell(int index, string button) =>
        Tap(Find<TalismanSelectionController>()!.GetInChildren<ScrollView>()!.GetCellByIndex(index)!.Object.FindDescendant(button)!.Get<Button>()!);

    /// <summary>Presses count again once no talisman moves on the wheel.</summary>
    private void UntilStill(TalismanSelectionController window)
    {
        UntilLoaded();
        var wheel = window.GetInChildren<TalismanLayoutWidget>()!;
        // All eight buttons are asked whether they are moving, so the wait first makes sure that
        // the eighth exists. Range(1, 8) starts at 1 and gives eight numbers, up to and including
        // 8.
        Until(() => wheel.GetButtonById(8) != null && !Enumerable.Range(1, 8).Any(wheel.CheckIfPlayingAnimation));
    }
}
