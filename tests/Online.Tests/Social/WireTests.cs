/*
 * Pins down the requests that the clan, chat, contest and daily challenge services send. Each row
 * pairs a call with the text expected for it: verb, path, body and, for some, the word background.
 * SentBy runs the calls and gives back what was sent, which is compared with the table in one go.
 */
using Brask.Client.Model;
using Brask.Client.Service;

namespace Brask.Tests.Social;

/// <summary>The local server accepts any verb and any spelling of a key, so only this table holds the services to the protocol.</summary>
public sealed class WireTests : OnlineTest
{
    [Fact]
    public void Each_call_has_its_verb_path_and_keys()
    {
        // Bodies differ in how they treat missing values, and the rows keep that apart. A call
        // without a body reads null, SearchGuild names each unset filter with null, and
        // GetQuestEvents leaves its null arguments out and sends {}.
        var (clans, contests, challenges) = (Get<GuildService>(), Get<QuestEventsService>(), Get<DailyChallengesEventService>());
        (Action Send, string Wire)[] calls =
        [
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
            (() => challenges.ClaimExpired("e", 2), "POST /user-daily-challenges/claim-expired {eventId:e,day:2}"),
        ];
        // The order counts as well as the content, so a call that sends nothing, or sends twice,
        // shifts the rows after it and fails the test.
        Assert.Equal(calls.Select(call => call.Wire), SentBy(calls.Select(call => call.Send)));
    }
}
