using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's districts. The server still sends them, but they are unused.</summary>
public sealed class UserDistricts
{
    [JsonProperty("districts")] public List<UserDistrict> Districts { get; set; } = [];

    public UserDistrict? GetUserDistrict(string? id) =>
        string.IsNullOrEmpty(id) ? null : Districts.FindLast(district => district.Gid == id);

    /// <summary>Copies slot by slot and removes nothing.</summary>
    public void CopyDistricts(UserDistricts newDistricts)
    {
        foreach (var (index, district) in newDistricts.Districts.Index())
        {
            if (index < Districts.Count)
                Districts[index].CopyDistrict(district);
            else
                Districts.Add(district);
        }
    }
}
