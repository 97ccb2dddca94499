/*
 * Sends talisman changes to the server and merges the answers into the owned talismans and,
 * through MercenaryManager, into the heroes. Equipping, levelling and selling first check locally
 * that the player has what is named, and refuse without a server call if not. Local state changes
 * only once an answer has come. The merge helpers return null on success and an error otherwise.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

// The operations that change talismans on the server.
public sealed partial class TalismanManager
{
    private const string NotOwnedMessage = "User does not have the talisman.";

    private static TalismanService Service => ServiceLocator.Require<TalismanService>();

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    public void EquipTalisman(string talismanId, string mercenaryId, Action<ResponseError?, EquipTalismanResponse?>? callback)
    {
        if (owned.Find(talismanId) == null || !Heroes.HasMercenary(mercenaryId))
        {
            callback.Complete(Fail("User does not have the talisman or mercenary"), null);
            return;
        }

        // The merge runs only if the server gave no error. If the reply turns out to be
        // incomplete, the merge's own error becomes the result.
        Service.Equip(talismanId, mercenaryId, (error, reply) => callback.Complete(error ?? MergeEquipped(reply), reply));
    }

    public void UnequipTalisman(string talismanId, Action<ResponseError?, EquipTalismanResponse?>? callback) =>
        Service.Unequip(talismanId, (error, reply) => callback.Complete(error ?? MergeUnequipped(reply), reply));

    /// <param name="talismanIds">Of one hero. Empty slots may be among them.</param>
    public void UnequipAll(List<string> talismanIds, Action<ResponseError?, TalismanListResponse?>? callback) =>
        Service.UnequipAll(talismanIds, (error, reply) => callback.Complete(error ?? MergeUnequipped(reply), reply));

    public void SwapAll(
        string mercId1, List<string> talismanIds1, string mercId2, List<string> talismanIds2, Action<ResponseError?, SwapTalismansResponse?>? callback) =>
        Service.SwapTalismans(mercId1, talismanIds1, mercId2, talismanIds2, (error, reply) =>
        {
            // A reply is merged whenever there is one. Its talismans come as lists within a list,
            // hence the nested loops, and those that the player doesn't hold are passed over.
            if (reply != null)
            {
                Heroes.UpdateMercenaries(reply.Mercenaries);
                reply.Talismans.ForEach(worn => worn.ForEach(talisman => MergeIfHeld(talisman)));
            }

            callback?.Invoke(error, reply);
        });

    /// <param name="callback">Gets the reply's talisman, not the held one; neither an error nor a talisman when the roll failed.</param>
    public void LevelUpTalisman(string talismanId, Action<ResponseError?, Talisman?>? callback)
    {
        if (owned.Find(talismanId) == null)
        {
            callback.Complete(Fail(NotOwnedMessage), null);
            return;
        }

        Service.LevelUp(talismanId, (error, reply) =>
        {
            // A failed roll brings no reply, so the held talisman stays as it is.
            if (reply != null)
                MergeIfHeld(reply);
            callback?.Invoke(error, reply);
        });
    }

    public void SellTalismans(List<string> talismanIds, Action<ResponseError?>? callback)
    {
        // Copied because the caller may change its list before the answer arrives. The check, the
        // request and the removal have to use the same ids.
        List<string> sold = [.. talismanIds];
        // One unknown id refuses the whole sale before anything is sent.
        if (sold.Exists(id => owned.Find(id) == null))
        {
            var error = Fail(NotOwnedMessage);
            callback?.Invoke(error);
            return;
        }

        Service.SellTalismans(sold, error =>
        {
            // The talismans leave the collection only after the server has confirmed the sale.
            if (error == null)
                owned.Remove(sold);
            callback?.Invoke(error);
        });
    }

    /// <summary>
    /// The message goes to the log only; the returned error doesn't carry it.
    /// </summary>
    private static ResponseError Fail(string logMessage)
    {
        LogManager.LogError(logMessage);
        return new();
    }

    private static ResponseError? MergeFormerWearer(UserMercenary hero)
    {
        // A hero that the player doesn't have is reported as an error and not handed to
        // UpdateMercenaries.
        if (!Heroes.HasMercenary(hero.ID))
            return Fail("User does not have the mercenary that the talisman was equipped on.");
        Heroes.UpdateMercenaries([hero]);
        return null;
    }

    private ResponseError? MergeEquipped(EquipTalismanResponse? reply)
    {
        // Both the hero and the talisman must be present, or neither is merged.
        if (reply is not { Mercenary: { } hero, Talisman: { } talisman })
            return Fail("Equip call did not return with a valid response.");
        Heroes.UpdateMercenaries([hero]);
        // The callback's reply then carries the result of the merge instead of the received
        // talisman.
        reply.Talisman = MergeIfHeld(talisman);
        return null;
    }

    private ResponseError? MergeUnequipped(EquipTalismanResponse? reply)
    {
        if (reply is not { Mercenary: { } hero, Talisman: { } talisman })
            return Fail("Unequip call did not return with a valid response.");
        // Comes before the check of the hero, so the talisman is up to date even when an unknown
        // wearer makes the result an error.
        reply.Talisman = MergeIfHeld(talisman);
        return MergeFormerWearer(hero);
    }

    private ResponseError? MergeUnequipped(TalismanListResponse? reply)
    {
        if (reply is not { Mercenary: { } hero, Talismans: { } talismans })
            return Fail("Unequip all call did not return with a valid response.");
        // Order and number of the talismans stay the same, as each is replaced by its merged
        // counterpart.
        reply.Talismans = talismans.ConvertAll(MergeIfHeld);
        return MergeFormerWearer(hero);
    }

    /// <summary>
    /// A talisman that is not held is returned as received and is not added to the collection.
    /// </summary>
    private Talisman MergeIfHeld(Talisman received) => owned.Find(received.Id) == null ? received : owned.Merge(received);
}
