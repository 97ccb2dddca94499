using Engine;

namespace Brask;

/// <summary>Waits that the boot steps share.</summary>
internal static class BootWait
{
    /// <summary>Holds a step that can't go on after a fatal error. The restart stops it.</summary>
    public static Wait ForRestart => Wait.Until(static () => false);

    /// <summary>Starts an operation and waits for its callback. One that calls back at once costs no frame.</summary>
    public static Wait ForCallback(Action<Action> start)
    {
        var done = new TaskCompletionSource();
        start(() => done.TrySetResult());
        return Wait.For(done.Task);
    }
}
