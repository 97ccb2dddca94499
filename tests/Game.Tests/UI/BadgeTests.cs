/*
 * Checks the counts that notification badges show against what NotificationsManager stores. The
 * test class registers itself as the IUserProvider, so a test changes player by setting User, and
 * a listener counts how often the store announces a change. Make builds a badge without an asset,
 * Frame gives it its first frame, and Shown turns its state into a string to compare. The
 * registrations outlive a test unless Dispose takes them back.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;
using static Brask.Events.NotificationType;

namespace Brask.Tests.UI;

public sealed class BadgeTests : UITest, IUserProvider
{
    private int announced;

    public BadgeTests()
    {
        ServiceLocator.Register<IUserProvider>(this);
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.NOTIFICATIONS_UPDATED, Count);
    }

    /// <summary>
    /// xUnit makes a new instance for each test, so a fresh id keeps one test's entries apart from
    /// those of the next.
    /// </summary>
    public User? User { get; set; } = new() { Id = Guid.NewGuid().ToString() };

    public string Platform => "";

    public string DeviceToken => "";

    private static NotificationsManager Store => NotificationsManager.Instance;

    public override void Dispose()
    {
        GameEventsManager.Instance.UnregisterListener(GameEventsConstants.NOTIFICATIONS_UPDATED, Count);
        ServiceLocator.Unregister<IUserProvider>(this);
        base.Dispose();
    }

    [Fact]
    public void Badges_count_what_the_player_has_not_seen()
    {
        var mail = Make<NotificationsMailController>(MAIL);
        var entries = Make<NotificationsListenerController>(MAIL);
        var all = Make<NotificationsMultipleTypesController>(NONE);
        all.NotificationTypeList = [MAIL, STORE, NEWS];
        Frame();

        // Six calls, four announcements. The second axe adds nothing and false marks an entry as
        // seen, so the badge for several types shows 3: gift, axe and lamp.
        Store.StoreNewNotification(MAIL, "gift", true);
        Store.StoreNewNotification(STORE, "axe", null);
        Store.StoreNewNotification(STORE, "axe", null);
        Store.StoreNewNotification(STORE, "lamp", null);
        Store.StoreNewNotification(NEWS, "old", false);
        Store.StoreNewNotification(NONE, "nothing", true);
        Assert.Equal(4, announced);
        Assert.Equal(("1", "1", "3"), (Shown(mail), Shown(entries), Shown(all)));

        // Once seen, the gift leaves mail and all, but entries still shows 1, because a plain
        // NotificationsListenerController counts stored entries whatever their value.
        Store.StoreNewNotification(MAIL, "gift", false);
        Assert.Equal(("hidden 0", "1", "2"), (Shown(mail), Shown(entries), Shown(all)));
        all.Enabled = false;
        Assert.Equal("hidden 0", Shown(all));
        Store.RemoveAllNotifications(GACHA);
        Assert.Equal(6, announced);
    }

    [Fact]
    public void A_new_badge_misses_nothing_that_comes_before_its_first_frame()
    {
        var badge = Make<NotificationsListenerController>(STORE);
        badge.ForceNotificationUpdate();
        Store.StoreNewNotification(STORE, "axe", null);
        Frame();
        Assert.Equal("1", Shown(badge));
    }

    [Fact]
    public void Each_player_has_badges_of_his_own()
    {
        // The key holds the player's id and the type; a value that isn't JSON counts as no entries
        // and gives one error.
        Prefs.SetText("NOTIFICATION_TYPE__ingrid_STORE", """{"axe": null, "lamp": 1}""");
        Prefs.SetText("NOTIFICATION_TYPE__ingrid_MAIL", "no badges");
        Store.StoreNewNotification(SIEGE, "siege", null);
        (var player, User) = (User, null);
        // Stored while there is no player, the entry is counted for the one set next.
        Store.StoreNewNotification(NEWS, "while the game restarts", null);
        User = player;
        Assert.Equal((1, 1), (Store.GetNotificationsCountForType(SIEGE), Store.GetNotificationsCountForType(NEWS)));
        User = new() { Id = "ingrid" };
        Assert.Equal((0, 2, 0), (Store.GetNotificationsCountForType(SIEGE), Store.GetNotificationsCountForType(STORE), Store.GetNotificationsCountForType(MAIL)));
        Assert.Contains("NOTIFICATION_TYPE__ingrid_MAIL can't be read", Assert.Single(Errors));
    }

    private static string Shown(NotificationsListenerController badge) =>
        (badge.NotificationObjects![0].Active ? "" : "hidden ") + badge.NotificationCount!.Text;

    private static T Make<T>(NotificationType type) where T : NotificationsListenerController, new()
    {
        var badge = new SceneObject("Badge", rect: true).Add<T>();
        badge.NotificationCount = new SceneObject("Count", badge.Object).Add<Label>();
        badge.NotificationObjects = [badge.NotificationCount.Object];
        badge.NotificationType = type;
        return badge;
    }

    private void Count() => announced++;
}
