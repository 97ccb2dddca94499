/*
 * Adds the steps for daily rewards, achievements, contest gifts, the clan and the chat. Most steps
 * fetch the current state first and then claim from it. Clan and chat news arrive apart from the
 * answers to calls, so those steps wait with UntilPushed, UntilChatReady or Until before they read
 * the managers. SignInOther supplies a second client for what takes two players. The snapshots
 * leave out or blank what would rightly differ after a sign-in.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Server.Tests;

namespace Brask.Tests.Month;

// Daily rewards, achievements, contests, the clan and the chat.
public abstract partial class MonthTest
{
    protected static IAchievementProvider Achievements => Get<IAchievementProvider>();
    protected static DailyChallengesEventManager Challenges => Get<DailyChallengesEventManager>();
    protected static GuildManager Clans => Get<GuildManager>();
    protected static MessagingManager Chat => Get<MessagingManager>();

    /// <summary>
    /// A channel without messages gives an empty list, and payloads other than text are left out.
    /// </summary>
    protected static List<string> ChatLines(ChatType type) =>
        [.. (Chat.GetMessagesForChatType(type) ?? []).Select(message => message.Payload).OfType<TextPayload>().Select(text => text.Message)];

    protected void ClaimDailyRewards() => Step("claim the daily rewards", () =>
    {
        Call<CheckLoginRewardResponse>(Get<UserService>().CheckLoginRewards);
        // Fetches the events first, since the next line reads them from the manager and expects
        // them to be there.
        Call(Challenges.GetUserDailyChallengeEvent);
        Challenges.dailyChallengeEvents!.ForEach(challenge => Call(done => Challenges.ClaimAll(challenge.Id, done)));
    });

    protected void ClaimAchievements() => Step("claim achievements", () =>
    {
        Call(done => Achievements.GetAchievements(done));
        // The query is lazy and runs only when the next line spreads it, after the fetch. The
        // pattern also drops rows for which no achievement is found. If nothing is due, the call
        // goes out with an empty list.
        var due = Tables.Achievements.Items.Select(row => Achievements.GetAchievementById(row.Id)).Where(held => held is { Completed: true, Claimed: false });
        Call(done => Achievements.ClaimAchievements([.. due], done));
    });

    protected void ClaimMilestones() => Step("claim the contests' milestones", () =>
    {
        // Goes through the gifts in the fetch's answer, not the manager's list, and leaves out
        // those without a payload or with an empty EventId.
        foreach (var gift in Call<GetGiftsAndNewsResponse>(Get<GiftsNewsManager>().GetGiftsAndNews).Gifts!.Where(gift => gift.Payload is { EventId: not "" }))
            Call<ClaimGiftResponse>(done => QuestEventsManager.ClaimQuestGift(gift.Payload!.EventId, gift.Payload.Milestone, done));
    });

    /// <summary>Needs level 5 and the price. A made-up player joins soon after.</summary>
    protected void FoundClan() => Step("found a clan", () =>
    {
        UntilChatReady();
        Call<GuildInfo>(done => Clans.CreateGuild(new() { Name = "Late Lanterns", Tag = "LATE" }, done));
        // Gives the new member time to join within this step, before its snapshots are taken.
        Pass(TimeSpan.FromMinutes(2));
    });

    protected void HelpClanMates() => Step("help the clan mates", () =>
    {
        UntilPushed();
        UntilPushed();
        Clans.GuildHelpFeedItems.ForEach(Help);
    });

    /// <summary>A second client signs in, and both hear each other in the first channel.</summary>
    protected void ChatWithFriend() => Step("chat with a friend", () =>
    {
        UntilChatReady();
        using var friend = SignInOther("friend");
        // The friend joins by the full id that the player's own client holds, so both are sure to
        // be in the same channel.
        string channelId = Chat.CurrentChannel(ChatType.Global)!.FullChannelId;
        Await(friend.EmitAsync("/chat", "POST/user/JoinChannel", new { channelId }));
        Await(friend.EmitAsync("/chat", "POST/user/PostMessage", new { channelId, message = "Anybody home?" }));
        // The player answers only once the friend's line has reached his client, which proves the
        // first direction. The wait for the frame below proves the other.
        Until(() => ChatLines(ChatType.Global).Contains("Anybody home?"));
        Call(done => Chat.PostMessage(ChatType.Global, "Only me.", done));
        Await(friend.ReceiveAsync(frame => frame.EventName == "chatMessage" && frame.Arguments[0].ToString().Contains("Only me.")));
    });

    /// <summary>
    /// The payload's type picks the call, and whatever is neither pod nor coliseum help is treated
    /// as help with an attack talent. That last call takes no callback, so RunAsync connects it to
    /// done.
    /// </summary>
    protected void Help(BaseMessage request) => Call(done =>
    {
        if (request.Payload is AskPodHelpPayload)
            Clans.HelpPod(request.MessageId, done);
        else if (request.Payload is AskColiseumHelpPayload)
            Clans.HelpColiseum(request.MessageId, done);
        else
            ClientUtils.RunAsync(() => Clans.HelpAttackTalent(request.MessageId), done);
    });

    /// <summary>
    /// The last comparison also holds without a clan, as both sides are then null. With one, it
    /// waits until the guild channel belongs to the current clan, so a channel left from an earlier
    /// clan doesn't pass.
    /// </summary>
    protected void UntilChatReady() =>
        Until(() => Chat.IsReady && Chat.CurrentChannel(ChatType.Global) != null && Chat.CurrentChannel(ChatType.Guild)?.ShortId == Clans.CurrentGuild?.Id);

    /// <summary>A second client on the same server, authenticated in the chat.</summary>
    protected TestClient SignInOther(string account)
    {
        var other = new TestClient(Server);
        return Await(Task.Run(async () =>
        {
            // The order matters: the token is asked for through the joined chat by a signed-in
            // account, and AuthUser then presents it. The caller owns the returned client and has
            // to dispose of it.
            await other.ConnectAsync();
            await other.SignInAsync(account);
            await other.JoinAsync("/chat");
            var credentials = (await other.RequestAsync("/chat/MessagingToken")).Result<MessagingTokenResponse>();
            await other.EmitAsync("/chat", "POST/user/AuthUser", new { token = credentials.Token });
            return other;
        }));
    }

    /// <summary>Progress and the resets of the quests reach the client only with a fetch.</summary>
    [Snapshot]
    private static object LifetimeAchievements() => Tables.Achievements.Items.Where(row => row.ResetFreq == "NEVER")
        .Select(row => Achievements.GetAchievementById(row.Id)).Select(held => new { held.ID, held.Completed, held.Claimed });

    /// <summary>The influence changes with every member's sieges, and is not pushed.</summary>
    [Snapshot]
    private static object? Clan()
    {
        // Having no clan is a state to compare too: it is written as null and must still be null
        // after the sign-in.
        if (Clans.CurrentGuild == null)
            return null;
        // Changes a copy, so that blanking the influence doesn't reach the guild that the manager
        // holds.
        var guild = ServerJson.Copy(Clans.CurrentGuild);
        guild.Influence = 0;
        return guild;
    }
}
