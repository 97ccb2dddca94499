/*
 * Follows a veteran's clan through its life: members, applicants, ranks, help and loyalty. Calls
 * go through Clans, while many of their effects arrive later as chat events, so the tests wait
 * with Until before they compare. Arrange and Stored prepare and read the player on the server,
 * which shows whether both sides reckon alike. Where somebody else must act, it is either a
 * made-up member, who needs time to pass, or a second client that sends its requests through Send.
 */
using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Managers;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Server.Tests;
using Brask.Tests.Month;
using static Brask.Client.Model.GuildUserStatus;
using static Brask.Events.GameEventsConstants;

namespace Brask.Tests.Social;

public sealed class ClanTests : MonthTest
{
    /// <summary>
    /// Changes in the clan reach the client through the guild's chat channel, so it must be joined
    /// before a test starts.
    /// </summary>
    public ClanTests()
        : base(PlayerPreset.Veteran) => UntilChatReady();

    [Fact]
    public void The_veterans_clan_has_something_for_every_screen()
    {
        Until(() => Clans.GuildFeedItems.Exists(item => item.Payload is MercEvolvedPayload));
        // Counts kinds of requests, not requests: three different payload types must be waiting.
        Assert.Equal(3, Clans.GuildHelpFeedItems.DistinctBy(item => item.Payload!.GetType()).Count());
        Assert.NotEmpty(ChatLines(ChatType.Guild));
        // What members write belongs to the chat alone and must not show up in the feed as well.
        Assert.DoesNotContain(Clans.GuildFeedItems, item => item.Payload is TextPayload);
        var profiles = Call<List<UserInfo>>(done => Clans.GetGuildUsersInfo(Clans.CurrentGuild!, done));
        // Single also demands that exactly one member is online.
        Assert.Equal((CO_LEADER, "guild_icon_spoons"), profiles.Where(info => info.Online).Select(info => (info.GuildUserStatus, info.GuildIcon)).Single());

        Call(Heroes.GetSupportIds);
        // This method reports only a list, so the error that Call expects is filled in with null.
        var support = Call<List<SupportMercenaryInfo>>(done => Clans.GetSupportMercenaries(list => done(null, list)));
        // Positions start at 0, so Bot stands fifth.
        Assert.Equal(4, support.FindIndex(hero => hero.Username == "Bot"));
        Assert.All(support, hero => Assert.True(hero.MercenaryInfo.Might > 0));
    }

    [Fact]
    public void An_applicant_is_approved_lends_his_hero_and_is_promoted_and_kicked()
    {
        // Needs exactly one applicant. His ID is taken from the request later on, after the
        // request has left the feed.
        var request = Clans.GuildFeedItems.Single(item => item.Payload is AskToJoinPayload);
        Step("approve", () => Call<GuildFeedItem>(done => Clans.ApproveUser(request, done)));
        Assert.Equal(MEMBER, Clans.CurrentGuild!.Users[request.From].Status);
        Assert.DoesNotContain(Clans.GuildFeedItems, item => item.Payload is AskToJoinPayload);
        // His hero is not part of the answer to the approval, so the list of support heroes has to
        // be waited for, and likewise after the kick.
        Until(() => Heroes.SupportIds!.Contains(request.From));
        Step("promote", () => Call(done => Clans.PromoteUser(request.From, done)));
        Assert.Equal(ELDER, Clans.CurrentGuild.Users[request.From].Status);
        Step("kick", () => Call(done => Clans.KickUser(request.From, done)));
        Assert.DoesNotContain(request.From, Clans.CurrentGuild.Users);
        Until(() => !Heroes.SupportIds!.Contains(request.From));
    }

    [Fact]
    public void A_denied_applicant_stays_outside_and_cannot_be_approved_afterwards()
    {
        var request = Clans.GuildFeedItems.Single(item => item.Payload is AskToJoinPayload);

        Call<GuildFeedItem>(done => Clans.DenyUser(request, done));

        Assert.DoesNotContain(Clans.GuildFeedItems, item => item.MessageId == request.MessageId);
        // Denying uses the request up. Approving it later is refused and must not let him in.
        Assert.Equal("ID_ERROR_GUILD_REQUEST_GONE", Refused<GuildFeedItem>(done => Clans.ApproveUser(request, done)).message);
        Assert.DoesNotContain(request.From, Clans.CurrentGuild!.Users);
    }

    [Fact]
    public void The_player_follows_what_another_client_does_to_him()
    {
        // Has to listen from the start, as the kick comes from the other client and not from a
        // call of this one.
        var kicked = Heard(ON_GUILD_LOCAL_USER_KICKED);
        using var leader = SignInOther("leader");
        // The leader leaves her present clan before founding a new one, whose ID the player then
        // needs.
        Send(leader, "/guild/LeaveGuild");
        string id = Send(leader, "/guild/CreateGuild", new Guild { Name = "Doormats", Tag = "MAT", GuildType = GuildTypes.ASK_TO_JOIN }).Result<CreateGuildResponse>().Guild!.Id;
        Call(Clans.LeaveGuild);
        Assert.Empty(Clans.GuildHelpFeedItems);

        // The clan only takes applicants, so the call succeeds without a clan to return.
        // Membership begins with the leader's approval.
        Assert.Null(Call<GuildInfo>(done => Clans.JoinGuild(id, "Please", done)));
        var request = Send(leader, "/guild/GetStatefulGuildMessages").Result<List<GuildFeedItem>>().Single(item => item.From == PlayerId);
        Send(leader, "/guild/ApproveUser", new { request.MessageId });
        // The player's own data and the feed are updated separately, so both have to be there
        // before the next step.
        Until(() => Stat.GuildId == id && Clans.GuildFeedItems.Exists(item => item.From == PlayerId && item.Payload is MembershipPayload));
        Send(leader, "/guild/Promote", new { userId = PlayerId });
        Until(() => Clans.CurrentGuild!.CheckStatus(PlayerId, ELDER) && Clans.GuildFeedItems.Exists(item => item.Payload is RankChangedPayload));
        Send(leader, "/guild/KickUser", new { targetId = PlayerId });
        // Waits for the event and for the guild channel to close. After that neither the clan nor
        // its messages may be left on the client.
        Until(() => kicked.Count == 1 && Chat.CurrentChannel(ChatType.Guild) == null);

        Assert.Equal(("", null), (Stat.GuildId, Clans.CurrentGuild));
        Assert.Empty(Chat.GetMessagesForChatType(ChatType.Guild)!);
    }

    [Theory]
    [InlineData("nlamp")]
    [InlineData("Spoons")]
    public void A_clan_of_made_up_players_lets_the_player_in_and_asks_for_help(string searched)
    {
        Call(Clans.LeaveGuild);
        // Each of the two texts must find exactly one clan, or it would be unclear which is
        // joined.
        var found = Assert.Single(Call<List<Guild>>(done => Clans.SearchGuild(new() { Name = searched, MinMembers = 0, MaxMembers = 50 }, done)));

        Call<GuildInfo>(done => Clans.JoinGuild(found.Id, "", done));
        // The made-up members need this time to act. Afterwards the player must be in and three
        // requests for help must wait for him.
        Pass(TimeSpan.FromSeconds(11));

        Until(() => Stat.GuildId == found.Id && Clans.GuildHelpFeedItems.Count == 3);
        UntilChatReady();
        Assert.Equal(MEMBER, Clans.CurrentGuild!.Users[PlayerId].Status);
    }

    [Fact]
    public void Help_shortens_a_rest_alike_on_client_and_server()
    {
        string heroId = Party[0].ID;
        // Sends the hero to rest on the server, which saves a battle in the tower.
        Arrange(player => new TowerRests(player).SendToRest(player.GetHero(heroId)));
        var before = Tower.GetMercenaryStatus(heroId)!.RestUntil;

        string id = Call<string>(done => Clans.RequestPodHelp(heroId, done));
        Pass(TimeSpan.FromMinutes(1));

        // Waits for the last possible help, because only then is the total reduction known.
        Until(() => Clans.GetOwnGuildHelpMessage(id)?.Payload is HelpPayload help && help.GetHelpCount() == help.MaxHelps);
        var stored = Stored(player => new TowerRests(player).Find(heroId)!);
        // All helps together take off 60 minutes: a rest until 15:00 ends at 14:00. The resting
        // hero also keeps the ID of the request.
        Assert.Equal((id, before.AddMinutes(-60)), (stored.MsgId, stored.RestUntil));
        Assert.Equal(stored.RestUntil, Tower.GetMercenaryStatus(heroId)!.RestUntil);
        // The player's own request is found only by the method for own requests, not among those
        // he could help with.
        Assert.Null(Clans.GetGuildHelpMessage(id));
    }

    [Fact]
    public void Help_is_asked_for_a_tired_coliseum_hero_only_and_only_once()
    {
        string heroId = Party[0].ID;
        // Makes sure that the hero is fresh, so the first request must be refused.
        Arrange(player => new ColiseumRests(player).Restore(heroId));
        Assert.Equal("ID_ERROR_HELP_NOT_NEEDED", Refused<string>(done => Clans.RequestColiseumHelp(heroId, done)).message);
        Arrange(player =>
        {
            var rests = new ColiseumRests(player);
            // Spends energy until he has to rest, so the test does not depend on how much he has.
            while (!rests.IsResting(heroId))
                rests.SpendEnergy(player.GetHero(heroId));
        });
        var before = Coliseums.GetMercenaryStatus(heroId)!.RestUntil;

        string id = Call<string>(done => Clans.RequestColiseumHelp(heroId, done));
        Assert.Equal("ID_ERROR_HELP_ALREADY_REQUESTED", Refused<string>(done => Clans.RequestColiseumHelp(heroId, done)).message);
        Pass(TimeSpan.FromSeconds(11));
        // On a busy machine the next members help meanwhile.
        Until(() => Clans.GetOwnGuildHelpMessage(id)?.Payload is HelpPayload help && help.GetHelpCount() > 0);

        DateTime Rest() => Coliseums.GetMercenaryStatus(heroId)!.RestUntil;
        // Only asks for an earlier end, since the number of helpers is not fixed here.
        Assert.True(Rest() < before);
        // The client's value is read again at each check, as another help may move both sides in
        // the meantime.
        Until(() => Stored(player => new ColiseumRests(player).Find(heroId)!.RestUntil) == Rest());
    }

    [Fact]
    public void Help_recharges_an_attack_talent_sooner()
    {
        // The first talent of the table that the player has unlocked; without one the test cannot
        // run.
        string talentId = Tables.AttackTalents.Items.First(talent => Castle.Castle.Talents.Unlocked.ContainsKey(talent.ID)).ID;
        DateTime Cooldown() => Stored(player => new AttackTalents(player).Find(talentId)!.Cooldown);
        // TrySpend does the work in the condition and returns false when nothing is left. Only a
        // spent talent has something for the others to shorten.
        Arrange(player =>
        {
            while (new AttackTalents(player).TrySpend(talentId))
            {
            }
        });
        var before = Cooldown();

        string id = Await(Clans.RequestAttackTalentHelp(talentId))!;
        Pass(TimeSpan.FromMinutes(1));
        Until(() => Clans.GetOwnGuildHelpMessage(id)?.Payload is HelpPayload help && help.GetHelpCount() == help.MaxHelps);

        // The full number of helps brings the cooldown forward by exactly an hour, read on the
        // server both times.
        Assert.Equal(before.AddMinutes(-60), Cooldown());
    }

    [Fact]
    public void Reminders_name_the_closing_tower_and_each_running_coliseum()
    {
        Get<UserManager>().User!.PushToken = "token";
        long now = (long)RecordContext.Current.Now;
        // Picks the reminders by their translated text, as they do not carry the text ID. Nothing
        // is read until the result is used, which is after the scheduling.
        IEnumerable<long> Delays(string textId) =>
            Get<LocalNotificationService>().Scheduled.Where(reminder => reminder.Text == RecordContext.Current.Localize(textId)).Select(reminder => reminder.DelaySeconds);

        Get<VimoNotificationManager>().ScheduleAllLocalNotifications();

        // The reminder comes an hour before the end: a tower that closes in 7200 seconds gives a
        // delay of 3600. The tolerance covers the fraction of a second cut off from the current
        // time.
        Assert.Equal(Tower.GetCurrentPOD()!.EndTime - now - 3600, Assert.Single(Delays("ID_PUSH_POD_CLOSING")), tolerance: 1.0);
        // Without this the next check would also pass with no coliseum and no reminder.
        Assert.NotEmpty(Delays("ID_PUSH_COLISEUM_ENDED"));
        Assert.Equal(Coliseums.UserColiseum.Progress.Keys.Count(Coliseums.IsColiseumAvailable), Delays("ID_PUSH_COLISEUM_ENDED").Count());
    }

    [Fact]
    public void Helping_earns_loyalty_up_to_the_days_maximum()
    {
        // Leaves three points until the day's maximum of 100. The key is the date on which the
        // test plays.
        Arrange(player => player.Stat.TodayGuildLoyalty["20300310"] = 97);
        int before = Stat.GuildCurrency;
        // Kept before helping, because the list is empty afterwards.
        var first = Clans.GuildHelpFeedItems.Find(item => item.Payload is AskPodHelpPayload)!;

        HelpClanMates();

        // Only the three missing points are paid, although every request is still answered.
        Assert.Equal((before + 3, 100), (Stat.GuildCurrency, Stat.TodayGuildLoyalty["20300310"]));
        Assert.Empty(Clans.GuildHelpFeedItems);
        Assert.Equal("ID_ERROR_HELP_ALREADY_GIVEN", Refused(done => Clans.HelpPod(first.MessageId, done)).message);
    }

    [Fact]
    public void A_failed_leave_keeps_the_clan()
    {
        // The server refuses the call until the end of the test, when the route is restored.
        using var refusing = Server.Routes.Replace("/guild/LeaveGuild", void (PlayerCall _) => throw Refusal.NotAllowed());
        Refused(Clans.LeaveGuild);
        Assert.NotNull(Clans.CurrentGuild);
    }

    [Fact]
    public void Chat_events_change_the_members_unless_they_are_older_than_the_list_and_the_feed_keeps_a_hundred()
    {
        var (channelId, stamp) = (Chat.CurrentChannel(ChatType.Guild)!.FullChannelId, Clans.CurrentGuildInfo!.Timestamp);
        // Places a message before or after the time of the member list, which decides whether it
        // may change the list.
        void Post(string from, ChatMessagePayload payload, int seconds) => Chat.PostLocalMessage(new(channelId, from, payload) { Timestamp = stamp.AddSeconds(seconds) });

        // One second older than the list, so the list already reflects it and early is not added.
        // The next one is a second newer and counts.
        Post("early", new MembershipPayload { Joined = true }, -1);
        Post("late", new MembershipPayload { Joined = true }, 1);
        Assert.DoesNotContain("early", Clans.CurrentGuild!.Users);
        Assert.Equal(MEMBER, Clans.CurrentGuild.Users["late"].Status);

        // A hundred newer messages fill the feed completely. The earlier entry from late must have
        // been pushed out, since only news is left.
        for (int i = 0; i < 100; i++)
            Post("news", new ServerTextPayload(), 2 + i);
        Assert.Equal(Enumerable.Repeat("news", 100), Clans.GuildFeedItems.Select(item => item.From));
    }

    /// <summary>
    /// Sends a request as the other client and waits for the answer. An error fails the test here,
    /// so the callers can use the result at once.
    /// </summary>
    private TestAnswer Send(TestClient client, string path, object? body = null)
    {
        var answer = Await(Task.Run(() => client.RequestAsync(path, body)));
        Assert.Null(answer.Error);
        return answer;
    }
}
