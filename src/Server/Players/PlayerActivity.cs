using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Something that a player did, in the terms in which achievements and quests state their conditions.</summary>
/// <param name="Type">An "e_type" of the game data, such as "COMPLETE_BATTLE".</param>
public sealed record PlayerActivity(string Type, JObject Facts, int Amount)
{
    public const string CompleteBattle = "COMPLETE_BATTLE";
    public const string UserProgression = "USER_PROGRESSION";
    public const string MercenaryProgression = "MERCENARY_PROGRESSION";
    public const string TalismanProgression = "TALISMAN_PROGRESSION";
    public const string CastleProgression = "CASTLE_PROGRESSION";
    public const string GachaProgression = "GACHA_PROGRESSION";
    public const string JoinGuild = "JOIN_GUILD";

    /// <summary>Whether the type is the same and every condition equals the fact of its name.</summary>
    public bool Matches(string type, JObject? conditions) =>
        type == Type && (conditions ?? []).Properties().All(condition => JToken.DeepEquals(condition.Value, Facts[condition.Name]));
}
