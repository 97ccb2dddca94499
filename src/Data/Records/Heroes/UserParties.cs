using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's parties in their order.</summary>
public sealed class UserParties
{
    [JsonProperty("parties")] public List<UserParty> Parties { get; set; } = [];

    /// <summary>True while a change has not been sent to the server.</summary>
    [JsonIgnore] public bool HasChangedMain { get; set; }

    [JsonIgnore] public bool HasChangedSecondary { get; set; }

    public void CopyUserParties(UserParties newUserParties) => Parties = newUserParties.Parties;
}
