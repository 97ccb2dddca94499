/*
 * Calls service and manager methods and compares the verb, path, body and background mark of what
 * they send with a written table. The three tests split the services by subject and hand their
 * rows to AssertSent, which records requests in the client's middleware and puts empty handlers on
 * their routes. The arguments can therefore be short made-up ids. Row order, key order within a
 * body and letter case all count, because the texts are compared as they are.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Server;

namespace Brask.Tests.Online;

/// <summary>The local server accepts any verb and any spelling of a key, so only these tables hold the services to the protocol.</summary>
public sealed class WireTests : OnlineTest
{
    [Fact]
    public void Calls_about_heroes_and_purchases_keep_to_the_protocol()
    {
        var (heroes, talismans, items, store) = (Get<MercenaryService>(), Get<TalismanService>(), Get<UserInventoryService>(), Get<ProductService>());
        // HasChangedMain is set here and absent from the expected body, so the row for the parties
        // checks that the flag stays on the client. MercenaryIds goes out under the name
        // mercenaries.
        var parties = new UserParties { Parties = [new() { MercenaryIds = ["a"] }], HasChangedMain = true };
        // Key spelling varies from path to path, such as target_id for evolving but targetId for
        // promoting, so a row can't be modelled on its neighbour. Null inside a body or list, as
        // in receipt:null or [t,null], has to be written out and not skipped. A single purchase
        // sends buyCount:1 though its caller names no count.
        AssertSent(
            (() => heroes.GetUserMercenaries(), "GET /user-mercenary/get null"),
            (() => heroes.EnhanceMercenary("a", []), "POST /user-mercenary/enhance {target_id:a,consume_ids:[]}"),
            (() => heroes.EvolveMercenary("a", ["b"]), "POST /user-mercenary/evolve {target_id:a,consume_ids:[b]}"),
            (() => heroes.PromoteMercenary("a"), "POST /user-mercenary/promote {targetId:a}"),
            (() => heroes.AwakenMercenary("a"), "POST /user-mercenary/awaken {target_id:a}"),
            (() => heroes.DisenchantMercenary(["a"]), "POST /user-mercenary/disenchant {mercenaryIds:[a]}"),
            (() => heroes.ClearSupportCooldown("a"), "POST /user-mercenary/clear-support-cooldown {supportId:a}"),
            (() => Get<PartyService>().UpdateUserParties(parties, new() { ["A"] = 1 }, null), "POST /user-parties/update {parties:[{mercenaries:[a]}],mights:{A:1}} background"),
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
            (() => RewardedAdsManager.Instance.PrimeReward(RewardedVideoPlacement.ShopRefresh, "a"), "POST /user/primeReward {rewardId:a,placement:ShopRefresh}"));
    }

    /// <summary>
    /// Some GET rows carry a body, such as /siege/getLeaderBoards, and some plain reads are POST,
    /// such as /campaign/getCampaigns. The verb can't be derived from what a call does, so it is
    /// part of the expectation.
    /// </summary>
    [Fact]
    public void Calls_about_battles_and_the_castle_keep_to_the_protocol()
    {
        var (battles, tower, coliseum, castle, siege) = (Get<BattleService>(), Get<PODService>(), Get<ColiseumService>(), Get<CastleService>(), Get<SiegeService>());
        // The start payload carries the game data version, so the expected text takes the version
        // loaded now, or nothing after the colon when there is none.
        string version = GamedataManager.Instance?.Version ?? "";
        // Enum values are mapped for the wire: TIMEDUNGEON goes out as TIME_DUNGEON, and the value
        // cast from 9 as an empty battleType instead of a number. In the interpolated row doubled
        // braces stand for single ones, so {{payload: is compared as {payload:.
        AssertSent(
            (() => battles.StartBattle<StartColiseumPayload, StartColiseumResponsePayload>(CombatModeTypes.COLISEUM_APVP, new(["a"], "c", "o"), (_, _) => { }),
                $"POST /battle/start {{payload:{{party:[a],supportId:,gameDataVersion:{version},cId:c,opponentId:o}},battleType:COLISEUM_APVP}}"),
            (() => battles.Revive(CombatModeTypes.TIMEDUNGEON, "b", ""), "POST /battle/Revive {battleId:b,battleType:TIME_DUNGEON,potionId:}"),
            (() => battles.Raid((CombatModeTypes)9, new() { Iteration = 2 }), "POST /battle/Raid {payload:{iteration:2},battleType:}"),
            (() => Get<CampaignService>().GetCampaignsAsync(), "POST /campaign/getCampaigns {}"),
            (() => Get<TimedDungeonService>().GetActiveDungeons((_, _) => { }), "GET /timed-dungeon/GetTimedDungeons null"),
            (() => Get<TournamentService>().JoinTournament("t", true, (_, _) => { }), "GET /tournament/join {tournament_id:t,free_token:true}"),
            (() => Get<TournamentService>().DraftCard("c", (_, _) => { }), "GET /tournament/draft-card {card_id:c}"),
            (() => tower.GetActivePOD(), "GET /pod/GetPod null"),
            (() => tower.UnlockPOD((_, _, _) => { }), "POST /pod/UnlockPod null"),
            (() => tower.ForceRest("a", (_, _) => { }), "POST /pod/ForceRest {mercId:a}"),
            (() => tower.GetLeaderboards((_, _, _) => { }), "GET /pod/GetLeaderBoards null"),
            (() => coliseum.GetAllColiseums(), "GET /coliseum/get null"),
            (() => coliseum.FindOpponents("c", ["a", "b"]), "POST /coliseum/find-opponents {cId:c,mIds:[a,b]}"),
            (() => coliseum.RefreshMerc("a"), "POST /coliseum/refresh-merc {mId:a}"),
            (() => coliseum.GetLeaderboard("c"), "POST /coliseum/leaderboard {cId:c}"),
            (() => castle.GetCastleAsync(), "GET /castle/get null"),
            (() => castle.BuyTalentSlotAsync(3), "POST /castle/buy-talent-slot {slot:3}"),
            (() => castle.UnlockTalentAsync("t"), "POST /castle/unlock-talent {talent_id:t}"),
            (() => castle.LevelUpTalentAsync("t"), "POST /castle/level-up-talent {talent_id:t}"),
            (() => siege.RegisterPartyAndGetOpponent(["a"], ["t"]), "POST /siege/set-party-and-get-opponent {party:[a],attackTalents:[t]}"),
            (() => siege.GetNextSiege(), "GET /siege/get-next-opponent null"),
            (() => siege.GetLeaderBoards("s"), "GET /siege/getLeaderBoards {previousId:s}"),
            (() => siege.RechargeTalent("t"), "POST /siege/recharge-talent {talentId:t}"),
            (() => siege.UseEspionage("t"), "GET /siege/use-attack-talent {talentId:t}"),
            (() => siege.GetSiegeReplay("b"), "POST /siege/getSiegeReplay {battleId:b}"));
    }

    [Fact]
    public void Calls_about_clans_and_contests_keep_to_the_protocol()
    {
        var (clans, contests, challenges) = (Get<GuildService>(), Get<QuestEventsService>(), Get<DailyChallengesEventService>());
        // Unset values are treated in two ways: SearchGuild writes its unset filters as null,
        // whereas GetQuestEvents with null arguments sends an empty object. The member concerned
        // is targetId for a kick, userId for a demotion and targetUserId for a rank. The
        // background mark differs between close relatives too: approving has it, denying has not.
        AssertSent(
            (() => clans.JoinGuild("g", "m"), "POST /guild/AskToJoin {guild:g,msg:m} background"),
            (() => clans.LeaveGuild(), "POST /guild/LeaveGuild null"),
            (() => clans.GetGuildInfo("g"), "POST /guild/GetGuildInfo {guild:g}"),
            (() => clans.GetUserGuildInfo(), "GET /guild/GetUserGuildInfo null"),
            (() => clans.SearchGuild(new() { GuildType = GuildTypes.OPEN }),
                "POST /guild/SearchGuild {name:null,region:null,tag:null,minMembers:null,maxMembers:null,guildType:OPEN,minCastleLevel:null,minInfluence:null}"),
            (() => clans.ApproveUser("m"), "POST /guild/ApproveUser {messageId:m} background"),
            (() => clans.DenyUser("m"), "POST /guild/DenyUser {messageId:m}"),
            (() => clans.KickUser("u"), "POST /guild/KickUser {targetId:u}"),
            (() => clans.DemoteUser("u"), "POST /guild/Demote {userId:u}"),
            (() => clans.SetRank("u", GuildUserStatus.ELDER), "POST /guild/SetRank {targetUserId:u,rank:ELDER}"),
            (() => clans.RequestColiseumHelp("h"), "POST /guild/RequestColiseumHelp {mercId:h}"),
            (() => clans.RequestAttackTalentHelpAsync("t"), "POST /guild/RequestAttackTalentHelp {talentId:t}"),
            (() => clans.HelpAttackTalentsAsync("m"), "POST /guild/HelpAttackTalent {msgId:m}"),
            (() => clans.GetStatefulGuildMessages(), "GET /guild/GetStatefulGuildMessages null"),
            (() => clans.Disconnect(), "POST /chat/Disconnect null background"),
            (() => Get<ChatService>().MessagingTokenRequestAsync(), "POST /chat/MessagingToken null background"),
            (() => contests.GetQuestEvents(null, null), "POST /contest-event/GetContestEvents {}"),
            (() => contests.GetLeaderBoards(["e"], null), "POST /contest-event/GetContestEventsLeaderboard {eventIds:[e]}"),
            (() => challenges.GetUserDailyChallenges(), "GET /user-daily-challenges null"),
            (() => challenges.ClaimExpired("e", 2), "POST /user-daily-challenges/claim-expired {eventId:e,day:2}"));
    }

    /// <param name="calls">What to call, and the verb, path and body that must go out. The body is written without quotes.</param>
    private void AssertSent(params (Action Send, string Wire)[] calls)
    {
        List<string> sent = [];
        // Registered before the first call, since requests sent earlier would go unrecorded. Any
        // other request that leaves through this client during the test lands in the list as well
        // and breaks the comparison.
        Connection.Client!.Middleware.BeforeRequest(request =>
        {
            // Runs before the request goes out, so the path already has its empty handler when the
            // request arrives. The real handlers thus get no chance to refuse ids that belong to
            // nothing stored.
            Server.Routes.Replace(request.Path, (PlayerCall _) => { });
            // For RequestColiseumHelp("h") the body {"mercId":"h"} loses its quotes and the entry
            // becomes POST /guild/RequestColiseumHelp {mercId:h}, which spares the tables their
            // escapes.
            sent.Add($"{request.Method} {request.Path} {request.BodyStr().Replace("\"", "")}{(request.IsBackground ? " background" : "")}");
        });

        // The calls start one after another without waiting for answers, and tasks returned by the
        // services are dropped by the Action type. The order of the rows is therefore the order in
        // which the requests have to be recorded.
        Array.ForEach(calls, call => call.Send());
        // Lets the requests still under way finish, so that the list is complete before it is
        // compared.
        UntilIdle();

        Assert.Equal(calls.Select(call => call.Wire), sent);
    }
}
