/*
 * Sends malformed or impossible requests to the server's handlers and checks that each is refused
 * and leaves the player's records as they were. The bodies are templates: the test signs in a
 * veteran player, puts real ids in place of the capital words and posts the cases one after
 * another to the same server. A snapshot of the player as JSON, taken before and after, shows
 * whether anything changed. The second test covers a request that is well formed but breaks a rule
 * of the game.
 */
using Newtonsoft.Json.Linq;

namespace Brask.Server.Tests;

/// <summary>Bodies that no manager sends. A handler that throws instead of refusing fails the test, as every server error does.</summary>
public sealed class BadFeatureInputTests : ServerTest
{
    // HERO is a hero of the main party, SPARE another hero, CHARM a talisman that nobody wears.
    private static readonly (string Path, string Body)[] cases =
    [
        ("/user-mercenary/enhance", "{target_id: 'SPARE', consume_ids: [null]}"),
        ("/user-mercenary/disenchant", "{mercenaryIds: ['SPARE', 'SPARE']}"),
        ("/user-mercenary/update-mercenary", "{mercenary: {}}"),
        ("/user-mercenary/buy-inventory", "{column: 'sd'}"),
        ("/user-parties/update", "{parties: [null]}"),
        ("/user-parties/update", "{parties: [{mercenaries: ['unknown']}]}"),
        ("/talisman/sell", "{talisman_ids: ['CHARM', 'CHARM']}"),
        ("/talisman/sell", "{talisman_ids: [null]}"),
        ("/talisman/unequip-all", "{talisman_ids: [null]}"),
        ("/talisman/swap-talismans", "{mercId1: 'HERO', talismanIds1: ['CHARM'], mercId2: 'SPARE', talismanIds2: []}"),
        ("/inventory/sell", "{item_id: 'item_old_buckle', qty: -1}"),
        ("/inventory/sell", "{item_id: 'item_old_buckle', qty: 2147483647}"),
        ("/inventory/gem/craft", "{gem_id: 'awaken_star', qty: 2147483647}"),
        ("/inventory/gem/craft", "{gem_id: 'essence', qty: 1}"),
        ("/products/essence", "{qty: -5}"),
        ("/products/essence", "{qty: 2147483647}"),
        ("/products/buy", "{productId: 'star_chest'}"),
        ("/products/buy", "{productId: 'keepers_chest'}"),
        ("/products/multibuy", "{productId: 'calling_lamp', buyCount: 2147483647}"),
        ("/products/rotating-store/item/buy", "{_uid: -1}"),
        ("/battle/start", "{battleType: 'CAMPAIGN', payload: {party: null, level: null}}"),
        ("/battle/start", "{battleType: 'SIEGE', payload: {path: null}}"),
        ("/battle/start", "{battleType: 'NONE', payload: {}}"),
        ("/battle/complete", "{battleType: 'CAMPAIGN', payload: {result: 1}}"),
        ("/battle/Raid", "{battleType: 'CAMPAIGN', payload: {iteration: -1}}"),
        ("/castle/save", "{castle: null}"),
        ("/castle/buy-talent-slot", "{slot: -1}"),
        ("/castle/nameCastle", "{name: ''}"),
        ("/siege/set-party-and-get-opponent", "{party: ['HERO'], attackTalents: [null]}"),
        ("/siege/set-party-and-get-opponent", "{party: ['HERO', 'HERO'], attackTalents: []}"),
        ("/siege/recharge-talent", "{talentId: 'def_watch_lamp'}"),
        ("/coliseum/find-opponents", "{cId: 'unknown', mIds: [null]}"),
        ("/pod/PurchaseRest", "{mercId: 'HERO'}"),
        ("/user-replay/save", "{replay: {}}"),
        ("/tournament/join", "{tournament_id: 'unknown'}"),
    ];

    [Fact]
    public async Task Each_is_refused_with_a_message_and_changes_nothing()
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        // The cases rely on these picks: the fifth hero must stand outside the main party, and at
        // least one talisman must be worn by nobody, or First throws.
        var (hero, spare, charm) = WithPlayer(client, player =>
            (player.MainParty[0].ID, player.Heroes[4].ID, player.Talismans.First(talisman => talisman.EquippedOn == "").Id));
        string before = State();

        foreach (var (path, body) in cases)
        {
            // The replacement is plain text and respects case, so a key such as mercId stays
            // untouched, but a new body must not contain the three words in another sense.
            // JObject.Parse accepts the single quotes and the bare keys.
            var answer = await client.RequestAsync(path, JObject.Parse(body.Replace("HERO", hero).Replace("SPARE", spare).Replace("CHARM", charm)));
            // An accepted request has no error, which makes the condition null, and Assert.True
            // fails on null as it does on false. A refusal whose message does not begin with ID_
            // fails too.
            Assert.True(answer.Error?.message.StartsWith("ID_", StringComparison.Ordinal), $"{path} accepted {body}");
        }

        // Compared once after all the cases, so a failure here does not tell which of them made
        // the change.
        Assert.Equal(before, State());

        // Only what is listed here is watched. A handler that alters other parts of the player
        // needs them added.
        string State() => WithPlayer(client, player =>
            ServerJson.Write(new { player.Stat, player.Inventory, player.Parties, player.Castle, player.Heroes, player.Talismans }));
    }

    [Fact]
    public async Task A_room_that_is_not_open_yet_takes_no_affinity()
    {
        var client = await SignInAsync();
        var castle = WithPlayer(client, player =>
        {
            // Needs a room above the new player's level that offers an affinity, so that the level
            // is the only thing wrong with the request.
            var room = player.Call.Tables.CastleSections.Items.First(room => room.LevelRequirement > player.Stat.Level && room.AvailableAffinities.Count > 0);
            // The change goes into a clone, as it is meant to reach the server through the request
            // alone.
            var changed = player.Castle.Clone();
            changed.SectionStats[room.ID] = new(room.AvailableAffinities[0]);
            return changed;
        });

        Assert.Equal("ID_ERROR_LEVEL_TOO_LOW", (await client.RequestAsync("/castle/save", new { castle })).Error?.message);
    }
}
