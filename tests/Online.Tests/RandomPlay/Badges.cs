/*
 * Compares the badges that the notifications manager holds with what the gifts, achievements,
 * store and castle call for, and describes each difference in a sentence. FindWrong gathers them
 * all; an empty result means that everything agrees. Compare looks in both directions, while types
 * whose badge may rightly be gone are only searched for false ones. FindStale then checks what the
 * listeners on the screen really show.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.RandomPlay;

/// <summary>Finds badges for what isn't there, and what should have one.</summary>
internal static class Badges
{
    /// <param name="gifts">Those that wait on the server.</param>
    /// <param name="achievements">As the server has them.</param>
    public static IEnumerable<string> FindWrong(List<Gift> gifts, List<Achievement> achievements)
    {
        // Splits the gifts by whether they carry an EventId: true holds the contests' rewards,
        // false the ordinary mail. A lookup gives an empty sequence for a missing key, so both
        // sides can be read even without gifts.
        var isReward = gifts.ToLookup(gift => !string.IsNullOrEmpty(gift.Payload?.EventId), gift => gift.UID);
        var castle = Get<ICastleManager>().Castle;
        var tables = Get<IGamedataProvider>().Gamedata!;
        // One list serves both talent badges below. It isn't divided between the two types, so a
        // badge passes under either as long as its talent can be bought.
        var talents = tables.CastleTalents.Items.Select(talent => talent.ID).Where(id => CastleHelper.GetTalentState(castle, id) == TalentConfig.State.Buy).ToList();
        // The entries are evaluated from top to bottom when the list is built. FindStale stays
        // last because it makes the listeners update, and the others should see the badges before
        // that.
        return
        [
            .. FindFalse(NotificationType.MAIL, isReward[false]),
            // A new letter is seen when the valley is entered again.
            .. FindMissing(NotificationType.MAIL, Get<GiftsNewsManager>().MailGifts.Select(gift => gift.UID).Where(IsUnread)),
            .. FindFalse(NotificationType.QUEST, isReward[true]),
            .. Compare(NotificationType.DAILY_ACH, FindClaimable("DAILY")),
            .. Compare(NotificationType.WEEKLY_ACH, FindClaimable("WEEKLY")),
            .. Compare(NotificationType.LIFETIME_ACH, FindClaimable("NEVER")),
            .. Compare(NotificationType.GACHA, Get<IStoreManager>().GetGachaProducts().Where(CanCall).Select(owned => owned.Product!.ID)),
            .. Compare(NotificationType.CASTLE_SLOTS, tables.CastleTalentSlots.Items.Where(slot => CastleHelper.GetTalentSlotState(castle, slot.ID) == TalentSlotConfig.SlotState.Buy).Select(slot => $"{slot.ID}")),
            // A talent that was looked at needs no badge any more.
            .. FindFalse(NotificationType.CASTLE_TALENTS_ATK, talents),
            .. FindFalse(NotificationType.CASTLE_TALENTS_DEF, talents),
            .. Compare(NotificationType.DAILY_REWARDS, DailyLoginController.HasClaimableReward() ? [Const.DAILY_REWARD_NOTIFICATION_KEY] : []),
            .. FindStale(),
        ];

        // Hidden achievements and those with AutoClaim call for no badge, and one without data is
        // passed over.
        IEnumerable<string> FindClaimable(string resets) => achievements
            .Where(achievement => achievement is { Completed: true, Claimed: false } && achievement.GetAchievementData() is { Hidden: false, AutoClaim: false } row && row.ResetFreq == resets)
            .Select(achievement => achievement.ID);
    }

    private static T Get<T>() where T : class => ServiceLocator.Require<T>();

    /// <summary>
    /// Only a stored false means read. A letter without an entry gives null and counts as unread,
    /// so FindMissing reports it.
    /// </summary>
    private static bool IsUnread(string letterId) => NotificationsManager.Instance.GetNotificationForID(NotificationType.MAIL, letterId) is not false;

    /// <summary>
    /// A product with recipe costs needs the items for one call; the others need a token. Missing
    /// Tokens compare as false.
    /// </summary>
    private static bool CanCall(UserProduct owned) => owned.Product!.RecipeCosts.Count > 0 ? owned.Product.HasRecipeItemsCost(1) : owned.Tokens?.Total > 0;

    /// <summary>
    /// If a and b are due and b and c are badged, c is reported as false and a as missing.
    /// </summary>
    private static IEnumerable<string> Compare(NotificationType type, IEnumerable<string> due) =>
        [.. FindFalse(type, due), .. FindMissing(type, due)];

    /// <summary>
    /// Except also drops repeated ids, so each is reported once.
    /// </summary>
    private static IEnumerable<string> FindMissing(NotificationType type, IEnumerable<string> due) =>
        due.Except(FindBadged(type)).Select(id => $"{id} has no badge {type}");

    private static IEnumerable<string> FindFalse(NotificationType type, IEnumerable<string> due) =>
        FindBadged(type).Except(due).Select(id => $"the badge {type} is for {id}, which isn't there");

    /// <summary>What was read stays stored as false.</summary>
    private static IEnumerable<string> FindBadged(NotificationType type) =>
        NotificationsManager.Instance.GetNotificationsForType(type)!.Where(entry => entry.Value is not false).Select(entry => entry.Key);

    /// <summary>Badges that show something else than they would after an update.</summary>
    private static IEnumerable<string> FindStale()
    {
        foreach (var listener in Scenes.All<NotificationsListenerController>())
        {
            // Must be read before the forced update, which may overwrite what the player saw. The
            // update also leaves the listener refreshed, so the check changes what it looks at.
            string shown = Describe(listener);
            listener.ForceNotificationUpdate();
            if (Describe(listener) is var now && now != shown)
                yield return $"the badge of {listener.Object.Path} showed {shown} in place of {now}";
        }
    }

    /// <summary>
    /// Puts whether any part is active and the count's text into one string, so a change in either
    /// shows. Missing objects give an empty text, not False.
    /// </summary>
    private static string Describe(NotificationsListenerController listener) =>
        $"{listener.NotificationObjects?.Any(part => part.Live() is { Active: true })} {listener.NotificationCount.Live()?.Text}";
}
