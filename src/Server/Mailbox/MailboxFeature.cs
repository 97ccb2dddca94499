/*
 * Fills a new player's mailbox, lists it and hands out what its gifts hold. The list is put
 * together from all features, each of which may add its part through AddToMailbox.
 */
namespace Brask.Server;

/// <summary>Lists and hands out gifts. Every player starts with the letters of content/server/mail.json.</summary>
public sealed class MailboxFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/gifts", List, storeAnswer: false);
        routes.Add("/gifts/claim", Claim);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        // Sent from last to first, so the file's first letter is the latest to be sent.
        foreach (var letter in Enumerable.Reverse(player.Call.Content.Read<List<Letter>>("mail")))
            player.SendGift(letter.Subject, letter.From, letter.Message, letter.Items);
    }

    public override void LimitTimes(Player player) => player.Gifts.ForEach(gift => gift.TimeStamp = (long)player.Call.Limit(gift.TimeStamp));

    private static GetGiftsAndNewsResponse List(PlayerCall call)
    {
        var mailbox = new GetGiftsAndNewsResponse();
        foreach (var feature in call.Features)
            feature.AddToMailbox(call, mailbox);
        mailbox.Gifts = call.Player.Gifts;
        return mailbox;
    }

    private static ClaimGiftResponse Claim(PlayerCall call, string giftUid)
    {
        var gift = call.Player.Gifts.Find(gift => gift.UID == giftUid) ?? throw Refusal.NotFound();
        // Once removed, a gift can't be found again, so a second claim is refused.
        call.Player.Gifts.Remove(gift);
        // SelectMany is lazy: filling drops is what carries out the grants, item by item.
        return new() { giftsClaimed = [gift.UID], drops = [.. gift.Items.SelectMany(item => call.Player.Grant(item.Key, item.Quantity))] };
    }

    private sealed record Letter(string Subject, string From, string Message, List<GamedataKeyValueStringInteger> Items);
}
