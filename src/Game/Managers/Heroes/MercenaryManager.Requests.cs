using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using HeroCallback = System.Action<Brask.Client.ResponseError?, Brask.Client.Model.UserMercenary?>;

namespace Brask.Sarvik.Managers;

// The operations that change heroes on the server. A callback gets the held hero, or an error.
public sealed partial class MercenaryManager
{
    public void EnhanceMercenary(string targetId, List<string> consumeIds, HeroCallback? callback) =>
        Upgrade(targetId, [.. consumeIds], consumed => Service.EnhanceMercenary(targetId, consumed), callback);

    public void EvolveMercenary(string targetId, List<string> consumeIds, HeroCallback? callback) =>
        Upgrade(targetId, [.. consumeIds], consumed => Service.EvolveMercenary(targetId, consumed), callback);

    public void PromoteMercenary(string targetId, HeroCallback? callback) => Upgrade(targetId, [], _ => Service.PromoteMercenary(targetId), callback);

    public void AwakenMercenary(string targetId, HeroCallback? callback) => Upgrade(targetId, [], _ => Service.AwakenMercenary(targetId), callback);

    public void EnchantWeapon(string mercenaryId, string scrollId, HeroCallback? callback) =>
        Upgrade(mercenaryId, [], _ => Service.EnchantWeapon(mercenaryId, scrollId), callback);

    public void RerollEnchantment(string mercenaryId, HeroCallback? callback) =>
        Upgrade(mercenaryId, [], _ => Service.RerollEnchantment(mercenaryId), callback);

    public void SellMercenary(string mercenaryId, Action<ResponseError?>? callback) =>
        Consume([mercenaryId], _ => Service.SellMercenary(mercenaryId), callback);

    public void DisenchantMercenary(List<string> mercenaryIds, Action<ResponseError?>? callback) =>
        Consume([.. mercenaryIds], ids => Service.DisenchantMercenary(ids), callback);

    /// <summary>Saves the hero's lock and equipped skill if it is marked as changed.</summary>
    public void CheckUpdateMercenary(UserMercenary? mercenary, Action<ResponseError?>? callback = null) =>
        SaveChanges(mercenary, hero => Service.UpdateMercenary(hero), callback);

    /// <summary>Saves all heroes that are marked as changed.</summary>
    public void SaveUnsent() => roster.All.ForEach(hero => CheckUpdateMercenary(hero));

    /// <summary>Saves the name that <see cref="UserMercenary.Rename"/> has set.</summary>
    public void NameMercenary(UserMercenary? mercenary, Action<ResponseError?>? callback) =>
        SaveChanges(mercenary, hero => Service.NameMercenary(hero), callback);

    private void Upgrade(string targetId, List<string> consumeIds, Func<List<string>, Task<UserMercenary?>> request, HeroCallback? callback)
    {
        if (!CheckOwned([targetId, .. consumeIds]))
        {
            callback?.Invoke(new ResponseError(), null);
            return;
        }

        SaveUnsent([targetId, .. consumeIds]);
        ClientUtils.RunAsync(() => request(consumeIds), (error, reply) =>
        {
            if (reply == null)
            {
                callback?.Invoke(error ?? ClientUtils.ProcessingError(), null);
                return;
            }

            var hero = Merge(reply);
            hero.Answers.Changed();
            RemoveConsumed(consumeIds);
            callback?.Invoke(null, hero);
        });
    }

    private void Consume(List<string> ids, Func<List<string>, Task<UserMercenary?>> request, Action<ResponseError?>? callback)
    {
        if (!CheckOwned(ids))
        {
            callback?.Invoke(new ResponseError());
            return;
        }

        SaveUnsent(ids);
        ClientUtils.RunAsync(() => request(ids), (error, _) =>
        {
            if (error == null)
                RemoveConsumed(ids);
            callback?.Invoke(error);
        });
    }

    /// <summary>
    /// The server would refuse to take a hero whose lock has only been opened here, and its answer would undo a lock or a
    /// choice of skill that it doesn't know.
    /// </summary>
    private void SaveUnsent(List<string> heroIds) => heroIds.ForEach(id => CheckUpdateMercenary(roster.Find(id)));

    private void SaveChanges(UserMercenary? hero, Func<UserMercenary, Task<UserMercenary?>> request, Action<ResponseError?>? callback)
    {
        if (hero is not { HasChanged: true })
        {
            callback?.Invoke(null);
            return;
        }

        hero.HasChanged = false;
        ManagerRequests.Save(hero.Answers, Send, (error, reply) =>
        {
            if (error != null)
            {
                LogManager.LogError("Error updating mercenary.");
                hero.HasChanged = true;
            }
            else if (reply != null)
            {
                MergeSaved(reply);
            }

            callback?.Invoke(error);
        });

        // He may have been sold before the last save.
        Task<UserMercenary?> Send() => HasMercenary(hero.ID) ? request(hero) : Task.FromResult<UserMercenary?>(null);
    }

    private void MergeSaved(UserMercenary reply)
    {
        if (roster.Find(reply.ID) is not { } held)
        {
            LogManager.LogError("User does not have the updated mercenary.");
        }
        else if (!held.HasChanged && !held.Answers.IsWaiting)
        {
            // With a change made during the round trip, or another save under way, the reply would already be out of date.
            Merge(reply);
            held.CustomName = reply.CustomName;
        }
    }

    private bool CheckOwned(List<string> ids)
    {
        int missing = ids.FindIndex(id => !HasMercenary(id));
        if (missing >= 0)
            LogManager.LogError("User does not have the mercenary with id: " + ids[missing]);
        return missing < 0;
    }
}
