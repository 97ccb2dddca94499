/*
 * Carries an achievement's id and resolves its game data on demand.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class AchievementReceived
{
    [JsonProperty("id")] public string Id { get; set; } = "";

    private AchievementData? data;

    /// <summary>
    /// A null result isn't kept, so the next call looks again.
    /// </summary>
    public AchievementData? GetAchievementData() => data ??= RecordContext.Current.Gamedata?.Achievements.FindByPK(Id);
}
