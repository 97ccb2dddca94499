using Brask.ChatClient;

namespace Brask.Server;

/// <summary>Founds the clans of content/server/clans.json and keeps their made-up members going.</summary>
public sealed class MadeUpClansFeature : ServerFeature
{
    /// <summary>After the features that give a prepared player his heroes and influence, so that the clan doesn't hear of those.</summary>
    public override int Order => 1;

    public override void SetUpWorld(ServerCall call)
    {
        var players = call.MadeUpPlayers().ToDictionary(player => player.MadeUp!.Name);
        foreach (var row in call.Content.Read<List<Row>>("clans"))
        {
            var guild = ClanSettings.Create(call, row.Clan);
            // The tag becomes the clan's id, which is the same for everybody.
            guild.Tag = call.Content.Say(MadeUpWords.Mark(guild.Tag), call.Language);
            (guild.Name, guild.Message) = (MadeUpWords.Mark(guild.Name), MadeUpWords.Mark(guild.Message));
            var clan = Clan.Found(players[row.Members.Keys.First()], guild);
            guild.Created = call.Now.AddDays(-row.DaysOld);
            foreach (var (name, rank) in row.Members.Skip(1))
                clan.Admit(players[name], rank);
            BackdateNews(clan, TimeSpan.FromDays(row.DaysOld));
        }
    }

    /// <summary>The veteran is co-leader of a clan that has news, talk, requests for help and somebody at the door.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset != PlayerPreset.Veteran
            || player.Call.ClanSummaries().Where(clan => clan.Type == GuildTypes.ASK_TO_JOIN).Select(clan => Clan.Get(player.Call, clan.Id)).FirstOrDefault(clan => clan.Guild.TotalUsers < clan.MaxMembers) is not { } clan)
        {
            return;
        }
        var leader = player.Call.GetPlayer(clan.Guild.Leader);
        clan.Admit(player, approver: leader);
        clan.SetRank(player, GuildUserStatus.CO_LEADER, by: leader);
        clan.Chat.Post(leader.Id, new PlayerLevelUpPayload { UserId = leader.Id, PlayerLevel = leader.Stat.Level });
        foreach (var member in clan.Members.Where(member => member.IsMadeUp))
            clan.Chat.Post(member.Id, new TextPayload { Message = MadeUpWords.Mark(member.MadeUp!.Line) });
        clan.Chat.Post(player.Id, new MercEvolvedPayload { UserId = player.Id, GameDataId = player.MainParty[0].GID, Stars = player.MainParty[0].GetEvoLevel() });
        BackdateNews(clan, TimeSpan.FromHours(12));
        MadeUpMembers.SendApplicant(clan);
    }

    /// <summary>Plans the members' next turns anew.</summary>
    public override void LimitTimes(ServerCall call) => Clan.All(call).ForEach(MadeUpMembers.Act);

    /// <summary>Includes the clans at which the player has applied.</summary>
    public override void OnSignIn(Player player)
    {
        foreach (var clan in Clan.WaitingFor(player))
        {
            clan.Arriving = player;
            MadeUpMembers.Act(clan);
        }
    }

    public override void BeforeRequest(PlayerCall call)
    {
        if (call.Player.Stat.GuildId != "")
            MadeUpMembers.ActIfDue(call, call.Player.Stat.GuildId);
    }

    /// <summary>Spreads what has just been posted evenly over the time until now.</summary>
    private static void BackdateNews(Clan clan, TimeSpan duration)
    {
        var now = clan.Call.Now;
        var news = clan.Chat.History.FindAll(message => message.Timestamp == now);
        foreach (var (index, message) in news.Index())
            message.Timestamp = now - (duration * (news.Count - index) / news.Count);
    }

    /// <param name="Members">Ranks by name, the leader first.</param>
    private sealed record Row(Guild Clan, int DaysOld, Dictionary<string, GuildUserStatus> Members);
}
