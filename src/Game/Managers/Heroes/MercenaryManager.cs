using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's heroes.</summary>
public sealed class MercenaryManager : CacheProvider<UserMercenary>, IMercenaryManager
{
    public UserMercenaries UserMercenaries { get; } = new();

    public void CopyMercenaries(UserMercenaries mercenaries) => UserMercenaries.CopyMercenaries(mercenaries);

    public UserMercenary? GetUserMercenaryById(string? id) => id == null ? null : UserMercenaries.GetUserMercenary(id);

    public void GetSupportIds()
    {
    }

    public Dictionary<string, UserMercenary> GetUserMercenariesByIdAsDict(List<string> ids) =>
        ids.Distinct().Select(GetUserMercenaryById).OfType<UserMercenary>().ToDictionary(hero => hero.ID);
}
