/*
 * Checks how a gift turns its ids and arguments into the text a player reads. The message is
 * looked up as a template, and its arguments are translated, turned into ordinals or quoted before
 * they fill the placeholders. The constructor adds the two texts that the gifts refer to.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Model;

public sealed class MailboxTests : IDisposable
{
    private readonly PlayedGame game = new();

    public MailboxTests()
    {
        game.Texts["ID_REWARD"] = "Rank {0} in {1}";
        game.Texts["ID_SEASON"] = "Spring";
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_gift_speaks_the_players_language()
    {
        var gift = PlayedGame.Read<Gift>(
            """{"subject": "Welcome", "from": "ID_SEASON", "message": "ID_REWARD", "payload": {"msg_args": ["ORD_2", "ID_SEASON"]}}""");

        // Message is read twice because translating must not change the stored arguments; they are
        // also written back as they came.
        Assert.Equal(("Welcome", "Spring", "Rank 2. in Spring", "Rank 2. in Spring"), (gift.Subject, gift.From, gift.Message, gift.Message));
        Assert.Contains("\"msg_args\":[\"ORD_2\",\"ID_SEASON\"]", PlayedGame.Write(gift));
    }

    [Fact]
    public void Names_of_players_and_clans_stay_names()
    {
        var gift = PlayedGame.Read<Gift>("""{"message": "ID_REWARD", "payload": {"msg_args": ["ORDEN", "<size=99>{7}"]}}""");

        // ORDEN begins like an ordinal but is none, and the {7} in a name must not be taken for a
        // placeholder.
        Assert.Equal($"Rank {RichText.Quote("ORDEN")} in {RichText.Quote("<size=99>{7}")}", gift.Message);
    }

    [Fact]
    public void A_missing_argument_and_an_impossible_time_are_no_error()
    {
        var gift = PlayedGame.Read<Gift>("""{"message": "ID_REWARD", "payload": {"msg_args": [null, "ID_SEASON"]}}""");

        Assert.Equal("Rank  in Spring", gift.Message);
        // A time beyond the range of DateTime ends up in the year 9999 instead of throwing.
        Assert.Equal(9999, TimeCultureManager.FromUnixTime(long.MaxValue).Year);
    }

    [Fact]
    public void A_message_without_its_arguments_shows_its_id()
    {
        using var errors = new HeardErrors();

        // The template needs two arguments and has none, so the error is logged and the bare id is
        // shown.
        Assert.Equal("ID_REWARD", PlayedGame.Read<Gift>("""{"message": "ID_REWARD"}""").Message);
        Assert.StartsWith("Unable to format message: ", Assert.Single(errors));
    }
}
