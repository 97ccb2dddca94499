using System.Diagnostics.CodeAnalysis;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The player's heroes. Answers are merged in place, so a screen that holds a hero sees every later change.</summary>
public sealed partial class MercenaryManager : CacheProvider<UserMercenary>
{
    private readonly HeldRecords<UserMercenary> roster = new(hero => hero.ID);

    public MercenaryManager() => UserMercenaries = new() { Mercenaries = roster.All };

    /// <summary>Empty until the set-up call has answered.</summary>
    public UserMercenaries UserMercenaries { get; }

    private static MercenaryService Service => ServiceLocator.Require<MercenaryService>();

    public bool HasMercenary(string? instanceId) => roster.Find(instanceId) != null;

    public UserMercenary? GetUserMercenaryById(string? id)
    {
        var hero = roster.Find(id);

        // Only a warning: saved parties may still name heroes that were consumed.
        if (hero == null && !string.IsNullOrEmpty(id))
            LogManager.LogWarning($"Cant find mercenary with string {id} in index");
        return hero;
    }

    /// <returns>The owned heroes among the ids, in their order.</returns>
    [return: NotNullIfNotNull(nameof(ids))]
    public List<UserMercenary>? GetUserMercenariesById(IEnumerable<string?>? ids) => ids?.Select(GetUserMercenaryById).OfType<UserMercenary>().ToList();

    [return: NotNullIfNotNull(nameof(ids))]
    public Dictionary<string, UserMercenary>? GetUserMercenariesByIdAsDict(IEnumerable<string?>? ids) =>
        GetUserMercenariesById(ids?.Distinct())?.ToDictionary(hero => hero.ID);

    /// <summary>Merges the complete roster: heroes that it lacks are removed.</summary>
    public void CopyMercenaries(UserMercenaries? updatedMercenaries)
    {
        if (updatedMercenaries?.Mercenaries is { } all)
            roster.MergeComplete(all);
        else
            LogManager.LogError("New mercenaries is null.");
    }

    /// <summary>Merges changed and new heroes, and removes none.</summary>
    public void UpdateMercenaries(IEnumerable<UserMercenary> userMercenaries) => userMercenaries.ToList().ForEach(hero => Merge(hero).Answers.Changed());

    /// <summary>Forgets the talismans that a consumed hero wore: they are lost with it.</summary>
    public void LocalUnequipMercTalismans(UserMercenary mercenary) =>
        ServiceLocator.Require<TalismanManager>().RemoveLocalTalismans(mercenary.EquippedTalismans);

    /// <returns>The held hero.</returns>
    private UserMercenary Merge(UserMercenary received)
    {
        var hero = roster.Merge(received);
        // The castle may have changed while the answer was on its way.
        hero.CastleEquipped = ServiceLocator.Get<ICastleManager>()?.IsMercenaryInCastleParty(hero.ID) ?? hero.CastleEquipped;
        return hero;
    }

    private void RemoveConsumed(List<string> ids)
    {
        var castle = ServiceLocator.Require<ICastleManager>();
        if (ids.Exists(castle.IsMercenaryInCastleParty))
            castle.GetCastle(null);
        foreach (var hero in ids.Select(roster.Find).OfType<UserMercenary>())
        {
            ServiceLocator.Require<ColiseumManager>().RemoveMercFromAllParties(hero.ID);
            LocalUnequipMercTalismans(hero);
        }

        roster.Remove(ids);
    }
}
