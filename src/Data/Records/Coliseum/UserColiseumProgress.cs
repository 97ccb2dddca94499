using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's state in one arena.</summary>
public sealed class UserColiseumProgress
{
    /// <summary>The arena's id.</summary>
    public string CId { get; set; } = "";

    [JsonProperty("pts")] public int Points { get; set; }
    [JsonProperty("stk")] public int Streak { get; set; }

    /// <summary>The player's party.</summary>
    public Dictionary<int, UserMercenary> Mercenaries { get; set; } = [];

    public List<Talisman> Talismans { get; set; } = [];
    public List<ColiseumOpponent> Opponents { get; set; } = [];
}
