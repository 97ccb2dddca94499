using Brask.ChatClient;
using Brask.Client.SocketPush;
using static Brask.Client.Model.GuildUserStatus;

namespace Brask.Server;

/// <summary>A stored clan inside one transaction. Each change of its members is pushed to them and posted in its chat.</summary>
internal sealed partial class Clan
{
    private Clan(ServerCall call, Guild guild) => (Call, Guild) = (call, guild);

    public ServerCall Call { get; }

    /// <summary>Its members stand in the order in which they joined.</summary>
    public Guild Guild { get; }

    public string Id => Guild.Id;

    public List<Player> Members => [.. Guild.Users.Keys.Select(Call.GetPlayer)];

    public int MaxMembers => Call.Tables.Constants.GetIntConstant("guild_max_members", 50);

    public int Influence => Guild.Users.Keys.Sum(id => Call.FindSummary(id)?.Influence ?? 0);

    public ChatRoom Chat => ChatRoom.OfClan(Call, Id);

    /// <summary>A member who gets no pushes, because he is about to fetch everything.</summary>
    public Player? Arriving { get; set; }

    public static Clan? Find(ServerCall call, string id) => call.Store.Find<Guild>(id) is { } guild ? new(call, guild) : null;

    public static Clan Get(ServerCall call, string id) => Find(call, id) ?? throw new Refusal("ID_ERROR_GUILD_NOT_FOUND", Refusal.NotFoundCode);

    public static Clan? Of(Player player) => player.Stat.GuildId == "" ? null : Find(player.Call, player.Stat.GuildId);

    /// <exception cref="Refusal">The caller has no clan, or a lower rank in it.</exception>
    public static Clan OfCaller(PlayerCall call, GuildUserStatus minRank = MEMBER)
    {
        var clan = Of(call.Player) ?? throw new Refusal("ID_ERROR_NOT_IN_GUILD");
        Refusal.Unless(clan.GetRank(call.Player) <= minRank, ClanRights.RankTooLow);
        return clan;
    }

    /// <summary>Reads them, and strangers may have founded thousands: a request asks <see cref="ServerCall.ClanSummaries"/>.</summary>
    public static List<Clan> All(ServerCall call) => call.Store.All<Guild>().ConvertAll(guild => new Clan(call, guild));

    /// <returns>The influence of each clan, by its id.</returns>
    public static Dictionary<string, int> GetInfluences(ServerCall call)
    {
        var influences = new Dictionary<string, int>();
        foreach (var member in call.Summaries().Where(player => player.ClanId != ""))
            influences[member.ClanId] = influences.GetValueOrDefault(member.ClanId) + member.Influence;
        return influences;
    }

    public static Clan Found(Player leader, Guild guild)
    {
        var call = leader.Call;
        // Chats show the id behind a player's name. Tags are unique and never change.
        guild.Id = guild.Tag;
        guild.Created = call.Now;
        guild.Leader = leader.Id;
        call.Store.Put(guild.Id, guild);
        var clan = new Clan(call, guild) { Arriving = leader };
        clan.Admit(leader, LEADER);
        return clan;
    }

    /// <exception cref="Refusal">He is no member.</exception>
    public GuildUserStatus GetRank(Player player) => Guild.Users.GetValueOrDefault(player.Id)?.Status ?? throw new Refusal("ID_ERROR_NOT_A_MEMBER");

    /// <param name="reader">Null for the clan's own members.</param>
    /// <returns>The record as clients get it.</returns>
    public Guild Describe(Player? reader = null)
    {
        var record = Guild.Copy();
        record.Influence = Influence;
        record.HasAsked = reader != null && IsWaitingForAnswer(reader);
        return record;
    }

    public void CheckRoom() => Refusal.Unless(Guild.TotalUsers < MaxMembers, "ID_ERROR_GUILD_FULL");

    public void Admit(Player player, GuildUserStatus rank = MEMBER, Player? approver = null)
    {
        Refusal.Unless(player.Stat.GuildId == "", "ID_ERROR_USER_ALREADY_IN_GUILD");
        CheckRoom();
        Guild.Users[player.Id] = new() { Id = player.Id, Status = rank };
        player.Stat.GuildId = Id;
        player.Stat.GuildName = Guild.Name;
        player.Stat.GuildJoinAtSeconds = (int)Call.NowSeconds;
        // The applicant's client learns of its clan from the removal of his own request: it reads his statistics again.
        foreach (var clan in WaitingFor(player))
            clan.RemoveFromFeed(item => item.From == player.Id);
        Announce(player, new MembershipPayload { Joined = true, ApprovedByUserId = approver?.Id ?? "" });
        GetFeedFor(player).ForEach(item => PushFeedItem(player.Id, item, isAdd: true));
        player.Report(PlayerActivity.JoinGuild);
    }

    /// <summary>A leader is succeeded by the highest rank: a real player before a made-up one, then the longest-serving. The last member ends the clan.</summary>
    public void Remove(Player player, Player? kickedBy = null)
    {
        Guild.Users.Remove(player.Id);
        player.Stat.GuildId = "";
        player.Stat.GuildName = "";
        player.Stat.GuildJoinAtSeconds = 0;
        Chat.Expel(player.Id, kickedBy == null ? "left" : "kicked");
        RemoveFromFeed(item => item.From == player.Id);
        if (Guild.Users.Count == 0)
        {
            Delete();
            return;
        }
        Announce(kickedBy ?? player, kickedBy == null ? new MembershipPayload() : new KickPayload { TargetId = player.Id });
        if (kickedBy != null)
            Call.Push(player.Id, SocketPushMessageType.PushKickFromGuild);
        if (Guild.Leader == player.Id)
            SetRank(Members.OrderBy(GetRank).ThenBy(member => member.IsMadeUp).First(), LEADER, by: player);
    }

    /// <summary>A leader who is replaced becomes a co-leader.</summary>
    public void SetRank(Player member, GuildUserStatus rank, Player by)
    {
        var before = GetRank(member);
        if (rank == before)
            return;
        var replaced = rank == LEADER && Guild.Users.ContainsKey(Guild.Leader) ? Call.GetPlayer(Guild.Leader) : null;
        Guild.Users[member.Id].Status = rank;
        Guild.Leader = rank == LEADER ? member.Id : Guild.Leader;
        if (replaced != null)
            SetRank(replaced, CO_LEADER, by);
        Announce(by, new RankChangedPayload { Promoted = rank < before, TargetId = member.Id, NewRank = rank });
    }

    /// <param name="renamed">The member who has a new name.</param>
    public void PushChange(Player? renamed = null)
    {
        var guild = Describe();
        foreach (string id in Guild.Users.Keys.Where(id => id != Arriving?.Id))
            Call.Push(id, SocketPushMessageType.PushGuildUpdate, new { guild, renamedId = renamed?.Id });
        SendToListeners("/guild/update", guild);
    }

    private void Announce(Player from, ChatMessagePayload change)
    {
        PushChange();
        Chat.Post(from.Id, change);
    }

    private void Delete()
    {
        Chat.Delete();
        Call.Store.Remove<ClanFeed>(Id);
        Call.Store.Remove<Guild>(Id);
    }
}
