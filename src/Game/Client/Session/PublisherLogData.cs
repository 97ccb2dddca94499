using Brask.Client.Model;

namespace Brask.Client;

/// <summary>The user data that goes with every log sent to the publisher: install, start, end and purchase.</summary>
public static class PublisherLogData
{
    public const string StoreName = "google";

    public static Dictionary<string, string?> GetTexts(User user) => new()
    {
        ["zorv_game_uid"] = user.Zorvex?.Id,
        ["adjustid"] = AttributionService.AdId,
        ["brask_uid"] = user.Id,
        ["leanplum_uid"] = user.Id,
    };

    public static Dictionary<string, long> GetNumbers(UserStat stat) => new() { ["ulv"] = stat.Level };
}
