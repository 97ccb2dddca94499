/*
 * Serves the guild routes by checking the caller and then changing or describing a Clan, which
 * keeps members, ranks and feed. Handlers that run a clan get it through Clan.OfCaller, and
 * ClanRights decides where one member acts on another. Most answers are built by Describe, while
 * Approve and Deny return the request itself. Founding, joining and approving also call
 * MadeUpMembers, so that made-up players can react.
 */
using static Brask.Client.Model.GuildUserStatus;

namespace Brask.Server;

/// <summary>Founding, finding, joining and running clans.</summary>
public sealed class ClansFeature : ServerFeature
{
    private const string Unlock = "Clans";
    private const int MaxSearchResults = 50;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/guild/CreateGuild", Create);
        routes.Add("/guild/UpdateGuild", Update);
        routes.Add("/guild/GetGuildInfo", (PlayerCall call, string guild) => Describe<GetGuildInfoResponse>(Clan.Get(call, guild), call.Player), storeAnswer: false);
        routes.Add("/guild/GetUserGuildInfo", (PlayerCall call) => Describe<GetUserGuildInfoResponse>(Clan.Of(call.Player)), storeAnswer: false);
        routes.Add("/guild/SearchGuild", Search, storeAnswer: false);
        routes.Add("/guild/AskToJoin", Join);
        routes.Add("/guild/LeaveGuild", (PlayerCall call) => Clan.OfCaller(call).Remove(call.Player));
        routes.Add("/guild/ApproveUser", Approve);
        routes.Add("/guild/DenyUser", Deny);
        routes.Add("/guild/KickUser", Kick);
        // A smaller value is a higher rank, so -1 promotes.
        routes.Add("/guild/Promote", (PlayerCall call, string userId) => Step(call, userId, -1));
        routes.Add("/guild/Demote", (PlayerCall call, string userId) => Step(call, userId, +1));
        routes.Add("/guild/SetRank", SetRank);
    }

    public override void LimitTimes(ServerCall call) => Clan.All(call).ForEach(clan => clan.LimitTimes());

    public override void AddToProfile(Player player, UserInfo profile)
    {
        if (Clan.Of(player) is { Guild: var guild })
            profile.SetGuild(guild);
    }

    private static T Describe<T>(Clan? clan, Player? reader = null) where T : GuildResponse, new()
    {
        // A player without a clan gets an empty answer, not a refusal. Join relies on this while a
        // request is waiting.
        if (clan == null)
            return new();
        var (call, guild) = (clan.Call, clan.Describe(reader));
        // Only clans with more influence count, so equals share a place: 900, 700 and 700 give
        // positions 1, 2 and 2.
        return new()
        {
            Guild = guild,
            GlobalPosition = 1 + Clan.GetInfluences(call).Values.Count(influence => influence > guild.Influence),
            OnlineCount = guild.Users.Keys.Count(call.IsOnline),
            Timestamp = call.Now,
        };
    }

    private static void CheckFreeToJoin(Player player)
    {
        player.RequireFeature(Unlock);
        Refusal.Unless(player.Stat.GuildId == "", "ID_ERROR_ALREADY_IN_GUILD");
    }

    private static CreateGuildResponse Create(PlayerCall call, [Body] Guild form)
    {
        CheckFreeToJoin(call.Player);
        call.Player.Pay(ItemKeys.Soft, call.Tables.Constants.GetIntConstant("guild_create_cost", 2000));
        // The form is checked while the argument is built, so a refused one never reaches
        // Clan.Found.
        var clan = Clan.Found(call.Player, ClanSettings.Create(call, form));
        MadeUpMembers.SendApplicantLater(clan);
        return Describe<CreateGuildResponse>(clan);
    }

    private static UpdateGuildResponse Update(PlayerCall call, [Body] Guild form)
    {
        var clan = Clan.OfCaller(call, CO_LEADER);
        // Must come before Apply, after which the old banner is gone and no change could be seen
        // or charged.
        if (!ClanSettings.HasSameBanner(form, clan.Guild))
            call.Player.Pay(ItemKeys.Premium, call.Tables.Constants.GetIntConstant("guild_banner_change_cost", 20));
        // Apply strips the mark of made-up words, so the stored notice is kept here. If the form
        // returns it just as this player reads it, the marked text is put back.
        string notice = clan.Guild.Message;
        ClanSettings.Apply(call, form, clan.Guild);
        // What made-up people have written stays theirs, or everybody would read it in this player's language from now on.
        if (clan.Guild.Message == call.Say(notice))
            clan.Guild.Message = notice;
        // Stands after the notice is settled, since until then the clan may hold it in one
        // player's language.
        clan.PushChange();
        return Describe<UpdateGuildResponse>(clan);
    }

    /// <summary>The clans at which the player has asked come first.</summary>
    private static SearchGuildResponse Search(PlayerCall call, [Body] SearchGuildQuery query)
    {
        var influences = Clan.GetInfluences(call);
        var asked = Clan.WaitingFor(call.Player).FindAll(clan => clan.IsWaitingForAnswer(call.Player)).ConvertAll(clan => clan.Id);
        var (name, tag) = (query.Name?.Trim() ?? "", query.Tag?.Trim() ?? "");
        // A clan without an entry counts as influence 0. The id breaks ties, so equal clans keep
        // the same order from one search to the next.
        var found = call.ClanSummaries().Where(IsMatch)
            .OrderByDescending(clan => asked.Contains(clan.Id)).ThenByDescending(clan => influences.GetValueOrDefault(clan.Id)).ThenBy(clan => clan.Id, StringComparer.Ordinal);
        // Matching and sorting use the summaries in memory, and only the clans within the limit
        // are fetched and described. The limit comes after the sorting, so clans already asked
        // stay in.
        return new() { Guilds = call.Store.ReadOnly(() => found.Take(MaxSearchResults).Select(clan => Clan.Get(call, clan.Id).Describe(call.Player))) };

        // The name field also finds tags, and names are compared as the caller reads them. A
        // filter left out passes every clan: a missing type is compared with the clan's own.
        // MinCastleLevel looks at the clan's requirement, so 10 keeps a clan that demands 12 and
        // drops one that demands 8.
        bool IsMatch(ClanSummary clan) => (Contains(call.Say(clan.Name), name) || Contains(clan.Tag, name)) && Contains(clan.Tag, tag)
            && (string.IsNullOrEmpty(query.Region) || clan.Region == query.Region)
            && clan.Type == (query.GuildType ?? clan.Type)
            && clan.MemberCount >= (query.MinMembers ?? 0) && clan.MemberCount <= (query.MaxMembers ?? int.MaxValue)
            && clan.MinLevel >= (query.MinCastleLevel ?? 0) && clan.MinInfluence >= (query.MinInfluence ?? 0);

        static bool Contains(string text, string part) => text.Contains(part, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>The answer has no clan while the request waits for approval.</summary>
    /// <param name="guild">The clan's id, which is its tag. Players may type it in lower case.</param>
    private static JoinGuildResponse Join(PlayerCall call, string guild, string? msg)
    {
        // Tried as typed first, then in the form that ClanSettings.Create gives a tag: " ab1 " is
        // looked up as "AB1".
        var (clan, player) = (Clan.Find(call, guild) ?? Clan.Get(call, guild.Trim().ToUpperInvariant()), call.Player);
        CheckFreeToJoin(player);
        Refusal.Unless(player.Stat.Level >= clan.Guild.MinCastleLevel && player.Stat.Influences >= clan.Guild.MinInfluence, "ID_GUILD_REQUIREMENTS_NOT_MET_MESSAGE");
        clan.CheckRoom();
        clan.Arriving = player;
        // Only an OPEN clan admits at once; for any other type the player goes through Apply with
        // his message.
        if (clan.Guild.GuildType == GuildTypes.OPEN)
            clan.Admit(player);
        else
            clan.Apply(player, ChatFeature.CheckText(call, msg ?? ""));
        // Comes after the request is in the feed, or no answer would be planned for it. A made-up
        // leader with room in the clan admits a real player 10 seconds after the request.
        MadeUpMembers.Act(clan);
        // Looked up anew, because the player has a clan only if he was admitted.
        return Describe<JoinGuildResponse>(Clan.Of(player));
    }

    private static GuildFeedItemResponse Approve(PlayerCall call, string messageId)
    {
        var clan = Clan.OfCaller(call, CO_LEADER);
        // Fetched before Admit, as both the applicant's id and the answer are taken from it.
        var request = clan.GetRequest<AskToJoinPayload>(messageId);
        clan.Admit(call.GetPlayer(request.From), approver: call.Player);
        MadeUpMembers.Act(clan);
        return Answered(request);
    }

    private static GuildFeedItemResponse Deny(PlayerCall call, string messageId)
    {
        var clan = Clan.OfCaller(call, CO_LEADER);
        var request = clan.GetRequest<AskToJoinPayload>(messageId);
        clan.Deny(request);
        return Answered(request);
    }

    /// <summary>
    /// Counts the answer on the request and sends it back. The cast holds because both callers
    /// fetch the request as AskToJoinPayload.
    /// </summary>
    private static GuildFeedItemResponse Answered(GuildFeedItem request)
    {
        ((AskToJoinPayload)request.Payload!).StatusCounter++;
        return new() { Message = request };
    }

    /// <summary>Kicking oneself is leaving.</summary>
    private static void Kick(PlayerCall call, string targetId)
    {
        var (clan, target) = (Clan.OfCaller(call), call.GetPlayer(targetId));
        bool isLeaving = target == call.Player;
        // MayKick demands a strictly higher rank and would refuse oneself, hence the exception for
        // leaving.
        Refusal.Unless(isLeaving || ClanRights.MayKick(clan.GetRank(call.Player), clan.GetRank(target)), ClanRights.RankTooLow);
        clan.Remove(target, isLeaving ? null : call.Player);
    }

    private static void Step(PlayerCall call, string userId, int step)
    {
        var (clan, target) = (Clan.OfCaller(call), call.GetPlayer(userId));
        var rank = clan.GetRank(target);
        // The target must rank below the caller, so one step up brings him level with the caller
        // at most.
        Refusal.Unless(ClanRights.MayStep(clan.GetRank(call.Player), rank), ClanRights.RankTooLow);
        // Stops a demotion below the lowest rank.
        Refusal.Unless(Enum.IsDefined(rank + step));
        clan.SetRank(target, rank + step, by: call.Player);
    }

    private static void SetRank(PlayerCall call, string targetUserId, GuildUserStatus rank)
    {
        var (clan, target) = (Clan.OfCaller(call), call.GetPlayer(targetUserId));
        // Differs from Step: a co-leader may also demote another co-leader, but can't touch the
        // leader or appoint one. The leader may name another leader, yet can't change his own
        // rank.
        Refusal.Unless(Enum.IsDefined(rank) && ClanRights.MaySetRank(clan.GetRank(call.Player), clan.GetRank(target), rank), ClanRights.RankTooLow);
        clan.SetRank(target, rank, by: call.Player);
    }
}
