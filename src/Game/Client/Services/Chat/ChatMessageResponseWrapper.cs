using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class ChatMessageResponseWrapper : Response
{
    [JsonProperty("message")] public ServiceChatMessage? Message { get; set; }

    /// <summary><see cref="int.MinValue"/> when the answer doesn't carry it.</summary>
    [JsonProperty("daily_donations")] public int DailyDonations { get; set; } = int.MinValue;
}
