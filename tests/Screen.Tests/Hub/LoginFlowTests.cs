/*
 * Follows a login from the news to the hub screen, along with the popups that may come between.
 * LogIn starts the hub mode and returns once the news are in front; a test then closes them or
 * taps a link and checks which window comes next. Queue puts chosen popups into the news manager,
 * and Popup builds them. The order of calls matters: what the server should hold must be arranged
 * before the login or fetch that reads it.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.UI;
using Brask.Pellam.UI.News;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Hub;

public sealed class LoginFlowTests() : HubTest(PlayerPreset.AfterTutorial)
{
    private static GiftsNewsManager News => Get<GiftsNewsManager>();

    /// <summary>
    /// Counts the windows, so that a hub screen opened twice is noticed as well.
    /// </summary>
    private static int HubScreens => ScreenState.Windows.Count(window => window.winController is HubUIController);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_hub_screen_follows_the_news_however_they_are_closed(bool withBackKey)
    {
        LogIn();
        Assert.Equal(0, HubScreens);

        if (withBackKey)
            PressKey(Key.Escape);
        else
            WindowsManager.CloseAllOnLayer(UILayer.POPUP);

        UntilFront<HubUIController>();
        Assert.Equal(1, HubScreens);
    }

    /// <summary>
    /// Has no assert of its own: LogIn waits for the news, so the second call fails if they stay
    /// away.
    /// </summary>
    [Fact]
    public void The_news_open_at_every_login()
    {
        LogIn();
        Find<HubMode>()!.CloseWindows();
        Until(() => Front == null);
        LogIn();
    }

    [Fact]
    public void What_can_be_taken_has_its_badge_before_the_popups_are_through()
    {
        Arrange(player => player.SendGift("", "", "", [], new() { EventId = "lamp_race" }));
        LogIn();
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.QUEST));
    }

    [Fact]
    public void After_a_midnight_under_the_news_the_hub_has_the_new_days_badge()
    {
        // Marks the reward as claimed now, so the badge count starts at 0 and can only come from
        // the new day.
        Arrange(player => player.User.LastLoginRewardClaimed = (int)player.Call.NowSeconds);
        EnterHub();
        LogIn();
        Assert.Equal(0, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.DAILY_REWARDS));
        // Has to carry the clock past midnight while the news are still open.
        Pass(TimeSpan.FromHours(12));
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.DAILY_REWARDS));
    }

    [Fact]
    public void A_failed_challenge_request_does_not_hold_the_login_up()
    {
        using var refusal = Server.Routes.Replace("/user-daily-challenges", void (PlayerCall _) => throw Refusal.NotAllowed());
        // The value is dropped; only the reading of the property matters here.
        _ = Errors;
        LogIn();
    }

    [Fact]
    public void A_slow_answer_leaves_the_player_a_loading_view()
    {
        var arrival = new TaskCompletionSource();
        // Holds the answer back until arrival is completed, and has to be set before the login
        // sends its request.
        Server.Faults.Next("/user-daily-challenges", FaultStage.Answer, Fault.DelayUntil(arrival.Task));
        Find<HubMode>()!.CloseWindows();
        Until(() => Front == null);
        HubMode.ShowHubMode(new() { IsLogin = true }, Find<HubMode>());
        Frame(120);
        // Without the answer no window may be in front, but the loading view must be.
        Assert.Equal((null, true), (Front, ScreenState.IsLoading));

        arrival.SetResult();
        Until(() => Front != null);
        Assert.False(ScreenState.IsLoading);
    }

    [Fact]
    public void A_startup_popup_that_leads_to_a_feature_keeps_the_other_popups_closed_and_the_hub_until_the_player_is_back()
    {
        LogIn();
        // Queued while the news are open, so closing them brings up the first popup.
        Queue(Popup("first"), Popup("second"));
        PressKey(Key.Escape);
        Assert.Equal("first", UntilFront<ContextualPopupController>().NewsData!._id);

        Tap("Read on");
        UntilFront<SettingsController>();

        Assert.Equal(0, HubScreens);
        // Following the link also marks the popup as not to be shown again; that reaches the
        // server on its own time, hence the wait.
        Until(() => Stored(player => player.State<NewsMarks>().GetValueOrDefault("first")) == "never_again");

        PressKey(Key.Escape);
        Until(() => HubScreens == 1);
    }

    [Fact]
    public void The_notice_of_a_first_star_names_who_is_ready()
    {
        string id = "";
        Arrange(player =>
        {
            var ready = player.MainParty[1];
            // Raises the second member of the main party to its stage's cap, which makes it ready
            // to evolve.
            ready.Level = Tables.Evolution.FindByPK(ready.EvoId)!.MaxLevel;
            id = ready.ID;
        });
        News.GetNewsFromServer();
        Until(() => News.SpecialNews.Any(item => item._id == "news_first_star"));
        // Leaves only this notice in the queue, so no other popup can come before it.
        Queue([.. News.SpecialNews.Where(item => item._id == "news_first_star")]);
        HubMode.ShowHubMode(new());
        UntilFront<ContextualPopupController>();
        string name = Get<MercenaryManager>().GetUserMercenaryById(id)!.LocalizedCustomName;
        // The name is quoted just as the popup does it, so characters with a meaning in rich text
        // still match.
        Assert.Contains($"It's {RichText.Quote(name)}.", Text("_SubHeader"));
    }

    [Fact]
    public void News_that_lead_to_a_feature_keep_the_later_popups_closed()
    {
        // The arena is locked below level 9, so the link in the news needs a player above that.
        Arrange(player => player.Stat.Level = 20);
        LogIn();
        Queue(Popup("later"));
        Tap("The Lantern Ring");
        UntilFront<ColiseumWindowController>();
        // Gives the queued popup time to appear wrongly before the front window is checked.
        Frame(60);
        Assert.IsType<ColiseumWindowController>(Front);
    }

    [Fact]
    public void A_return_to_the_hub_shows_one_popup_and_passes_over_those_that_may_not_show()
    {
        var resting = Popup("resting");
        News.SetNewsCooldown(resting._id, 60);
        Queue(resting, Popup("shown"), Popup("later"));

        HubMode.ShowHubMode(new());

        Assert.Equal("shown", UntilFront<ContextualPopupController>().NewsData!._id);
        // From resting, shown, later the first is passed over and goes to the back, and the second
        // leaves the queue as it is shown: later, resting remain.
        Assert.Equal(["later", "resting"], News.SpecialNews.Select(item => item._id));
    }

    [Fact]
    public void The_windows_left_for_the_hero_view_open_again_once()
    {
        Open<MainMenuController>(Const.MAIN_MENU_PREFAB, UILayer.POPUP);
        // Takes the windows away but keeps them remembered, so ReturnToPrevious can open the menu
        // again.
        HubMode.Unload(clearWindows: false);
        Until(() => Front == null);

        HubMode.ReturnToPrevious();
        UntilFront<MainMenuController>();
        Assert.Equal(1, HubScreens);

        // Entering the hub once more must bring the plain hub screen, as the remembered windows
        // are used up.
        HubMode.ShowHubMode(new());
        UntilFront<HubUIController>();
    }

    private static NewsData Popup(string id) => new()
    {
        _id = id,
        Category = GiftsNewsManager.CONTEXTUAL_POPUPS,
        Payload = new() { NewsPopupTemplate = "23.0_Generic", ShowOnStartup = true, Buttons = { ["ID_NEWS_READ"] = "sarvik://Settings" } },
    };

    /// <summary>
    /// Replaces whatever was queued, and sets the flag for forced news along with it.
    /// </summary>
    private static void Queue(params NewsData[] items) => (News.SpecialNews, News.HasForcedNews) = (new(items), true);

    private void LogIn()
    {
        HubMode.ShowHubMode(new() { IsLogin = true }, Find<HubMode>());

        // Other login popups may come first.
        Until(() =>
        {
            // Presses back only on a window that is open and not the news: with null there is
            // nothing to close yet, and one that is closing needs no second press.
            if (Front is not (null or NewsPopupController or { IsClosing: true }))
                Front.OnBackButton();
            return Front is NewsPopupController;
        });
        UntilFront<NewsPopupController>();
        UntilIdle();
    }
}
