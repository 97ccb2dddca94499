/*
 * Connects clients with the feed kept by Clan and the rules in ClanHelp. Ask stores a request and
 * then lets the made-up members act; Help looks up an open request and hands it to ClanHelp.Give.
 * News takes another way: OnActivity posts it in the clan's chat, not in the feed. Connect marks a
 * socket as a listener to the clan's named events.
 */
using Brask.ChatClient;

namespace Brask.Server;

/// <summary>A clan's feed: the open requests, help, and the members' news.</summary>
public sealed class ClanFeedFeature : ServerFeature
{
    /// <summary>From this rarity on, the clan hears of a new hero.</summary>
    private const int NotableRarity = 4;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/guild/GetStatefulGuildMessages", (PlayerCall call) => List(call.Player), storeAnswer: false);
        routes.Add("/guild/RequestPodHelp", (PlayerCall call, string mercId) => Ask(call, ForHero<AskPodHelpPayload>(call.Player.GetHero(mercId))));
        routes.Add("/guild/RequestColiseumHelp", (PlayerCall call, string mercId) => Ask(call, ForHero<AskColiseumHelpPayload>(call.Player.GetHero(mercId))));
        routes.Add("/guild/RequestAttackTalentHelp", (PlayerCall call, string talentId) => Ask(call, new AskAttackTalentHelpPayload { TalentId = talentId }));
        // The type argument narrows the search: the id of a coliseum request sent here is refused
        // as gone.
        routes.Add("/guild/HelpPod", Help<AskPodHelpPayload>);
        routes.Add("/guild/HelpColiseum", Help<AskColiseumHelpPayload>);
        routes.Add("/guild/HelpAttackTalent", Help<AskAttackTalentHelpPayload>);
        routes.Add("/chat/Connect", Connect, storeAnswer: false);
        routes.Add("/chat/Disconnect", Disconnect, storeAnswer: false);
    }

    public override void AddToSetUp(PlayerCall call, SetUpClientResponse setUp) => setUp.Messages = List(call.Player);

    /// <summary>
    /// ClanHelp.Give looks up the hero to find the rules, so a request must not outlive its hero.
    /// Tower and coliseum requests both match.
    /// </summary>
    public override void OnHeroRemoved(Player player, UserMercenary hero) =>
        Clan.Of(player)?.RemoveFromFeed(item => item.Payload is MercenaryHelpPayload help && help.MercInstanceId == hero.ID);

    public override void OnActivity(Player player, PlayerActivity activity)
    {
        if (player.Stat.GuildId != "" && ToNews(player, activity) is { } news)
            ChatRoom.OfClan(player.Call, player.Stat.GuildId).Post(player.Id, news);
    }

    /// <summary>
    /// MercId repeats the hero's own id. The id of his kind in the game data goes into
    /// MercGameDataId alone.
    /// </summary>
    internal static T ForHero<T>(UserMercenary hero) where T : MercenaryHelpPayload, new() =>
        new() { MercInstanceId = hero.ID, MercId = hero.ID, MercGameDataId = hero.GID };

    private static ChatMessagePayload? ToNews(Player player, PlayerActivity activity)
    {
        var facts = activity.Facts;
        var (hero, stars) = (facts.Value<string>("hero") ?? "", facts.Value<int?>("stars") ?? 1);
        // Null means no news. A gained hero of rarity 3 fails the condition and falls through to
        // it, while one of rarity 4 is announced.
        return (activity.Type, facts.Value<string>("kind")) switch
        {
            (PlayerActivity.UserProgression, "level") => new PlayerLevelUpPayload { UserId = player.Id, PlayerLevel = facts.Value<int>("level") },
            (PlayerActivity.MercenaryProgression, "evolve") => new MercEvolvedPayload { UserId = player.Id, GameDataId = hero, Stars = stars },
            (PlayerActivity.MercenaryProgression, "awaken") => new MercAwakenedPayload { UserId = player.Id, GameDataId = hero },
            (PlayerActivity.MercenaryProgression, "gain") when facts.Value<int>("rarity") >= NotableRarity =>
                new GotHighLevelMercPayload { UserId = player.Id, GameDataId = hero, Stars = stars },
            _ => null,
        };
    }

    private static List<GuildFeedItem> List(Player player) => Clan.Of(player)?.GetFeedFor(player) ?? [];

    private static string Ask(PlayerCall call, HelpPayload request)
    {
        var clan = Clan.OfCaller(call);
        string messageId = ClanHelp.Ask(clan, call.Player, request).MessageId;
        // Comes after the request is in the feed, where the made-up members can find it.
        MadeUpMembers.Act(clan);
        return messageId;
    }

    private static void Help<T>(PlayerCall call, string msgId) where T : HelpPayload
    {
        var clan = Clan.OfCaller(call);
        ClanHelp.Give(clan, call.Player, clan.GetRequest<T>(msgId));
    }

    private static ConnectResponse Connect(PlayerCall call)
    {
        // All clans share this room, and Clan.SendToListeners picks out its own members, so a
        // change of clan needs no new connection. A request without a socket adds nothing but
        // still gets the list.
        call.Transaction.Request?.Peer?.Rooms.Add(Clan.ListenersRoom);
        return new() { LastMessages = List(call.Player) };
    }

    private static void Disconnect(PlayerCall call) => call.Transaction.Request?.Peer?.Rooms.Remove(Clan.ListenersRoom);
}
