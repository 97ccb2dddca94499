/*
 * Passes messages with arguments between scene objects, with one set of four methods per number of
 * arguments. Adding and removing go straight to the listener tables in MessengerInternal. A
 * broadcast first has MessengerInternal collect the matching callbacks into a new list, then calls
 * them in turn with the sender's variables by reference. Sender and listeners must therefore agree
 * on the exact argument types and their order, not just on the message name.
 */
using Engine;

namespace Brask.Pellam;

// The same for messages with one to five arguments.
public static partial class Messenger
{
    /// <summary>
    /// The type arguments become part of the listener's delegate type. A second listener for the
    /// same object and message must have the same type, or OnListenerAdding throws.
    /// </summary>
    public static void AddListener<T1>(SceneObject target, string EventName, Callback<T1> Handler) =>
        MessengerInternal.OnListenerAdding(target, EventName, Handler);

    public static void RemoveListener<T1>(SceneObject target, string EventName, Callback<T1> Handler) =>
        MessengerInternal.OnListenerRemoving(target, EventName, Handler);

    /// <summary>
    /// The result tells only whether the target itself has a listener. If just a child listens, the
    /// child is called and the result is still false.
    /// </summary>
    public static bool Broadcast<T1>(
        SceneObject? target, string EventName, ref T1 arg1, bool IgnoreChildren = false)
    {
        bool isHeard = MessengerInternal.Find<Callback<T1>>(target, EventName, IgnoreChildren, out var CallbacksToFire);
        // The list is a copy, so a listener may add or remove listeners while the loop runs. One
        // removed during the loop is still called this time.
        foreach (var listener in CallbacksToFire)
            listener(ref arg1);
        return isHeard;
    }

    /// <summary>
    /// No target limits the search, so the result is true as soon as one enabled component anywhere
    /// listens.
    /// </summary>
    public static bool BroadcastToAllListeners<T1>(string EventName, ref T1 arg1)
    {
        bool isHeard = MessengerInternal.OnBroadcastToAll<Callback<T1>>(EventName, out var CallbacksToFire);
        // Each listener sees what the one before it wrote to arg1, and the sender reads the last
        // value after the call.
        foreach (var listener in CallbacksToFire)
            listener(ref arg1);
        return isHeard;
    }

    public static void AddListener<T1, T2>(SceneObject target, string EventName, Callback<T1, T2> Handler) =>
        MessengerInternal.OnListenerAdding(target, EventName, Handler);

    public static void RemoveListener<T1, T2>(SceneObject target, string EventName, Callback<T1, T2> Handler) =>
        MessengerInternal.OnListenerRemoving(target, EventName, Handler);

    public static bool Broadcast<T1, T2>(
        SceneObject? target, string EventName, ref T1 arg1, ref T2 arg2, bool IgnoreChildren = false)
    {
        // A handler for an int and a bool does not match a broadcast of a bool and an int: Find
        // then throws instead of skipping it.
        bool isHeard = MessengerInternal.Find<Callback<T1, T2>>(target, EventName, IgnoreChildren, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2);
        return isHeard;
    }

    public static bool BroadcastToAllListeners<T1, T2>(string EventName, ref T1 arg1, ref T2 arg2)
    {
        // The type check on adding covers one object at a time, but this search covers all of
        // them, so a message name needs the same argument types everywhere. Otherwise the cast in
        // OnBroadcastToAll throws.
        bool isHeard = MessengerInternal.OnBroadcastToAll<Callback<T1, T2>>(EventName, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2);
        return isHeard;
    }

    public static void AddListener<T1, T2, T3>(SceneObject target, string EventName, Callback<T1, T2, T3> Handler) =>
        MessengerInternal.OnListenerAdding(target, EventName, Handler);

    public static void RemoveListener<T1, T2, T3>(SceneObject target, string EventName, Callback<T1, T2, T3> Handler) =>
        MessengerInternal.OnListenerRemoving(target, EventName, Handler);

    public static bool Broadcast<T1, T2, T3>(
        SceneObject? target, string EventName, ref T1 arg1, ref T2 arg2, ref T3 arg3, bool IgnoreChildren = false)
    {
        // Collecting ends before the first call, so a listener of the wrong type on a deep child
        // throws before any listener has run.
        bool isHeard = MessengerInternal.Find<Callback<T1, T2, T3>>(target, EventName, IgnoreChildren, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2, ref arg3);
        return isHeard;
    }

    public static bool BroadcastToAllListeners<T1, T2, T3>(string EventName, ref T1 arg1, ref T2 arg2, ref T3 arg3)
    {
        bool isHeard = MessengerInternal.OnBroadcastToAll<Callback<T1, T2, T3>>(EventName, out var CallbacksToFire);
        // An exception from a listener leaves the loop, and the listeners after it are not called.
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2, ref arg3);
        return isHeard;
    }

    public static void AddListener<T1, T2, T3, T4>(SceneObject target, string EventName, Callback<T1, T2, T3, T4> Handler) =>
        MessengerInternal.OnListenerAdding(target, EventName, Handler);

    /// <summary>
    /// Throws if the object has no listener for the message, so removal has to be paired with an
    /// earlier AddListener of the same types.
    /// </summary>
    public static void RemoveListener<T1, T2, T3, T4>(SceneObject target, string EventName, Callback<T1, T2, T3, T4> Handler) =>
        MessengerInternal.OnListenerRemoving(target, EventName, Handler);

    public static bool Broadcast<T1, T2, T3, T4>(
        SceneObject? target, string EventName, ref T1 arg1, ref T2 arg2, ref T3 arg3, ref T4 arg4, bool IgnoreChildren = false)
    {
        // With IgnoreChildren the list holds at most one entry, because the handlers of one object
        // are combined into one delegate.
        bool isHeard = MessengerInternal.Find<Callback<T1, T2, T3, T4>>(target, EventName, IgnoreChildren, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2, ref arg3, ref arg4);
        return isHeard;
    }

    public static bool BroadcastToAllListeners<T1, T2, T3, T4>(string EventName, ref T1 arg1, ref T2 arg2, ref T3 arg3, ref T4 arg4)
    {
        bool isHeard = MessengerInternal.OnBroadcastToAll<Callback<T1, T2, T3, T4>>(EventName, out var CallbacksToFire);
        // Here each handler is an entry of its own, called in the order in which it was added.
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2, ref arg3, ref arg4);
        return isHeard;
    }

    public static void AddListener<T1, T2, T3, T4, T5>(SceneObject target, string EventName, Callback<T1, T2, T3, T4, T5> Handler) =>
        MessengerInternal.OnListenerAdding(target, EventName, Handler);

    public static void RemoveListener<T1, T2, T3, T4, T5>(SceneObject target, string EventName, Callback<T1, T2, T3, T4, T5> Handler) =>
        MessengerInternal.OnListenerRemoving(target, EventName, Handler);

    /// <summary>
    /// Arguments passed by ref must be variables, so a sender with a constant has to copy it to a
    /// local first.
    /// </summary>
    public static bool Broadcast<T1, T2, T3, T4, T5>(
        SceneObject? target, string EventName, ref T1 arg1, ref T2 arg2, ref T3 arg3, ref T4 arg4, ref T5 arg5, bool IgnoreChildren = false)
    {
        bool isHeard = MessengerInternal.Find<Callback<T1, T2, T3, T4, T5>>(target, EventName, IgnoreChildren, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2, ref arg3, ref arg4, ref arg5);
        return isHeard;
    }

    public static bool BroadcastToAllListeners<T1, T2, T3, T4, T5>(string EventName, ref T1 arg1, ref T2 arg2, ref T3 arg3, ref T4 arg4, ref T5 arg5)
    {
        // Handlers whose target is not a component, such as static methods, are left out here,
        // though a broadcast to their object reaches them.
        bool isHeard = MessengerInternal.OnBroadcastToAll<Callback<T1, T2, T3, T4, T5>>(EventName, out var CallbacksToFire);
        foreach (var listener in CallbacksToFire)
            listener(ref arg1, ref arg2, ref arg3, ref arg4, ref arg5);
        return isHeard;
    }
}
