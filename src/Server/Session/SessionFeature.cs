using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The requests that start and keep up a session.</summary>
public sealed class SessionFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user/set-up-client", SetUpClient, storeAnswer: false);
        routes.Add("/user/heartbeat", Heartbeat, storeAnswer: false);
        routes.Add("/user/ack", Acknowledge, storeAnswer: false);
        routes.Add("/analytics/report-event", ReportAnalytics, storeAnswer: false);
    }

    // The set-up that follows holds all that the events would tell.
    public override void OnSignIn(Player player) => player.Call.Store.Remove<PendingEvents>(player.Id);

    private static JObject SetUpClient(PlayerCall call)
    {
        var player = call.Player;
        var setUp = new SetUpClientResponse
        {
            Inventory = player.Inventory,
            UserSettings = player.Settings,
            UserCastle = player.Castle,
            UserParties = player.Parties,
            UserStore = new(),
            AchievementsQuestResponse = new(),
            Campaigns = [],
            Messages = [],
        };
        foreach (var feature in call.Features)
            feature.AddToSetUp(call, setUp);

        var answer = (JObject)ServerJson.ToToken(setUp);
        answer["user_mercenaries"] = RosterFeature.List(call);
        answer["talismans"] = player.Talismans.ToJson();
        return answer;
    }

    /// <summary>Also follows every reconnect, so it brings what other players and lost answers have changed.</summary>
    private static void Heartbeat(PlayerCall call)
    {
        string id = call.Player.Id;
        call.Include(EnvelopeParts.User | EnvelopeParts.Stat);
        if (!call.IsOnline(id) || call.Store.Find<PendingEvents>(id) is not { } events)
            return;
        // Only once: the client drops an event that it has seen without acknowledging it again.
        events.Items.ForEach(pending => call.Send(id, pending));
        call.Store.Remove<PendingEvents>(id);
    }

    private static void Acknowledge(PlayerCall call, string msgId) =>
        call.Store.Find<PendingEvents>(call.Player.Id)?.Items.RemoveAll(pending => pending.Id == msgId);

    private static void ReportAnalytics(PlayerCall call, string? eventType) => call.Log($"Analytics event {eventType} of player {call.Player.Id}");
}
