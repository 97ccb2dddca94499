/*
 * Plays the mailbox, the help window and the question whether the player likes the game, for a
 * player who has just finished the tutorial. The mailbox tests rely on this preset having two
 * letters. They wait for both the number of cells and a visible text, then compare the screen with
 * the count of unread letters from NotificationsMultipleTypesController.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Chat;

public sealed class PostAndHelpTests() : HubTest(PlayerPreset.AfterTutorial)
{
    [Fact]
    public void Taken_things_leave_the_letter_open_and_a_letter_without_any_is_thrown_away()
    {
        var mailbox = Open<MailboxController>(Const.MAILBOX_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => mailbox.CellCount() == 2 && Shows("The key"));
        Tap(Scenes.All<MailCellController>().First().GetInChildren<Control>()!);
        Until(() => Find<MailMessageController>() != null);
        Tap("ID_MAIL_TAKE");
        // The row leaves the list while its letter is still open. After going back, First
        // therefore gives the other letter, which has nothing to take and can be deleted.
        Until(() => mailbox.CellCount() == 1 && Shows("Taken"));
        Tap("ID_BUTTON_GO_BACK");
        Until(() => Find<MailMessageController>() == null);

        Tap(Scenes.All<MailCellController>().First().GetInChildren<Control>()!);
        Tap("ID_MAIL_DELETE");
        Until(() => Find<MailMessageController>() == null && Shows("No post today"));
        Assert.Empty(Get<GiftsNewsManager>().MailGifts);
    }

    [Fact]
    public void One_press_goes_from_an_open_letter_to_another()
    {
        var mailbox = Open<MailboxController>(Const.MAILBOX_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => mailbox.CellCount() == 2 && Shows("The key"));
        var letters = Scenes.All<MailCellController>();
        Tap(letters[0].GetInChildren<Control>()!);
        var first = UntilFront<MailMessageController>();
        // Lets the opening settle, so that the click lands on the row where it finally lies.
        Frame(60);

        InputFeed.Click(ScreenState.CenterOf(letters[1].Object));

        // Both letters use the same controller type, so the first one's end has to be checked as
        // well; otherwise it could pass for the second.
        Until(() => first.Destroyed && Front is MailMessageController { IsIntroComplete: true });
        Assert.Equal(0, NotificationsMultipleTypesController.GetCountForMail());

        // Its own row closes it.
        Frame(60);
        InputFeed.Click(ScreenState.CenterOf(letters[1].Object));
        UntilFront<MailboxController>();
        // Time in which a letter could wrongly open again.
        Frame(30);
        Assert.Null(Find<MailMessageController>());
    }

    [Fact]
    public void A_letter_that_was_read_stays_read_after_a_restart()
    {
        Open<MailboxController>(Const.MAILBOX_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => NotificationsMultipleTypesController.GetCountForMail() == 2 && Shows("The key"));
        Tap(Scenes.All<MailCellController>().First().GetInChildren<Control>()!);
        UntilFront<MailMessageController>();

        // Drops the manager's state, signs in and fetches the letters again. Of two unread letters
        // one must remain, so the reading has to be remembered outside that instance.
        NotificationsManager.ResetInstance();
        SignIn();
        Call<GetGiftsAndNewsResponse>(Get<GiftsNewsManager>().GetGiftsAndNews);

        Assert.Equal(1, NotificationsMultipleTypesController.GetCountForMail());
    }

    [Fact]
    public void A_letter_that_came_meanwhile_is_announced_when_the_player_is_back_in_the_valley()
    {
        int letters = NotificationsMultipleTypesController.GetCountForMail();
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Store);
        UntilFront<StoreWindowController>();
        // The gift is stored for the player while the store is open. The test doesn't fetch the
        // news itself, so the return to the valley has to bring it.
        Stored(player => player.SendGift("A season", "ID_MAIL_FROM_HERALD", "Well done.", []));

        PressKey(Key.Escape);

        Until(() => NotificationsMultipleTypesController.GetCountForMail() == letters + 1);
    }

    [Fact]
    public void The_help_opens_at_the_place_that_a_screen_names()
    {
        Open<HelpWindowController>(Const.HELP_WINDOW_PREFAB, UILayer.POPUP, window =>
            window.Init(new() { SelectedCategory = "help_fight", SelectedSection = "help_battle", SelectedEntry = "help_moves" }));
        // The pattern demands exactly one page, and a scroll position under 0.9 counts as having
        // moved on to the named entry.
        Until(() => Scenes.All<HelpTabController>() is [var page] && page.Get<ScrollArea>()!.Normalized.Y < 0.9f);
        Tap("Clans and chat");
        Until(() => Shows("Living together"));
    }

    [Fact]
    public void Whoever_likes_the_game_sees_the_reward_for_telling_others()
    {
        RateMyAppController.RateTheGame();
        Tap("ID_RATE_YES");
        // The reward must be on show before the player agrees to go, so it is awaited together
        // with the window.
        Until(() => Find<RateMyAppConfirmationController>() != null && Shows("×20"));
        Tap("ID_RATE_GO");
        Until(() => Find<RateMyAppConfirmationController>() == null);
    }
}
