using Engine;

namespace Brask.Pellam;

/// <summary>
/// Sends messages to one scene object and all below it. Listeners get the sender's own arguments, so a message may
/// also be a question.
/// </summary>
public static partial class Messenger
{
    public static void AddListener(SceneObject target, string EventName, Callback Handler) =>
        MessengerInternal.OnListenerAdding(target, EventName, Handler);

    public static void RemoveListener(SceneObject target, string EventName, Callback Handler) =>
        MessengerInternal.OnListenerRemoving(target, EventName, Handler);

    /// <returns>Whether the object itself has a listener.</returns>
    public static bool Broadcast(SceneObject? target, string EventName, bool IgnoreChildren = false)
    {
        bool isHeard = MessengerInternal.Find<Callback>(target, EventName, IgnoreChildren, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener();
        return isHeard;
    }

    /// <summary>Reaches every enabled component that listens to the message, on whatever object.</summary>
    public static bool BroadcastToAllListeners(string EventName)
    {
        bool isHeard = MessengerInternal.OnBroadcastToAll<Callback>(EventName, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener();
        return isHeard;
    }

    public static void ShowDebugInfo() => MessengerInternal.ShowDebugInfo(UseTime: false);
}
