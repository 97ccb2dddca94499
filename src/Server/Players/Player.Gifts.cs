namespace Brask.Server;

// The mailbox.
public sealed partial class Player
{
    /// <summary>The unclaimed gifts, newest first.</summary>
    public List<Gift> Gifts => State<UnclaimedGifts>();

    /// <summary>Puts a gift into the mailbox. Subject, sender and message are text ids, or literal names.</summary>
    /// <param name="rewards">Keys as <see cref="Grant(string, int)"/> takes them.</param>
    /// <param name="payload">With an event id, the gift waits on the event's screen instead of in the mailbox.</param>
    public Gift SendGift(string subject, string from, string message, IEnumerable<GamedataKeyValueStringInteger> rewards, GiftMessagePayload? payload = null)
    {
        string id = Call.NewId();
        var gift = new Gift(subject, from, message)
        {
            ID = id,
            UID = id,
            Type = string.IsNullOrEmpty(payload?.EventId) ? "MAIL" : "QUEST",
            TimeStamp = (long)Call.NowSeconds,
            Items = [.. rewards.Select(reward => new GiftItem { Key = reward.Key, Quantity = reward.GetValue() })],
            Payload = payload,
        };

        // Made-up players never read their mail.
        if (!IsMadeUp)
            Gifts.Insert(0, gift);
        return gift;
    }

    private sealed class UnclaimedGifts : List<Gift>;
}
