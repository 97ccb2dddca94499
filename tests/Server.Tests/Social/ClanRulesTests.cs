/*
 * Checks the clan and chat rules over the wire: a test signs in players, sends requests and
 * compares the message of the refusal, where null stands for an accepted request. FoundAsync makes
 * a clan with its leader and JoinAsync adds a player of a given rank, both on top of
 * SignInFreeAsync, which gives a new player a level and money. The tables of cases run from top to
 * bottom against one server, so a case may rest on what an earlier one has changed. GetOwnAsync
 * reads the clan as one of its members sees it.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using static Brask.Client.Model.GuildUserStatus;

namespace Brask.Server.Tests.Social;

public sealed class ClanRulesTests : ServerTest
{
    private const string TooLow = "ID_ERROR_GUILD_RANK_TOO_LOW";

    [Fact]
    public async Task Each_rank_has_only_its_rights()
    {
        var (leader, id) = await FoundAsync();
        // The calls run from left to right, so the players join in the order deputy, elder,
        // member. The list of ranks at the end relies on it.
        var (deputy, elder, member) = (await JoinAsync(id, leader, CO_LEADER), await JoinAsync(id, leader, ELDER), await JoinAsync(id, leader, MEMBER));
        (TestClient Who, string Path, object Body, string? Refusal)[] cases =
        [
            (member, "KickUser", new { targetId = elder.PlayerId }, TooLow),
            (deputy, "KickUser", new { targetId = leader.PlayerId }, TooLow),
            (elder, "Promote", new { userId = member.PlayerId }, TooLow),
            (deputy, "Promote", new { userId = deputy.PlayerId }, TooLow),
            (deputy, "SetRank", new { targetUserId = member.PlayerId, rank = LEADER }, TooLow),
            (leader, "SetRank", new { targetUserId = leader.PlayerId, rank = MEMBER }, TooLow),
            (leader, "Demote", new { userId = member.PlayerId }, "ID_ERROR_NOT_ALLOWED"),
            (elder, "UpdateGuild", new Guild(), TooLow),
            (elder, "ApproveUser", new { messageId = "x" }, TooLow),
            (deputy, "DenyUser", new { messageId = "x" }, "ID_ERROR_GUILD_REQUEST_GONE"),
            (elder, "KickUser", new { targetId = member.PlayerId }, null),
            (leader, "KickUser", new { targetId = member.PlayerId }, "ID_ERROR_NOT_A_MEMBER"),
            (member, "LeaveGuild", new { }, "ID_ERROR_NOT_IN_GUILD"),
            (leader, "Promote", new { userId = deputy.PlayerId }, null),
        ];
        // The order matters: once the elder has kicked the member, the leader's own kick finds no
        // such member, and the member has no clan to leave. The path is compared along with the
        // refusal so that a failure names its case.
        foreach (var (who, path, body, refusal) in cases)
            Assert.Equal((path, refusal), (path, (await who.RequestAsync("/guild/" + path, body)).Error?.message));

        var guild = await GetOwnAsync(elder);
        // Promoting a co-leader hands over the leadership: the deputy now leads and the old leader
        // is down to CO_LEADER. The elder, whose promotions were refused, keeps his rank, and the
        // kicked member is missing.
        Assert.Equal(deputy.PlayerId, guild.Leader);
        Assert.Equal([CO_LEADER, LEADER, ELDER], guild.Users.Values.Select(user => user.Status));
    }

    [Fact]
    public async Task A_leader_who_leaves_is_succeeded_and_the_last_member_ends_the_clan()
    {
        var (leader, id) = await FoundAsync();
        // The member joins before the elder, so the elder's succession shows that rank counts for
        // more than time in the clan.
        var (member, elder) = (await JoinAsync(id, leader, MEMBER), await JoinAsync(id, leader, ELDER));

        await leader.RequestAsync("/guild/LeaveGuild");
        Assert.True((await GetOwnAsync(member)).CheckStatus(elder.PlayerId, LEADER));
        await elder.RequestAsync("/guild/LeaveGuild");
        await member.RequestAsync("/guild/LeaveGuild");

        // Asked with the id kept from the founding, since nobody is left who has the clan as his
        // own.
        Assert.Equal("ID_ERROR_GUILD_NOT_FOUND", (await member.RequestAsync("/guild/GetGuildInfo", new { guild = id })).Error?.message);
    }

    [Fact]
    public async Task A_bad_form_costs_nothing_and_only_a_new_banner_has_a_price()
    {
        var founder = await SignInFreeAsync();
        (Guild Form, string Refusal)[] cases =
        [
            (new() { Name = "<b>x</b>", Tag = "TAG" }, "ID_ERROR_INVALID_GUILD_NAME"),
            (new() { Name = "Name", Tag = "TOOLONG" }, "ID_ERROR_INVALID_GUILD_TAG"),
            (new() { Name = "northern lamps", Tag = "TAG" }, "ID_ERROR_GUILD_NAME_TAKEN"),
            (new() { Name = "Name", Tag = "TAG", Message = new('x', 10_000) }, "ID_ERROR_MESSAGE_TOO_LONG"),
            (new() { Name = "Name", Tag = "TAG", Icon = "../secret" }, "ID_ERROR_BAD_REQUEST"),
            (new() { Name = "Name", Tag = "TAG", MinInfluence = -1 }, "ID_ERROR_BAD_REQUEST"),
        ];
        // A case spoils one field and leaves the others acceptable, so its refusal can be put down
        // to that field.
        foreach (var (form, refusal) in cases)
            Assert.Equal(refusal, (await founder.RequestAsync("/guild/CreateGuild", form)).Error?.message);
        // The starting point for the prices is read after the refused forms, so the difference at
        // the end covers the three requests below.
        var (coins, premium) = WithPlayer(founder, player => (player.Stat.SoftCurrency, player.Stat.TotalPremiumCurrency));

        // The entry that the form puts into Users must not count: the clan has one member at the
        // end.
        await founder.RequestAsync("/guild/CreateGuild", new Guild { Name = "Name", Tag = "TAG", IconColor = "#ffc23d", Users = { ["x"] = new() } });
        // The new name does not take, and the colour has the same digits as before, only in
        // capitals and with FF added. This request must therefore add nothing to the 2000 and 20
        // that are spent in all.
        await founder.RequestAsync("/guild/UpdateGuild", new Guild { Name = "Other", IconColor = "FFC23DFF" });
        await founder.RequestAsync("/guild/UpdateGuild", new Guild { Icon = "guild_icon_axe" });

        Assert.Equal((coins - 2000, premium - 20), WithPlayer(founder, player => (player.Stat.SoftCurrency, player.Stat.TotalPremiumCurrency)));
        Assert.True(await GetOwnAsync(founder) is { Name: "Name", Icon: "guild_icon_axe", TotalUsers: 1 });
    }

    [Fact]
    public async Task The_chat_takes_a_token_once_and_keeps_strangers_out_of_a_clans_channel()
    {
        var (_, id) = await FoundAsync();
        var stranger = await SignInFreeAsync();
        await stranger.JoinAsync("/chat");
        // One token serves two cases: the first AuthUser uses it up, and the second is refused.
        var token = new { (await stranger.RequestAsync("/chat/MessagingToken")).Result<MessagingTokenResponse>().Token };
        (string Name, object Body, string? Refusal)[] cases =
        [
            ("JoinRandomGlobalChannel", new { }, "ID_CHAT_NOT_CONNECTED"),
            ("AuthUser", token, null),
            ("AuthUser", token, "ID_CHAT_NOT_CONNECTED"),
            ("JoinChannel", new { channelId = "vimo-guild-" + id }, "ID_ERROR_CHANNEL_NOT_FOUND"),
            ("PostMessage", new { channelId = "vimo-global-1", message = "x" }, "ID_CHANNEL_NOT_CONNECTED"),
            ("JoinChannel", new { channelId = "vimo-global-1" }, null),
            ("PostMessage", new { channelId = "vimo-global-1", message = " \n\u200b\u3164" }, "ID_ERROR_MESSAGE_EMPTY"),
            ("PostMessage", new { channelId = "vimo-global-1", message = new string('x', 161) }, "ID_ERROR_MESSAGE_TOO_LONG"),
        ];
        // The cases lead the stranger through the connection step by step: before AuthUser he can
        // join no channel, and before JoinChannel he cannot post. A text of blanks and invisible
        // characters counts as empty. The acknowledgement must hold err even on success, where it
        // reads as null.
        foreach (var (name, body, refusal) in cases)
            Assert.Equal((name, refusal), (name, (await stranger.EmitAsync("/chat", "POST/user/" + name, body))["err"]!.ToObject<ResponseError>()?.message));
    }

    [Fact]
    public async Task A_request_to_made_up_players_is_answered_after_a_restart()
    {
        // Set before the first sign-in, so that the game is kept in a folder and outlives
        // StopServer.
        Options = Options with { DataFolder = TempFolder };
        var applicant = await SignInFreeAsync("applicant");
        // Single also demands that exactly one clan of this type is on offer in a new game.
        var clan = (await applicant.RequestAsync("/guild/SearchGuild", new { guildType = "ASK_TO_JOIN" })).Result<SearchGuildResponse>().Guilds.Single();
        await applicant.RequestAsync("/guild/AskToJoin", new { guild = clan.Id });
        // The server goes down right after the request, and the clock moves on while it is down.
        // The sign-in below must still find the applicant in the clan.
        StopServer();
        Clock.Advance(TimeSpan.FromMinutes(1));

        Assert.Equal(clan.Id, (await GetOwnAsync(await SignInAsync("applicant"))).Id);
    }

    private static async Task<Guild> GetOwnAsync(TestClient client) => (await client.RequestAsync("/guild/GetUserGuildInfo")).Result<GetUserGuildInfoResponse>().Guild!;

    /// <summary>
    /// Without an account name a random one is taken, so two calls give two players. The money
    /// granted covers the 2000 that founding a clan takes.
    /// </summary>
    private async Task<TestClient> SignInFreeAsync(string? account = null)
    {
        var client = await SignInAsync(account ?? Guid.NewGuid().ToString());
        WithPlayer(client, player =>
        {
            player.Stat.Level = 5;
            player.Grant([new("sc", 2000), new("hc", 100)]);
        });
        return client;
    }

    private async Task<(TestClient Leader, string Id)> FoundAsync()
    {
        var leader = await SignInFreeAsync();
        // The clan's name is fixed and a taken name is refused, so call this once in a test.
        return (leader, (await leader.RequestAsync("/guild/CreateGuild", new { name = "Testers", tag = "TEST" })).Result<CreateGuildResponse>().Guild!.Id);
    }

    /// <summary>
    /// The rank is set by the leader, also for a plain MEMBER. Neither answer is checked here, so a
    /// step that was refused shows only in the later assertions of the test.
    /// </summary>
    private async Task<TestClient> JoinAsync(string id, TestClient leader, GuildUserStatus rank)
    {
        var client = await SignInFreeAsync();
        await client.RequestAsync("/guild/AskToJoin", new { guild = id, msg = "" });
        await leader.RequestAsync("/guild/SetRank", new { targetUserId = client.PlayerId, rank });
        return client;
    }
}
