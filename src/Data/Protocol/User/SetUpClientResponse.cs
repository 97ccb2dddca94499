/*
 * Collects the parts of the player's state, each under its own JSON key. The keys mix snake case
 * and camel case, so each is spelled out and can't be derived from the property's name. No part
 * has a default, so a reader must check each for null before using it.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The player's whole state, fetched once after the sign-in. Any part may be missing.</summary>
public sealed class SetUpClientResponse
{
    [JsonProperty("inventory")] public Inventory? Inventory { get; set; }
    [JsonProperty("user_settings")] public UserSettings? UserSettings { get; set; }
    [JsonProperty("user_mercenaries")] public UserMercenaries? UserMercenaries { get; set; }
    [JsonProperty("user_castle")] public Castle? UserCastle { get; set; }
    [JsonProperty("user_districts")] public UserDistricts? UserDistricts { get; set; }
    [JsonProperty("user_parties")] public UserParties? UserParties { get; set; }
    [JsonProperty("userStore")] public UserStore? UserStore { get; set; }
    [JsonProperty("prism_shop")] public RotatingStore? RotatingStore { get; set; }
    /// <summary>
    /// Null when missing, whereas StoreResponse and ClaimStampEventResponse fall back to an empty
    /// list.
    /// </summary>
    [JsonProperty("stamp_events")] public List<UserStampEvent>? UserStampEvents { get; set; }
    [JsonProperty("user_achievements")] public AchievementsQuestsResponse? AchievementsQuestResponse { get; set; }
    [JsonProperty("talismans")] public List<Talisman>? Talismans { get; set; }
    [JsonProperty("campaigns")] public List<Campaign>? Campaigns { get; set; }
    [JsonProperty("messages")] public List<GuildFeedItem>? Messages { get; set; }
}
