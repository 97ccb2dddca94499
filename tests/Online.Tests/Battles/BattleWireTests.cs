/*
 * Compares the requests that the client's battle services send with the texts that the protocol
 * demands. Each row pairs a call with its verb, path and body, and SentBy runs the calls and
 * returns what they sent. The callbacks are empty because only the request matters, not the
 * answer. A new service method needs a row of its own, or nothing here checks its spelling.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Sarvik;

namespace Brask.Tests.Battles;

/// <summary>The local server accepts any verb and any spelling of a key, so only this table holds the services to the protocol.</summary>
public sealed class BattleWireTests : OnlineTest
{
    /// <summary>
    /// The spellings follow no common rule and must be copied exactly: the tower says mercId where
    /// the coliseum says mId, UseEspionage goes to use-attack-talent, and some GET calls carry
    /// keys. In the expected texts, null stands for a request without a body and {} for an empty
    /// one.
    /// </summary>
    [Fact]
    public void Each_call_has_its_verb_path_and_keys()
    {
        // battleType is not simply the name of the enum value: TIMEDUNGEON goes out as
        // TIME_DUNGEON, and the undefined value 9 as an empty text.
        var (battles, tower, coliseum, castle, siege) = (Get<BattleService>(), Get<PODService>(), Get<ColiseumService>(), Get<CastleService>(), Get<SiegeService>());
        // The first row's payload contains the game data's version. Reading it here keeps that row
        // right whichever data is loaded, and empty if there is none. Doubled braces in the row's
        // interpolated text stand for single ones.
        string version = GamedataManager.Instance?.Version ?? "";
        (Action Send, string Wire)[] calls =
        [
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
            (() => siege.GetSiegeReplay("b"), "POST /siege/getSiegeReplay {battleId:b}"),
        ];
        // The calls run only now, inside SentBy. Comparing whole sequences means that a missing,
        // additional or reordered request fails the test as surely as a misspelled key.
        Assert.Equal(calls.Select(call => call.Wire), SentBy(calls.Select(call => call.Send)));
    }
}
