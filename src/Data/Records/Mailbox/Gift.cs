using System.Globalization;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A gift in the player's mailbox. Its texts are either literal or text ids.</summary>
public sealed class Gift
{
    [JsonProperty("subject")] private string _subject = "";
    [JsonProperty("from")] private string _from = "";
    [JsonProperty("message")] private string _message = "";

    public Gift()
    {
    }

    public Gift(string subject, string from, string message) => (_subject, _from, _message) = (subject, from, message);

    [JsonProperty("_id")] public string ID { get; set; } = "";

    /// <summary>The id used to claim it.</summary>
    [JsonProperty("_uid")] public string UID { get; set; } = "";

    [JsonProperty("product_id")] public string ProductId { get; set; } = "";
    [JsonProperty("orig_items")] public List<GiftItem> Items { get; set; } = [];

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("timestamp")] public long TimeStamp { get; set; }

    [JsonProperty("type")] public string Type { get; set; } = "";
    [JsonProperty("payload")] public GiftMessagePayload? Payload { get; set; }

    [JsonIgnore] public string Subject => LocalizeId(_subject);
    [JsonIgnore] public string From => LocalizeId(_from);

    /// <summary>With markup; what others have written is quoted.</summary>
    [JsonIgnore] public string Message => IsId(_message) ? FormatMessage() : RecordContext.Current.Quote(_message);

    public string FormattedTimestamp() => RecordContext.Current.ToLocalTime(TimeStamp)?.ToString("F", CultureInfo.CurrentCulture) ?? "";

    private string FormatMessage()
    {
        try
        {
            return SafeFormat.Format(RecordContext.Current.Localize(_message), [.. (Payload?.MsgArgs ?? []).Select(FormatArgument)]);
        }
        catch (FormatException failure)
        {
            LogManager.LogError($"Unable to format message: {failure.Message}");
            return _message;
        }
    }

    // An argument is a text id, or an ordinal such as "ORD_3". Anything else is a name, and a player may be called "ORDEN".
    private static string FormatArgument(string? argument)
    {
        if (argument == null)
            return "";
        string text = LocalizeId(argument);
        if (text.StartsWith("ORD_", StringComparison.Ordinal)
            && int.TryParse(text.AsSpan(4), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
        {
            return RecordContext.Current.LocalizeOrdinal(number);
        }
        return text != argument ? text : RecordContext.Current.Quote(argument);
    }

    private static string LocalizeId(string text) => IsId(text) ? RecordContext.Current.Localize(text) : text;

    private static bool IsId(string text) => text.StartsWith("ID_", StringComparison.Ordinal);
}
