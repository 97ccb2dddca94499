using System.Globalization;
using Brask.Client.Gamedata;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What became of the request to rate the game.</summary>
public sealed class RateMyAppData
{
    public const string RATED_FLAG = "rated";

    [JsonProperty("status")] public string RateStatus { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("u_at")] public double RatedTime { get; set; }

    /// <returns>What there is for a rating. Malformed entries are left out.</returns>
    public static List<GamedataKeyValueStringInteger> GetRewards(ConstantWrapper constants)
    {
        List<GamedataKeyValueStringInteger> rewards = [];
        foreach (string reward in (constants.GetStringConstant("rma_rewards", null) ?? "").Split(','))
            if (reward.Split(':') is [var key, var amount] && int.TryParse(amount, CultureInfo.InvariantCulture, out int count))
                rewards.Add(new(key, count));
        return rewards;
    }

    public bool HasBeenRated() => RateStatus == RATED_FLAG;
}
