/*
 * Drives the clan windows by taps, typed text and key presses against a test server, and compares
 * what is shown with the state of the client's GuildManager. A typical test opens a window with
 * OpenClan or Open, acts, and waits with Until for the result to appear. Where a second player is
 * needed, SignInOther supplies a client whose requests go to the same server, and Found gives him
 * a new clan. Tests about founding or joining make the player leave his clan first.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Server.Tests;
using Engine;

namespace Brask.Tests.Clans;

/// <summary>The veteran is a deputy of the Wooden Spoons.</summary>
public sealed class ClanScreenTests : HubTest
{
    private static GuildManager Clan => Get<GuildManager>();

    [Fact]
    public void A_player_leaves_his_clan_and_finds_another()
    {
        OpenClan();
        Tap("ID_HEADER_GUILD_TAB_CLANINFO");
        Tap("LeaveButton");
        Tap("ConfirmButton");
        Until(() => Clan.CurrentGuild == null && Shows("Find a clan"));
        // Asserted without waiting: once "Find a clan" is up, the text of the former clan must
        // already be gone.
        Assert.False(Shows("Clan help"));

        Tap("ID_HEADER_GUILD_TAB_SEARCHCLAN");
        Type("Name", "lamps");
        Tap("ID_BUTTON_SEARCH");
        // Waits until the search has narrowed the list to one cell, so that index 0 below is the
        // clan sought.
        Until(() => FindCells<GuildCellController>().Count == 1);
        Tap(FindCells<GuildCellController>()[0].Get<Control>()!);
        UntilFront<GuildInfoPopupController>();
        Tap("JoinButton");

        UntilFront<GuildMainController>();
        Until(() => Clan.CurrentGuild?.Tag == "NLAMP" && Shows("Clan help") && Shows("We keep a light on"));
    }

    [Fact]
    public void The_clan_shows_the_trophies_that_its_members_have_won_since_the_login()
    {
        // The part of the clan's total that the player did not win. He is then given 7000 minus
        // that part, which makes the new total 7000 whatever it was before: if the others had
        // 4000, he would get 3000.
        int others = Clan.CurrentGuild!.Influence - Stat.Influences;
        Stored(player => player.Stat.Influences = 7000 - others);

        OpenClan();

        Until(() => Shows("7,000"));
    }

    [Fact]
    public void The_list_of_clans_is_read_again_whenever_the_player_comes_back_to_it()
    {
        OpenClan();
        Tap("ID_HEADER_GUILD_TAB_SEARCHCLAN");
        Until(() => FindCells<GuildCellController>().Count > 1);
        Tap("ID_HEADER_GUILD_TAB_CLANINFO");
        // The rename waits until the cells are gone, so that "New Lamps" can appear only if the
        // list is read a second time.
        Until(() => FindCells<GuildCellController>().Count == 0);
        Rename("New Lamps");

        Tap("ID_HEADER_GUILD_TAB_SEARCHCLAN");

        Until(() => Shows("New Lamps"));
        // Renamed again behind the visible list. Its cell can still be tapped as "New Lamps", but
        // the popup must say "Newer Lamps" and so cannot rely on what the cell was filled with.
        Rename("Newer Lamps");
        Tap("New Lamps");
        UntilFront<GuildInfoPopupController>();
        Until(() => Text("Hall") == "Newer Lamps" && Shows("leave your own clan first"));
        PressKey(Key.Escape);
        UntilFront<GuildMainController>();
        Until(() => Shows("Newer Lamps"));

        // Writes into the server's store and bypasses the client's manager. The clan is found by
        // its tag, because its name changes between the calls.
        void Rename(string name) => Server.Run(call => call.Store.All<Guild>().Find(guild => guild.Tag == "NLAMP")!.Name = name);
    }

    [Fact]
    public void A_founder_is_told_what_is_wrong_with_the_name_and_then_leads_the_clan()
    {
        Call(Clan.LeaveGuild);
        OpenClan();
        Tap("ID_HEADER_GUILD_INFO_CREATE");
        UntilFront<GuildEditInfoController>();
        // Applied with the fields still empty, to provoke the message about the name. "Continue"
        // then closes it, and the same form is filled in.
        Tap("ButtonApply");
        Until(() => Shows("The clan needs a name"));
        Tap("Continue");

        Type("GuildName", "Doormats");
        Type("GuildTag", "MAT");
        // Directs the next color to the pattern: index 2 then sets SecondaryColor. Without this
        // tap the same index sets PrimaryColor, as the test of the refused change shows.
        Tap("ID_CLAN_PATTERN");
        Tap(Scenes.All<PresetColorButton>()[2]);
        Tap("ButtonApply");

        UntilFront<GuildMainController>();
        Until(() => Clan.CurrentGuild?.Leader == PlayerId && Shows("Doormats"));
        Assert.Equal("#FFC23DFF", Clan.CurrentGuild!.SecondaryColor);
    }

    [Fact]
    public void A_refused_change_leaves_the_clan_as_it_is_and_the_next_try_needs_no_second_confirmation()
    {
        _ = Errors;
        var before = Clan.CurrentGuild!;
        var form = Open<GuildEditInfoController>(Const.GUILD_EDIT_INFO_SCREEN_PREFAB, UILayer.POPUP, form => form.Init(before));
        // Refuses the update until the using block ends; after that the usual route answers again
        // and the second try can succeed. The lambda states its return type because a body that
        // only throws gives none to infer.
        using (Server.Routes.Replace("/guild/UpdateGuild", Guild (PlayerCall _) => throw Refusal.NotAllowed()))
        {
            Tap(Scenes.All<PresetColorButton>()[2]);
            Tap("ButtonApply");
            Until(() => Shows("Hang up this banner?"));
            Tap("Confirm");
            Until(() => Shows("Continue"));
        }
        // The form was given the very object that CurrentGuild returned. The old color shows that
        // the choice was not written into it before the server agreed.
        Assert.Equal("#8E4A2E", Clan.CurrentGuild!.PrimaryColor);
        Tap("Continue");

        // "Confirm" is not tapped this time: the consent given before the refusal still counts, so
        // this single tap must save and close the form.
        Tap("ButtonApply");
        Until(() => form.Destroyed);
        Assert.Equal("#E2503FFF", Clan.CurrentGuild.PrimaryColor);
    }

    [Theory]
    [InlineData("ID_HEADER_GUILD_INFO_EDIT")]
    [InlineData("ID_HEADER_GUILD_INFO_CREATE")]
    public void Whoever_leaves_the_form_is_asked_only_if_something_would_be_lost(string button)
    {
        // Read before the player leaves, since a founder has no current clan afterwards to read it
        // from.
        string notice = Clan.CurrentGuild!.Message;
        bool isFounding = button == "ID_HEADER_GUILD_INFO_CREATE";
        if (isFounding)
            Call(Clan.LeaveGuild);
        OpenClan();
        if (!isFounding)
            Tap("ID_HEADER_GUILD_TAB_CLANINFO");
        OpenForm();
        // Enters a field but types nothing. Escape must then close the form without a question and
        // without a complaint about the empty field.
        Tap(isFounding ? "GuildName" : "GuildDescription");
        PressKey(Key.Escape);
        Assert.False(Shows("There is nothing here yet"));
        UntilFront<GuildMainController>();

        OpenForm();
        // 150 letters exceed the limit of 120, so the hint must appear. The shorter text typed
        // next is the one that has to survive "Back".
        Type("GuildDescription", new string('a', 150));
        Assert.True(Shows("120 letters fit"));
        Type("GuildDescription", "Soup at nine");
        PressKey(Key.Escape);
        Until(() => Shows("Discard all this?"));
        Tap("Back");
        UntilFront<GuildEditInfoController>();
        Assert.True(Shows("Soup at nine"));
        PressKey(Key.Escape);
        Tap("Discard");
        UntilFront<GuildMainController>();
        // After "Discard" a founder still has no clan, hence null, while a member's clan keeps the
        // message it had at the start.
        Assert.Equal(isFounding ? null : notice, Clan.CurrentGuild?.Message);

        OpenForm();
        // A color chosen without typing any text must also count as something to lose.
        Tap(Scenes.All<PresetColorButton>()[4]);
        PressKey(Key.Escape);
        Until(() => Shows("Discard all this?"));

        void OpenForm()
        {
            Tap(button);
            UntilFront<GuildEditInfoController>();
            UntilIdle();
        }
    }

    [Fact]
    public void A_new_region_is_saved_even_if_nothing_else_has_changed()
    {
        var form = Open<GuildEditInfoController>(Const.GUILD_EDIT_INFO_SCREEN_PREFAB, UILayer.POPUP, form => form.Init(Clan.CurrentGuild!));
        Tap("Region");
        UntilFront<LocationSelectionController>();
        Tap("Asia and Oceania");
        UntilFront<GuildEditInfoController>();
        // A change of region alone brings no question about the banner, so no "Confirm" follows
        // before the form closes.
        Tap("ButtonApply");

        Until(() => form.Destroyed);
        Assert.Equal("ASIA", Clan.CurrentGuild!.Region);
    }

    [Fact]
    public void A_deputy_lets_an_applicant_in_promotes_him_and_sends_him_away()
    {
        OpenClan(GuildTabsController.TabName.ClanHelp);
        // Single also checks that exactly one application is open. The id is kept now because the
        // request leaves the feed once he is let in.
        string applicant = Clan.GuildFeedItems.Single(item => item.Payload is AskToJoinPayload).From;
        Tap("ID_BUTTON_LET_IN");
        Until(() => Clan.CurrentGuild!.CheckStatus(applicant, GuildUserStatus.MEMBER) && FindCells<GuildFeedJoinRequestController>().Count == 0);

        Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP, profile => profile.Init(applicant, true, false));
        Tap("ID_BUTTON_PROMOTE");
        Tap("Confirm");
        Until(() => Clan.CurrentGuild!.CheckStatus(applicant, GuildUserStatus.ELDER) && Shows("Elder"));
        Tap("ID_BUTTON_KICK");
        UntilFront<GuildKickLeavePopupController>();
        Tap("ConfirmButton");

        UntilFront<PlayerInfoController>();
        // The profile stays open after the dismissal and must drop the button, since its player is
        // no longer a member.
        Assert.False(Shows("Send away"));
        Assert.DoesNotContain(applicant, Clan.CurrentGuild!.Users);
    }

    [Fact]
    public void The_player_is_told_why_nobody_was_let_in_and_why_he_could_not_join()
    {
        _ = Errors;
        OpenClan(GuildTabsController.TabName.ClanHelp);
        // The server answers as if the applicant had joined another clan in the meantime. Nobody
        // is let in, yet his request must disappear from the feed.
        using (Server.Routes.Replace("/guild/ApproveUser", object (PlayerCall _) => throw new Refusal("ID_ERROR_USER_ALREADY_IN_GUILD")))
        {
            Tap("ID_BUTTON_LET_IN");
            Until(() => Shows("This player has found another clan") && FindCells<GuildFeedJoinRequestController>().Count == 0);
        }
        Tap("Continue");

        Call(Clan.LeaveGuild);
        // The player leaves while the window is open; the broadcast announces the change of clan
        // before the test waits for the search view.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE);
        Until(() => Shows("Find a clan"));
        UntilIdle();
        Type("TagInput", "NOBODY");
        Tap("ID_BUTTON_JOIN");
        Until(() => Shows("There is no such clan"));
    }

    [Fact]
    public void Help_takes_the_request_away_and_earns_loyalty_that_counts_anew_at_midnight()
    {
        OpenClan(GuildTabsController.TabName.ClanHelp);
        Until(() => FindCells<GuildFeedRequestHelpCellController>().Count == 3);
        Tap("ID_BUTTON_HELP");
        Until(() => FindCells<GuildFeedRequestHelpCellController>().Count == 2 && !Shows("0 of 100"));

        // Twelve hours are enough to pass midnight here, and the loyalty counter must fall back to
        // 0 without the window being reopened.
        Pass(TimeSpan.FromHours(12));
        Until(() => Shows("0 of 100"));
    }

    [Fact]
    public void An_applicant_sees_that_he_has_knocked_until_he_is_answered()
    {
        using var leader = SignInOther();
        Found(leader, GuildTypes.ASK_TO_JOIN);
        Call(Clan.LeaveGuild);
        OpenClan();
        // Typed in small letters, while JoinGuild is given "MAT" further down; both must lead to
        // the same clan.
        Type("TagInput", "mat");
        Tap("ID_BUTTON_JOIN");
        Until(() => Shows("Knocked"));
        Tap(FindCells<GuildCellController>()[0].Get<Control>()!);
        UntilFront<GuildInfoPopupController>();
        // A second attempt while the first is unanswered must explain the wait instead of applying
        // again.
        TapOver("JoinButton");
        Assert.True(Shows("You have knocked. Somebody will come to the door."));

        Answer("DenyUser");
        // The refusal arrives while the popup is open, and "Knocked" must vanish without any
        // action by the player.
        Until(() => !Shows("Knocked"));
        UntilFront<GuildInfoPopupController>().OnBackButton();
        UntilFront<GuildMainController>();

        // Applies a second time, now through the manager, and then opens the founding form. The
        // approval must close that form by itself, because the player has a clan from then on.
        Call<GuildInfo>(done => Clan.JoinGuild("MAT", "", done));
        Tap("ID_HEADER_GUILD_INFO_CREATE");
        UntilFront<GuildEditInfoController>();
        Answer("ApproveUser");
        UntilFront<GuildMainController>();
        Until(() => Shows("Clan help"));

        // Reads the leader's feed anew at each call, since the second application comes after the
        // first has been denied. Single demands exactly one open item from this player; its
        // MessageId goes to the route that denies or approves.
        void Answer(string route)
        {
            var request = Await(leader.RequestAsync("/guild/GetStatefulGuildMessages")).Result<List<GuildFeedItem>>().Single(item => item.From == PlayerId);
            Await(leader.RequestAsync("/guild/" + route, new { request.MessageId }));
        }
    }

    [Fact]
    public void Two_leaders_who_change_the_clan_at_once_keep_each_others_changes()
    {
        using var other = SignInOther();
        int premium = Stat.TotalPremiumCurrency;
        var form = Open<GuildEditInfoController>(Const.GUILD_EDIT_INFO_SCREEN_PREFAB, UILayer.POPUP, form => form.Init(Clan.CurrentGuild!));
        // Changes a copy, so that the client's own clan object keeps the old values until the
        // server's news arrives.
        var change = Clan.CurrentGuild!.Copy();
        (change.PrimaryColor, change.Message) = ("#E2503F", "Soup at nine");
        Await(other.RequestAsync("/guild/UpdateGuild", change));
        // The form was opened before this change and now holds an outdated color and message. If
        // it sent those back along with the region, the other leader's work would be undone.
        UntilPushed();
        Tap("Region");
        UntilFront<LocationSelectionController>();
        Tap("Asia and Oceania");
        UntilFront<GuildEditInfoController>();
        Tap("ButtonApply");

        Until(() => form.Destroyed);
        var guild = Clan.CurrentGuild!;
        // The premium balance must be unchanged too: the color differs from the one the form was
        // opened with, but this player changed just the region.
        Assert.Equal(("ASIA", "#E2503F", "Soup at nine", premium), (guild.Region, guild.PrimaryColor, guild.Message, Stat.TotalPremiumCurrency));
    }

    [Fact]
    public void The_window_follows_a_player_whom_another_sends_away()
    {
        OpenClan();
        using var leader = SignInOther();
        Call(Clan.LeaveGuild);
        Found(leader, GuildTypes.OPEN);
        Call<GuildInfo>(done => Clan.JoinGuild("MAT", "", done));
        Until(() => Shows("Clan help"));

        // The dismissal comes from the other client alone, so the open window has to react without
        // a tap.
        Await(leader.RequestAsync("/guild/KickUser", new { targetId = PlayerId }));

        Until(() => Shows("Your clan has sent you away") && Shows("Find a clan"));
    }

    [Fact]
    public void Words_of_players_are_shown_as_they_wrote_them()
    {
        // Combines a size tag, a text key, a placeholder, an emoji, a line break, right-to-left
        // script and 10,000 wide letters. A label that parsed, translated or formatted the words
        // would show something different.
        string words = "<size=90>ID_BACK</size> {0} 🦆\nمرحبا " + new string('W', 10_000);
        var clan = new Guild { Id = "other", Region = "INTL", Name = words, Message = words, Tag = words };
        Open<GuildInfoPopupController>(Const.GUILD_INFO_POPUP_PREFAB, UILayer.POPUP, popup => popup.Init(clan, false));
        Until(() => Shows(words));
        Assert.All(Scenes.All<Label>().Where(label => label.Text.Contains(words)), label => Assert.False(label.Markup, label.Object.Path));
    }

    [Fact]
    public void A_profile_that_arrives_late_is_not_given_to_the_next_message()
    {
        // Collects the callbacks of the profile lookups instead of answering them, which lets the
        // test choose the order of the answers.
        List<Action<List<UserInfo>>> answers = [];
        var cell = Place<GuildFeedNotificationController>(Const.GUILD_FEED_CELL_POSITIVE_NOTIFICATION_PREFAB);
        // Fills the same cell twice, as happens when a cell is reused: answers[0] belongs to Ann's
        // message and answers[1] to Ben's.
        foreach (string sender in (string[])["ann", "ben"])
            cell.Init(new BaseMessage(new ChatClient.ChatMessage("", sender, new ChatClient.MembershipPayload { Joined = true })), (_, found) => answers.Add(found));

        answers[1]([new() { Id = "ben", Nickname = "Ben#1" }]);
        answers[0]([new() { Id = "ann", Nickname = "Ann#1" }]);

        // Ann's profile came last but belongs to the earlier message, so Ben must stay. "Ben#1" is
        // shown without the part from "#" on.
        Assert.Equal("Ben", Text("Player"));
    }

    [Fact]
    public void The_news_of_a_new_rank_shows_who_has_it()
    {
        // DistinctBy makes the two heroes differ. With the same hero in both parties, the giver's
        // portrait could pass for the deputy's.
        var heroes = Get<MercenaryManager>().UserMercenaries.Mercenaries!.DistinctBy(hero => hero.GID).ToList();
        UserInfo giver = new() { Id = "ann", Nickname = "Ann#1", PartyInfo = [new() { GID = heroes[0].GID }] }, deputy = new() { Id = "ben", Nickname = "Ben#1", PartyInfo = [new() { GID = heroes[1].GID }] };
        var cell = Place<GuildFeedNotificationController>(Const.GUILD_FEED_CELL_POSITIVE_NOTIFICATION_PREFAB);
        var news = new ChatClient.RankChangedPayload { Promoted = true, TargetId = deputy.Id };
        // The lookup answers at once with both profiles. The cell must pick the one named by
        // TargetId, not that of the sender.
        cell.Init(new BaseMessage(new ChatClient.ChatMessage("", giver.Id, news)), (_, found) => found([giver, deputy]));
        Assert.Equal("Ben", Text("Player"));
        List<Image> images = [];
        cell.GetAllInChildren(images);
        Assert.Contains(images, image => image.Sprite == PlayerPortrait.FindPicture(deputy));
    }

    [Fact]
    public void A_members_new_name_is_in_the_list_at_once()
    {
        using var friend = SignInOther();
        OpenClan();
        Tap("ID_HEADER_GUILD_TAB_CLANINFO");
        Until(() => FindCells<PlayerListCellController>().Count > 0);
        UntilIdle();
        // Taken once the list is shown and idle, so that the 20 seconds allowed below cover just
        // the arrival of the new name.
        double start = RecordContext.Current.Now;

        Await(friend.RequestAsync("/user/set-nickname", new { nickname = "Freya" }));

        Until(() => Shows("Freya"));
        Assert.InRange(RecordContext.Current.Now - start, 0, 20);
    }

    /// <summary>
    /// Connects first and signs in second, as one task that Await waits for. The caller owns the
    /// client and disposes it, which the tests do with using.
    /// </summary>
    private TestClient SignInOther()
    {
        var other = new TestClient(Server);
        Await(Task.Run(async () =>
        {
            await other.ConnectAsync();
            return await other.SignInAsync("other");
        }));
        return other;
    }

    /// <summary>
    /// Takes the other player out of his present clan before he founds the new one. The type
    /// decides whether the player can join at once or has to ask.
    /// </summary>
    private void Found(TestClient leader, GuildTypes type)
    {
        Await(leader.RequestAsync("/guild/LeaveGuild"));
        Await(leader.RequestAsync("/guild/CreateGuild", new Guild { Name = "Doormats", Tag = "mat", GuildType = type }));
    }

    private void OpenClan(GuildTabsController.TabName tab = GuildTabsController.TabName.ClanMain)
    {
        Open<GuildMainController>(Const.GUILD_MAIN_SCREEN_PREFAB, UILayer.POPUP, window => window.Configure(new GuildMainController.Config { DefaultTab = tab }));
        UntilIdle();
    }
}
