/*
 * Pins down the requests that the services and managers send. Each row pairs a call with the text
 * expected for it, and SentBy runs the calls and returns what went out, to be compared with the
 * table in one go. A new service call belongs here as a row of its own.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;

namespace Brask.Tests.Heroes;

/// <summary>The local server accepts any verb and any spelling of a key, so only this table holds the services to the protocol.</summary>
public sealed class WireTests : OnlineTest
{
    /// <summary>
    /// A row reads as verb, path and body, with null where there is no body and "background" at the
    /// end where the call is sent that way. The spelling of the keys differs on purpose of the
    /// protocol: enhance takes target_id but promote takes targetId, so making them uniform breaks
    /// it.
    /// </summary>
    [Fact]
    public void Each_call_has_its_verb_path_and_keys()
    {
        var (heroes, talismans, items, store) = (Get<MercenaryService>(), Get<TalismanService>(), Get<UserInventoryService>(), Get<ProductService>());
        // The request is expected to name the member list "mercenaries" and to leave
        // HasChangedMain out: one party with hero a becomes parties:[{mercenaries:[a]}].
        var parties = new UserParties { Parties = [new() { MercenaryIds = ["a"] }], HasChangedMain = true };
        (Action Send, string Wire)[] calls =
        [
            (() => heroes.GetUserMercenaries(), "GET /user-mercenary/get null"),
            (() => heroes.EnhanceMercenary("a", []), "POST /user-mercenary/enhance {target_id:a,consume_ids:[]}"),
            (() => heroes.EvolveMercenary("a", ["b"]), "POST /user-mercenary/evolve {target_id:a,consume_ids:[b]}"),
            (() => heroes.PromoteMercenary("a"), "POST /user-mercenary/promote {targetId:a}"),
            (() => heroes.AwakenMercenary("a"), "POST /user-mercenary/awaken {target_id:a}"),
            (() => heroes.DisenchantMercenary(["a"]), "POST /user-mercenary/disenchant {mercenaryIds:[a]}"),
            (() => heroes.ClearSupportCooldown("a"), "POST /user-mercenary/clear-support-cooldown {supportId:a}"),
            (() => Get<PartyService>().UpdateUserParties(parties, new() { ["A"] = 1 }, null), "POST /user-parties/update {parties:[{mercenaries:[a]}],mights:{A:1}}"),
            (() => talismans.Equip("t", "a", null), "POST /talisman/equip {talisman_id:t,mercenary_id:a}"),
            (() => talismans.UnequipAll(["t", null!], null), "POST /talisman/unequip-all {talisman_ids:[t,null]}"),
            (() => talismans.SwapTalismans("a", ["t"], "b", [], null), "POST /talisman/swap-talismans {mercId1:a,talismanIds1:[t],mercId2:b,talismanIds2:[]}"),
            (() => items.SellItem("i", 2, null), "POST /inventory/sell {item_id:i,qty:2}"),
            (() => items.CraftGem("g", 2, null), "POST /inventory/gem/craft {gem_id:g,qty:2}"),
            (() => items.UsePotion("p", "a", null), "POST /inventory/potion/use {potion_id:p,target_id:a}"),
            (() => store.Buy("p", false, null, null), "POST /products/buy {productId:p,receipt:null,free_token:false,buyCount:1}"),
            (() => store.MultiBuy("p", true, "r", null, 10), "POST /products/multibuy {productId:p,receipt:r,free_token:true,buyCount:10}"),
            (() => store.ClaimIAP(null), "GET /products/check-purchase null"),
            (() => store.ClaimStarChest(null), "POST /products/star-chest/claim null"),
            (() => store.IsOfferRewardsReady("p", null), "POST /products/video-ad/ready {productId:p} background"),
            (() => store.PayToRefreshRotatingStore(null), "GET /products/rotating-store/refresh null"),
            (() => store.ExpandRotatingStore(null), "GET /products/rotating-store/expand null"),
            (() => Get<GiftNewsService>().ClaimGiftAsync(new() { UID = "g" }), "POST /gifts/claim {gift_uid:g}"),
            (() => Get<GiftsNewsManager>().MarkNewsToNotShowAgain("n", "skip"), "POST /settings/mark-news-as-read {newsId:n,type:skip} background"),
            (() => RewardedAdsManager.Instance.PrimeReward(RewardedVideoPlacement.ShopRefresh, "a"), "POST /user/primeReward {rewardId:a,placement:ShopRefresh}"),
        ];
        // Compares both sequences element by element, so a call that sends nothing, sends twice or
        // goes out of turn fails, just as a wrong key does.
        Assert.Equal(calls.Select(call => call.Wire), SentBy(calls.Select(call => call.Send)));
    }
}
