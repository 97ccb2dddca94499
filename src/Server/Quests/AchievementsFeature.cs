/*
 * Turns players' activities into progress on the achievement rows, of which those whose ResetFreq
 * names a QuestType are listed as quests too. OnActivity counts an activity on the rows of its
 * type and sends one event for those that it leaves completed. Claim, List and BeforeRequest reach
 * the same progress by building a new AchievementProgress from the player and the row, so this
 * class holds no state between calls. Rewards leave by Claim, or by mail once BeforeRequest finds
 * them forgotten.
 */
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Counts what players do towards their achievements and their daily and weekly quests, and pays the rewards.</summary>
public sealed class AchievementsFeature : ServerFeature
{
    private const string ReceivedEvent = "achievementReceived";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/achievements", (PlayerCall call) => List(call.Player), storeAnswer: false);
        routes.Add("/achievements/claim", Claim);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset == PlayerPreset.MadeUp)
            return;
        // Reports the starting level as if the player had just reached it, so that rows which
        // count levels take it in.
        OnActivity(player, new(PlayerActivity.UserProgression, JObject.FromObject(new { kind = "level", level = player.Stat.Level }), 1));
        if (preset == PlayerPreset.Veteran)
            SetUpVeteran(player);
    }

    /// <summary>What nobody has claimed before the reset comes by post.</summary>
    public override void BeforeRequest(PlayerCall call)
    {
        // ToList makes the taking happen here, once for each row, before the count is looked at.
        // What all rows give goes into a single gift.
        var rewards = call.Tables.Achievements.Items.SelectMany(row => new AchievementProgress(call.Player, row).TakeForgottenRewards()).ToList();
        if (rewards.Count > 0)
            call.Player.SendGift("ID_FEATURE_ACHIEVEMENTS", "ID_MAIL_FROM_HERALD", "ID_MAIL_TASKS_REST", rewards);
    }

    public override void AddToSetUp(PlayerCall call, SetUpClientResponse setUp) => setUp.AchievementsQuestResponse = List(call.Player);

    public override void OnActivity(Player player, PlayerActivity activity)
    {
        if (player.IsMadeUp)
            return;
        List<Achievement> completed = [];
        foreach (var row in player.Call.Tables.Achievements.Items.Where(row => row.EType == activity.Type))
        {
            var progress = new AchievementProgress(player, row);
            // The order matters: TryCount changes the progress, and IsCompleted is then read from
            // the new state. A row that doesn't count the activity is never reported, even if it
            // is complete.
            if (progress.TryCount(activity) && progress.IsCompleted)
                completed.Add(progress.ToRecord());
        }
        if (completed.Count > 0)
            player.Call.SendEvent(player.Id, ReceivedEvent, new AchievementsResponseWrapper { Achievements = completed });
    }

    /// <summary>The first of each list waits to be claimed. The other quests are half done, the other achievements claimed.</summary>
    private static void SetUpVeteran(Player player)
    {
        foreach (var list in player.Call.Tables.Achievements.Items.Where(row => !row.Hidden).GroupBy(row => row.ResetFreq))
        {
            foreach (var (index, row) in list.Index())
            {
                var progress = new AchievementProgress(player, row);
                // With a Counter of 10, the first row of a list is set to 10 and unclaimed. A
                // later row is set to 5 if it resets, and otherwise to 10 and claimed.
                bool isUnderWay = index > 0 && progress.ResetsAt != null;
                progress.Set(isUnderWay ? row.Counter / 2 : row.Counter, claimed: index > 0 && !isUnderWay);
            }
        }
    }

    /// <summary>The quests are among the achievements too: the client's set-up reads only those.</summary>
    private static AchievementsQuestsResponse List(Player player)
    {
        var all = player.Call.Tables.Achievements.Items.ConvertAll(row => new AchievementProgress(player, row).ToRecord());
        return new() { Achievements = all, Quests = [.. Enum.GetValues<QuestType>().Select(ToQuest)] };

        // Filters the records already built for the whole list, by comparing ResetFreq with the
        // name of the enum value. A type without rows still gives a quest, with an empty list.
        Quest ToQuest(QuestType type) => new()
        {
            Type = type,
            ExpiresAt = AchievementProgress.GetNextReset(type, player.Call.Now),
            Achievements = all.FindAll(achievement => achievement.GetAchievementData()!.ResetFreq == type.ToString()),
        };
    }

    private static AchievementsQuestsResponse Claim(PlayerCall call, List<string> aIds)
    {
        foreach (string id in aIds)
            new AchievementProgress(call.Player, call.Tables.Achievements.FindByPK(id) ?? throw Refusal.NotFound()).Claim();
        // Built after the loop, so that the answer shows the claims just made.
        return List(call.Player);
    }
}
