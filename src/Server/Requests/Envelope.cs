/*
 * Builds the JSON object that answers a successful request. Create writes the members that every
 * answer has, then the result, the session token and the player's records where the answer calls
 * for them. Results and records are inserted as text already serialized, so they aren't parsed
 * again.
 */
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Writes the envelope of a successful answer.</summary>
internal static class Envelope
{
    public static JObject Create(Answer answer, ServerCall call, Player? player, long timestampMs)
    {
        var envelope = new JObject
        {
            ["res_id"] = answer.ResponseId,
            ["ts"] = timestampMs,
            ["gamedata"] = ServerJson.ToToken(ContentNetwork.Announce(call.Content, call.Address)),
        };
        // A handler that returned null has no ResultJson, and the member is then absent rather
        // than null.
        if (answer.ResultJson != null)
            envelope["result"] = Raw(answer.ResultJson, call, player);
        if (answer.SessionToken != null)
            envelope["headers"] = new JObject { ["token"] = answer.SessionToken };
        if (player != null)
            AddRecords(envelope, answer, player);
        return envelope;
    }

    private static void AddRecords(JObject envelope, Answer answer, Player player)
    {
        if (answer.Parts.HasFlag(EnvelopeParts.User))
            envelope["user"] = Raw(ServerJson.Write(player.User), player.Call, player);
        if (answer.Parts.HasFlag(EnvelopeParts.Stat))
            envelope["stat"] = Raw(ServerJson.Write(player.Stat), player.Call, player);
        // With 5 of a recipe owned and 2 declared as added by the client, 3 are sent; with all 5
        // declared, the entry is left out. Without builds a new inventory, so the player's own
        // keeps its 5.
        if (answer.Parts.HasFlag(EnvelopeParts.Inventory))
            envelope["inventory"] = new JRaw(ServerJson.Write(Without(player.Inventory, answer.ItemsAddedByClient)));
    }

    private static JRaw Raw(string json, ServerCall call, Player? reader) => new(call.Content.Say(json, reader?.User.Language));

    // The client merges the envelope first and then adds the drops; they would count twice otherwise.
    private static Inventory Without(Inventory inventory, Dictionary<string, int> items) => new()
    {
        ID = inventory.ID,
        Tokens = inventory.Tokens,
        Recipes =
        [
            .. inventory.Recipes
                .Select(item => new InventoryItem { ID = item.ID, Quantity = item.Quantity - items.GetValueOrDefault(item.ID) })
                .Where(item => item.Quantity > 0),
        ],
    };
}
