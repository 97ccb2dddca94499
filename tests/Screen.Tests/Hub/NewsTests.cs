/*
 * Checks the news popup and its helpers against a feed that the tests make themselves. Item builds
 * one entry, ShowFeed opens the popup and lets it settle, and Publish then puts the entries into
 * the news manager and broadcasts the update that the popup draws from. The order matters, because
 * opening the popup also asks the server for news. The theories at the end need no window: they
 * check how picture addresses are built and looked up.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.UI;
using Brask.Pellam.UI.News;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Hub;

public sealed class NewsTests : HubTest
{
    private static GiftsNewsManager News => Get<GiftsNewsManager>();

    [Fact]
    public void Paging_reads_the_items_without_a_link_and_takes_their_badges_away()
    {
        // The item with the link stands between the two others, so Next has to step over it: from
        // a to b, then round to a again.
        ShowFeed(Item("a"), Item("link", link: "https://sarvik.example"), Item("b"));

        Tap("Title a");
        UntilFront<NewsViewController>();
        Tap("Next");
        Assert.Equal("Title b", Text("Header"));
        Tap("Next");
        Assert.Equal("Title a", Text("Header"));
        PressKey(Key.Escape);
        UntilFront<NewsPopupController>();

        // Only the item that was never paged to is still new, and the manager and the notification
        // list must agree on that.
        Assert.Equal(["link"], News.News.Select(item => item._id).Where(News.IsNewsNew));
        Assert.Equal(["link"], NotificationsManager.Instance.GetNotificationsForType(NotificationType.NEWS)!.Keys);
    }

    [Fact]
    public void The_slideshow_runs_once_in_order_of_priority_after_any_number_of_refreshes()
    {
        NewsData[] pinned = [Item("low", pin: 1), Item("high", pin: 5), Item("middle", pin: 3)];
        ShowFeed(pinned);
        // The same items are published a second time; three cells instead of six show that a
        // refresh replaces the slides and does not add to them.
        Publish(pinned);
        var slides = Find<ScrollTabView>()!;
        Assert.Equal(3, Scenes.All<VisualAdsCellController>().Count);

        List<string> shown = [];
        for (int turn = 0; turn < 4; turn++)
        {
            // Samples fall on frames 25, 76, 127 and 178. Each must be exactly one slide further,
            // by falling priority 5, 3, 1, and the fourth is the first slide again.
            Frame(turn == 0 ? 25 : 51, seconds: 0.1);
            shown.Add(slides.GetTab(slides.CurrentTab)!.Object.FindDescendant("_Header")!.Get<Label>()!.Text);
        }

        Assert.Equal(["Title high", "Title middle", "Title low", "Title high"], shown);
    }

    [Fact]
    public void Without_an_answer_the_known_news_are_shown()
    {
        _ = Errors;
        // The item has to be known before the popup opens, since the refused request brings none.
        News.PopulateNews([Item("a")]);
        using (Refusing("/news"))
        {
            Open<NewsPopupController>(Const.NEWS_POPUP_PREFAB, UILayer.POPUP);
            Until(() => Scenes.Find("_Loading") == null && Shows("Title a"));
        }
    }

    [Fact]
    public void Midnight_brings_the_next_news_under_the_open_window()
    {
        Open<NewsPopupController>(Const.NEWS_POPUP_PREFAB, UILayer.POPUP);
        Until(() => Shows("The Great Lamp Race"));

        Pass(TimeSpan.FromDays(3));

        Until(() => Shows("The Spring Sweep"));
    }

    [Fact]
    public void An_empty_feed_says_so()
    {
        ShowFeed();
        Assert.True(Shows("Nothing new"));
        Assert.Empty(Scenes.All<VisualAdsCellController>());
    }

    /// <summary>
    /// All but the web address get the prefix, so "pictures/a.png" becomes the prefix, a slash and
    /// "pictures/a.png"; a file or share path is treated the same way and is not opened as it
    /// stands.
    /// </summary>
    [Theory]
    [InlineData("https://sarvik.example/a.png", true)]
    [InlineData("pictures/a.png", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData(@"\\share\a.png", false)]
    public void Only_web_addresses_are_taken_as_they_are(string image, bool isKept) =>
        Assert.Equal(isKept ? image : $"{NewsHelper.GetImageURLPrefix()}/{image}", NewsHelper.GetContentURL(image));

    [Theory]
    [InlineData("server/pictures/news_race.png", true)]
    [InlineData("server/pictures/news_race_de.png", false)]
    public void A_localized_picture_counts_only_if_the_server_has_it(string path, bool exists) =>
        Assert.Equal(exists, Await(ContextualPopupController.IsValidURL($"{Server.Address}/content/{path}")));

    /// <summary>
    /// A pin of 0 leaves the item unpinned; a higher one both pins it and sets its priority.
    /// </summary>
    private static NewsData Item(string id, string link = "", int pin = 0) =>
        new() { _id = id, Title = "Title " + id, Category = "GAME", IsPinned = pin > 0, Payload = new() { CellLink = link, PinPriority = pin } };

    private void ShowFeed(params NewsData[] items)
    {
        Open<NewsPopupController>(Const.NEWS_POPUP_PREFAB, UILayer.POPUP);
        UntilIdle();
        Publish(items);
    }

    private void Publish(NewsData[] items)
    {
        // The spread hands over a new list, so the test's array is not shared with the manager.
        News.PopulateNews([.. items]);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_MESSAGING_UPDATE);
        Frame(3);
    }
}
