/*
 * Tests the widgets of the top bar, which is one shared bar that each screen fills by its own
 * configuration. Show hands it a list of widget types, after which a test fetches the widget it
 * needs with GetWidgetInstance, sets it up and taps it. Callbacks write what they receive into one
 * list, so a test can compare calls and their order. Tests about energy and boosts also change the
 * player with Arrange and move the clock with Pass, then wait for the widget to follow.
 */
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;
using static Brask.Sarvik.UI.OverlayWidgetConfig.WidgetType;

namespace Brask.Tests.Widgets;

public sealed class TopBarTests() : OnlineTest(PlayerPreset.Veteran), ITopBarTabManager
{
    /// <summary>
    /// Collects the callbacks of a test in order. xUnit creates a new instance of the class for
    /// each test, so it starts empty.
    /// </summary>
    private readonly List<string> heard = [];

    private static OverlayController Bar => WidgetScreens.GetTopBar();

    /// <summary>
    /// Writes id and name as one entry, for example "0 A" for the first tab.
    /// </summary>
    void ITopBarTabManager.TabClicked(int tabId, string tabName) => heard.Add($"{tabId} {tabName}");

    [Fact]
    public void Every_widget_with_a_template_has_its_component()
    {
        var types = Enum.GetValues<WidgetType>().Where(type => UIPrefabsManager.UIPrefabExists(OverlayController.GetWidgetConfig(type)!.AssetPath)).ToArray();
        Show(types);
        Frame(3);
        // Guards the next check, which would pass on an empty list if no template were found.
        Assert.Contains(SoulDust, types);
        Assert.All(types, type => Assert.NotNull(Bar.GetWidgetInstance<Component>(type)));
    }

    [Fact]
    public void A_widget_is_one_object_that_keeps_its_text()
    {
        Bar.SetConfig(OverlayController.Config.Top("ID_FEATURE_STORE", [Title]));
        var title = Bar.GetWidgetInstance<TopBarTextWidget>(Title)!;
        Bar.SetConfig(null);
        // With no configuration the widget is out of normal reach, but a lookup that includes the
        // cache still returns the same, inactive object.
        Assert.Null(Bar.GetWidgetInstance<TopBarTextWidget>(Title));
        Assert.Same(title, Bar.GetWidgetInstance<TopBarTextWidget>(Title, checkCached: true));
        Assert.False(title.IsActive);

        // The second Title is logged as an error, yet SoftCurrency after it is still shown. This
        // configuration has an empty title, which must leave the earlier text "Market" in place.
        Show(Title, Title, SoftCurrency);
        Assert.Equal("Market", title.Label!.Text);
        Assert.NotNull(Bar.GetWidgetInstance<UserStatWidget>(SoftCurrency));
        Assert.Contains("Title twice", Assert.Single(Errors));
    }

    [Fact]
    public void A_press_survives_when_the_next_screen_takes_the_bar()
    {
        Show(BackButton, SortButton);
        Frame();
        var button = Bar.GetWidgetInstance<Button>(SortButton)!;
        button.Click.Add(() => heard.Add("click"));
        Hand.PressAt(ScreenState.CenterOf(button.Object));
        // The bar changes hands between press and release. The click arrives only if SortButton
        // stays the same living object throughout.
        Show(BackButton, SortButton, HelpButton);
        Hand.Release();
        Assert.Equal(["click"], heard);
    }

    [Fact]
    public void The_next_screen_finds_the_button_awake()
    {
        Show(GenericButton);
        Bar.GetWidgetInstance<TopBarGenericButtonWidget>(GenericButton)!.SetButtonState(ButtonState.DISABLED);
        // Takes the disabled button off the bar, so that the next Show has to bring it back from
        // its earlier use.
        Show(Title);
        Show(GenericButton);
        var button = Bar.GetWidgetInstance<TopBarGenericButtonWidget>(GenericButton)!;
        button.Init(null, "Rewards");
        Assert.True(button.Button!.Interactable);
    }

    [Fact]
    public void Escape_closes_an_alert_through_the_back_arrow()
    {
        Show(Title);
        Alert.Show("Title", "Message", "Fine", null);
        Frame(30);
        PressKey(Key.Escape);
        Until(() => Find<AlertController>() == null);
    }

    [Fact]
    public void A_tab_strip_reports_changes_and_forgets_its_earlier_tabs()
    {
        Show(Tabs2);
        var strip = Bar.GetWidgetInstance<TopBarTabWidgetController>()!;
        strip.Init(new() { TabNamesAndPips = new() { ["Old"] = 0 }, Callback = this });
        // The second Init must replace "Old" and not add to it: A then has id 0 and B id 1.
        strip.Init(new() { TabNamesAndPips = new() { ["A"] = 0, ["B"] = 3 }, Callback = this, FirstLoad = true });
        Tap("A");
        Tap("B");
        Assert.Equal(["0 A", "1 B"], heard);
        // Comparing the whole list also proves that just two tab buttons exist.
        Assert.Equal([false, true], Scenes.All<TopBarTabButton>().Select(tab => tab.Get<Button>()!.Selected));

        Show(Title);
        Frame();
        // Inactive objects are searched too, so tabs that were merely hidden would fail here.
        Assert.Empty(Scenes.All<TopBarTabButton>(inactive: true));
    }

    [Fact]
    public void Energy_counts_up_point_by_point_with_one_task_for_each_label()
    {
        // Five points are missing at first. Each pass of the loop lets one recovery time go by, so
        // the label has to show 4, 3 and then 2 missing; with a maximum of 60 that would be 56/60,
        // 57/60 and 58/60.
        Arrange(player => player.Stat.SetPVE(player.Stat.PVE.Add(-5)));
        Show(Keys);
        var counter = Bar.GetWidgetInstance<UserStatWidget>(Keys)!;
        // A second label outside the bar, which must count along with the first.
        var second = UIPrefabsManager.Load<UserStatWidget>(Const.TOP_BAR_WIDGET + "Keys")!;
        int max = Stat.PVE.MaxEnergy, events = 0;
        using var listeners = new EventListeners();
        listeners.Listen("TASK_EVENT_ID_ENERGYPVE", () => events++);

        for (int missing = 4; missing >= 2; missing--)
        {
            Pass(TimeSpan.FromSeconds(Stat.PVE.RecoverSeconds));
            Until(() => counter.Label!.Text == $"{max - missing}/{max}");
        }
        Assert.Equal(counter.Label!.Text, second.Label!.Text);
        // Three points came back, so there are at least 3 events. The upper bound of 6 allows one
        // for each of the two labels per point; tasks that pile up would exceed it.
        Assert.InRange(events, 3, 6);

        Tap(counter.Get<Button>()!);
        Until(() => Text("RechargeText")?.Contains(" in ") == true);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tooltip_leads_away_only_where_the_menu_button_does(bool isEnabled)
    {
        Show(SoftCurrency, MenuButton);
        Bar.GetWidgetInstance<TopBarMainMenuButton>(MenuButton)!.SetEnabled(isEnabled);
        Tap(Bar.GetWidgetInstance<Button>(SoftCurrency)!);
        Until(() => Find<TopBarTooltipWidget>() != null);
        var jump = Find<TopBarTooltipWidget>()!.GetInChildren<GoToFeatureComponent>()!;
        // The target "CURRENCY" is set in both cases; only whether the button can be pressed
        // follows the menu button.
        Assert.Equal((isEnabled, "CURRENCY"), (jump.Get<Button>()!.Interactable, jump.Config));
    }

    [Fact]
    public void The_refresh_button_rests_for_five_seconds_after_each_use()
    {
        Show(RefreshNotification);
        var refresh = Bar.GetWidgetInstance<TopBarRefreshWidgetController>()!;
        refresh.Init(Get<ITimeProvider>().GetUTCTime(), "", () => heard.Add("refresh"));
        // 49 frames of 0.1 seconds make 4.9 seconds, just short of the five, so the button must
        // still be resting.
        Frame(49, 0.1);
        Assert.False(refresh.Button!.Interactable);
        Tap(refresh.Button);
        Assert.Equal(["refresh"], heard);
        Assert.False(refresh.Button.Interactable);
    }

    [Fact]
    public void A_locked_option_of_the_dropdown_cannot_be_chosen()
    {
        Show(WidgetType.Dropdown);
        var dropdown = Bar.GetWidgetInstance<TopBarDropDownWidget>()!;
        dropdown.SetOptions(["Normal", "Hard", "Grim"], ["normal", "hard", "grim"], index => heard.Add($"{index}"));
        dropdown.SetUnlocked(["Normal", "Hard"]);
        // Neither tap may be reported: Normal is the first option already, and Grim is not among
        // the unlocked ones.
        Tap("Normal");
        TapOver("Grim");
        Assert.Empty(heard);
        Tap("Hard");
        // The callback receives the index, 1 for Hard, while the widget returns the matching entry
        // of the second list, "hard".
        Assert.Equal(("1", "hard"), (Assert.Single(heard), dropdown.GetStringSelectedValue()));
    }

    [Fact]
    public void The_boost_button_waits_while_its_list_is_open()
    {
        Show(Boosts);
        var button = Bar.GetWidgetInstance<Button>(Boosts)!;
        // The button has to be ready first, or the check after the tap would prove nothing.
        Until(() => button.Interactable);
        Tap(button);
        Assert.False(button.Interactable);
        Tap(Find<BoostsTooltipWidget>()!.Object.Child("Close")!.Get<Button>()!);
        Until(() => button.Interactable);
    }

    [Fact]
    public void A_boost_is_listed_until_it_ends_and_the_list_then_opens_by_itself()
    {
        string boost = Get<IGamedataProvider>().Gamedata!.ConsumableModifiers.Items[0].ID;
        // Ends in 60 seconds, so that the 62 that pass later go just beyond it.
        double end = Get<ITimeProvider>().GetUTCTime() + 60;
        Arrange(player => player.Stat.Modifiers[boost] = end);
        Show(Boosts);
        var button = Bar.GetWidgetInstance<Button>(Boosts)!;
        Until(() => button.Interactable);
        Tap(button);
        int listed = Scenes.All<TopbarBoostWidgetCell>().Count;
        Get<ITooltipProvider>().CloseTooltip();
        // The list must be gone before the time passes, so that its return can only be its own
        // doing.
        Until(() => Find<BoostsTooltipWidget>() == null);

        Pass(TimeSpan.FromSeconds(62));

        Until(() => Find<BoostsTooltipWidget>() != null);
        Assert.Equal(listed - 1, Scenes.All<TopbarBoostWidgetCell>().Count);
    }

    [Fact]
    public void A_boost_that_begins_is_counted_at_once_and_opens_nothing()
    {
        Show(Boosts);
        // The Pay Day for everybody.
        Pass(TimeSpan.FromDays(6));
        Until(() => Count() == "1");

        // The purchase answers through a callback, so the test waits for this flag before it looks
        // at the count.
        bool isBought = false;
        Get<IStoreManager>().Buy("pay_day", ProductCategories.CONSUMABLES, (_, _) => isBought = true);
        Until(() => isBought);
        // The bought boost is counted on top of the one that was already running.
        Until(() => Count() == "2");
        Assert.Null(Find<BoostsTooltipWidget>());

        static string? Count() => Bar.GetWidgetInstance<Button>(Boosts)!.GetInChildren<Label>()?.Text;
    }

    /// <summary>
    /// Replaces the whole configuration with these widgets and an empty title, so widgets of an
    /// earlier call that are not named again leave the bar.
    /// </summary>
    private static void Show(params WidgetType[] widgets) => Bar.SetConfig(OverlayController.Config.Top("", widgets));
}
