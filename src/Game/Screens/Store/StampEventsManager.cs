/*
 * Keeps the stamp events sorted by start and answers, per store section, whether one is running or
 * has rewards left to claim; the queries rely on that order to pick the earliest match.
 */
using Brask.Client.Model;
using Brask.Events;
using Section = Quann.UI.StoreController.Section;

namespace Brask.Sarvik.UI;

/// <summary>The player's stamp events: promotions of store sections that run for a time.</summary>
public sealed class StampEventsManager
{
    /// <summary>The earliest first.</summary>
    public List<UserStampEvent> Events { get; private set; } = [];

    /// <param name="events">Null keeps the old ones.</param>
    public void UpdateEvents(List<UserStampEvent>? events)
    {
        // The list passed in is taken over, not copied, so the sort below reorders the caller's
        // list too. Listeners are told even when null kept the old events.
        Events = events ?? Events;
        Events.Sort((a, b) => a.StampEvent.StartsAt.CompareTo(b.StampEvent.StartsAt));
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_STAMP_EVENTS_UPDATED);
    }

    /// <summary>
    /// Ignores the time, so an event that has ended still counts while it has unclaimed rewards.
    /// </summary>
    public UserStampEvent? GetUnclaimedEvent() => Events.Find(stamps => stamps.HasUnclaimedRewards());

    /// <summary>
    /// Both ends are inclusive. If events overlap, the one that started first wins.
    /// </summary>
    public UserStampEvent? GetCurrentEvent() =>
        Events.Find(stamps => stamps.StampEvent.StartsAt <= RecordContext.Current.Now && RecordContext.Current.Now <= stamps.StampEvent.EndsAt);

    /// <summary>Looks only at the first event that has any unclaimed reward.</summary>
    public bool HasUnclaimedRewardForSection(Section section) => GetUnclaimedEvent() is { } stamps && section switch
    {
        Section.Chests => stamps.HasUnclaimedChestRewards(),
        Section.HardCurrency => stamps.HasUnclaimedHCRewards(),
        Section.SoftCurrency => stamps.HasUnclaimedSCRewards(),
        _ => false,
    };

    /// <summary>
    /// Looks at that one event alone: a later, overlapping event with stamps for the section
    /// doesn't count.
    /// </summary>
    public bool HasCurrentEventForSection(Section section) => GetCurrentEvent() is { StampEvent: var stamps } && section switch
    {
        Section.Chests => stamps.ChestCount > 0,
        Section.HardCurrency => stamps.HCCount > 0,
        Section.SoftCurrency => stamps.SCCount > 0,
        _ => false,
    };

    /// <summary>
    /// The two halves may be answered by different events, such as an ended one with rewards and a
    /// running one.
    /// </summary>
    public bool EventForSection(Section section) => HasUnclaimedRewardForSection(section) || HasCurrentEventForSection(section);
}
