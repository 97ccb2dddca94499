/*
 * Keeps the listeners in two static tables that are changed together: one finds them by object and
 * message, the other by message alone. Messenger adds and removes through here, and for a
 * broadcast it receives a fresh list of callbacks that it calls itself. Find walks down from one
 * object, while OnBroadcastToAll reads the second table and filters by the state of the component.
 */
using Engine;

namespace Brask.Pellam;

/// <summary>The listener table, by object and hashed message name.</summary>
public static class MessengerInternal
{
    private const double SECONDS_BETWEEN_LISTINGS = 5;

    /// <summary>
    /// Each value combines all handlers of one object for one message. An entry is removed with its
    /// last handler, so finding a key means that someone listens.
    /// </summary>
    private static readonly Dictionary<(SceneObject Target, int Message), Delegate> s_EventRegistry = [];
    /// <summary>
    /// Holds the handlers singly, so that each one's component can be checked before a broadcast to
    /// all.
    /// </summary>
    private static readonly Dictionary<int, List<Delegate>> s_BroadcastEventRegistry = [];
    private static readonly HashSet<int> OrphanedMessages = [];
    private static double LastTime;

    /// <summary>Removes every listener.</summary>
    public static void Reset()
    {
        s_EventRegistry.Clear();
        s_BroadcastEventRegistry.Clear();
        OrphanedMessages.Clear();
        LastTime = 0;
    }

    /// <exception cref="InvalidOperationException">The message has listeners with other arguments.</exception>
    public static void OnListenerAdding(SceneObject target, string EventName, Delegate listener)
    {
        // The hash stands for the name from here on, which is why errors and listings show a
        // number.
        var key = (target, GetHash(EventName));
        if (s_EventRegistry.TryGetValue(key, out var known) && known.GetType() != listener.GetType())
            throw new InvalidOperationException($"Attempting to add listener with inconsistent signature for event {key.Item2}.  " +
                $"Current listeners have type {known.GetType().Name} and listener being added has type {listener.GetType().Name}.");
        // For the first listener known is null, and Combine returns the listener itself.
        s_EventRegistry[key] = Delegate.Combine(known, listener);
        if (!s_BroadcastEventRegistry.TryGetValue(key.Item2, out var everywhere))
            s_BroadcastEventRegistry[key.Item2] = everywhere = [];
        // Delegates are equal when target and method are. A handler added twice is listed once
        // here, but the combined delegate above holds it twice.
        if (!everywhere.Contains(listener))
            everywhere.Add(listener);
    }

    /// <exception cref="InvalidOperationException">Nobody, or only listeners with other arguments, hear the message there.</exception>
    public static void OnListenerRemoving(SceneObject target, string EventName, Delegate listener)
    {
        var key = (target, GetHash(EventName));
        if (!s_EventRegistry.TryGetValue(key, out var known))
            throw new InvalidOperationException($"Attempting to remove listener for unknown event {key.Item2}.");
        if (known.GetType() != listener.GetType())
            throw new InvalidOperationException($"Attempting to remove listener with inconsistent signature for event {key.Item2}.  " +
                $"Current listeners have type {known.GetType().Name} and listener being removed has type {listener.GetType().Name}.");
        // Remove gives null when the last handler goes, and returns the delegate unchanged if the
        // handler was not in it.
        if (Delegate.Remove(known, listener) is { } rest)
            s_EventRegistry[key] = rest;
        else
            s_EventRegistry.Remove(key);
        s_BroadcastEventRegistry.GetValueOrDefault(key.Item2)?.Remove(listener);
    }

    /// <summary>Collects the listeners of all enabled components, on any object.</summary>
    public static bool OnBroadcastToAll<TCallback>(string EventName, out List<TCallback> CallbacksToFire) where TCallback : Delegate
    {
        // An unknown message gives an empty list. The spread copies the matches at once, so later
        // changes to the table don't disturb the caller's loop.
        CallbacksToFire = [.. s_BroadcastEventRegistry.GetValueOrDefault(GetHash(EventName), [])
            .Where(listener => listener.Target is Component { Destroyed: false, Enabled: true })
            .Cast<TCallback>()];
        return CallbacksToFire.Count > 0;
    }

    /// <summary>Collects the listeners on the object, then those on its descendants.</summary>
    /// <returns>Whether the object itself has a listener.</returns>
    public static bool Find<TCallback>(SceneObject? target, string EventName, bool IgnoreChildren, out List<TCallback> CallbacksToFire)
        where TCallback : Delegate
    {
        CallbacksToFire = [];
        // Without a live target the list stays empty and the result is false.
        return target.Live() is { } live && Collect(live, GetHash(EventName), IgnoreChildren, CallbacksToFire);
    }

    /// <summary>Logs all listeners, and the messages that have lost theirs.</summary>
    public static void ShowDebugInfo(bool UseTime)
    {
        // With UseTime, a listing at 12 s blocks the next one up to and including 17 s. Listings
        // without UseTime also restart the interval.
        if (UseTime && Clock.RealNow - LastTime <= SECONDS_BETWEEN_LISTINGS)
            return;
        int count = 0;
        foreach (var (message, listeners) in s_BroadcastEventRegistry)
        {
            foreach (var listener in listeners)
            {
                count++;
                // A destroyed component is still in the table when its handler was not removed. It
                // is counted as well.
                if (listener.Target is Component { Destroyed: true })
                {
                    Log.Warn($"NULL THING:{message}");
                    OrphanedMessages.Add(message);
                }
                else
                {
                    Log.Info($"Listener({listener.Target}):{message}");
                }
            }
        }
        Log.Info($"MSGS:{count}");
        LastTime = Clock.RealNow;
    }

    /// <summary>
    /// Goes depth first: the object, then each child with its whole subtree. Unlike
    /// OnBroadcastToAll, it does not look at whether a listener's component is enabled.
    /// </summary>
    private static bool Collect<TCallback>(SceneObject target, int message, bool IgnoreChildren, List<TCallback> found) where TCallback : Delegate
    {
        bool isHeard = s_EventRegistry.TryGetValue((target, message), out var listener);
        if (isHeard)
            found.Add(listener as TCallback
                ?? throw new InvalidOperationException($"Broadcasting message {message} but listeners have a different signature than the broadcaster."));
        if (!IgnoreChildren)
            foreach (var child in target.Children)
                Collect(child, message, IgnoreChildren, found);
        // The children's results are dropped on purpose, as the result speaks only for this
        // object.
        return isHeard;
    }

    /// <summary>
    /// String hash codes differ between runs of .NET, so these numbers must not be stored or
    /// compared across runs.
    /// </summary>
    private static int GetHash(string EventName) => EventName.GetHashCode();
}
