using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>All heroes of the player.</summary>
public sealed class UserMercenaries
{
    /// <summary>Missing when an answer doesn't tell of them.</summary>
    [JsonProperty("mercenaries")] public List<UserMercenary>? Mercenaries { get; set; }

    /// <summary>Heroes that stay keep their object and order, new ones follow, the others go.</summary>
    public void CopyMercenaries(UserMercenaries? newMercenaries)
    {
        if (newMercenaries?.Mercenaries is not { } fresh)
        {
            LogManager.LogError("New mercenaries is null.");
            return;
        }

        var left = new Dictionary<string, UserMercenary>(fresh.Count);
        foreach (var hero in fresh)
            left[hero.ID] = hero;

        Mercenaries ??= [];
        Mercenaries.RemoveAll(owned => !left.ContainsKey(owned.ID));
        foreach (var owned in Mercenaries)
        {
            if (left.Remove(owned.ID, out var update))
                owned.Copy(update);
        }
        foreach (var hero in fresh)
        {
            if (left.Remove(hero.ID, out var added))
                Mercenaries.Add(added);
        }
    }

    public UserMercenary? GetUserMercenary(string instanceId) => Mercenaries?.Find(hero => hero.ID == instanceId);

    /// <returns>Which hero the player's own one is.</returns>
    public string GetDataID(string instanceId) => GetUserMercenary(instanceId)?.GID ?? "";
}
