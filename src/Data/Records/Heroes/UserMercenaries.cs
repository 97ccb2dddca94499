using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>All heroes of the player.</summary>
public sealed class UserMercenaries
{
    /// <summary>Null if the response doesn't include them.</summary>
    [JsonProperty("mercenaries")] public List<UserMercenary>? Mercenaries { get; set; }

    /// <summary>
    /// Updates the list in place: existing heroes keep their objects and order, new ones are appended and missing ones
    /// removed.
    /// </summary>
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

    /// <returns>The hero id of that owned instance.</returns>
    public string GetDataID(string instanceId) => GetUserMercenary(instanceId)?.GID ?? "";
}
