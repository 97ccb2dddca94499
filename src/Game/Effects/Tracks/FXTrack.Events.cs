/*
 * Turns the effect's time into calls on the track's events. UpdateTrack keeps the previous and the
 * current time, and Process compares both with an event's trigger and end to start, update, end or
 * rearm it. Time may also run backwards, and Rewind returns to 0 for a replay.
 */
using Brask;

// Starting, updating and ending events as time passes.
public partial class FXTrack
{
    private float lastTime;
    private float runningTime;

    public List<FXEvent> eventList { get; private set; } = [];

    public virtual void UpdateTrack(float time)
    {
        if (!IsActive)
            return;
        (lastTime, runningTime) = (runningTime, time);
        // An event that adds to or removes from eventList while it is processed makes this loop
        // throw.
        foreach (var timed in eventList)
            Process(timed);
    }

    public T AddEvent<T>(int frame) where T : FXEvent => (T)AddEvent(typeof(T), frame);

    public FXEvent AddEvent(Type type, int frame)
    {
        var added = (FXEvent)Activator.CreateInstance(type)!;
        (added.parentTrack, added.currentframe) = (this, frame);
        eventList.Add(added);
        return added;
    }

    public void DeleteEvent(FXEvent e) => eventList.Remove(e);

    public List<T> GetEventsFromTrack<T>() where T : FXEvent => [.. eventList.OfType<T>()];

    /// <summary>Goes back to time 0, so that all events start again.</summary>
    internal void Rewind()
    {
        lastTime = runningTime = 0;
        foreach (var timed in eventList)
            if (timed.hasPlayedEvent)
                Rearm(timed);
    }

    private static void Rearm(FXEvent timed)
    {
        timed.hasPlayedEvent = false;
        timed.ResetEvent();
    }

    private void Process(FXEvent timed)
    {
        float trigger = timed.TriggerTime, end = trigger + timed.Duration;
        if (trigger <= runningTime && StartsNow(timed))
        {
            timed.StartEvent();
            timed.hasPlayedEvent = true;
            // An event that starts gets its first update on the next call at the earliest.
            return;
        }
        if (trigger <= runningTime && (timed.Duration == FXEvent.OPEN_ENDED || runningTime <= end))
            timed.UpdateEvent(runningTime);
        // The end counts in the tick that crosses it. With trigger 1 and duration 0.5, a step from
        // 1.4 to 1.6 ends the event without a further update.
        if (timed.Duration >= 0 && lastTime < end && end <= runningTime)
            timed.EndEvent();
        // Time went back over the trigger, as from 2 to 0.5 with trigger 1, so the event may start
        // again.
        if (lastTime >= trigger && trigger > runningTime)
            Rearm(timed);
    }

    private bool StartsNow(FXEvent timed)
    {
        // Lets an event with trigger 0 start although lastTime is not below it. In a launched
        // game, updates at 0, 0 and 0.1 start it once, because hasPlayedEvent then blocks the
        // later two.
        bool isFirstPass = lastTime <= 0 && !(BraskBootParams.HasAppLaunched && timed.hasPlayedEvent);
        bool hasTimeMoved = runningTime != lastTime || (runningTime == 0 && !timed.hasPlayedEvent);
        return (lastTime < timed.TriggerTime || isFirstPass) && hasTimeMoved;
    }
}
