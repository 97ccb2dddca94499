using System.Reflection;
using Xunit.Sdk;

namespace Brask.Tests;

/// <summary>
/// Lets a test end while continuations are still queued for the engine's next frame. xUnit wraps the engine's synchronization
/// context, counts what is posted to it and waits for all of it after the test, when no frame will ever come.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class EndsWithoutWaitingAttribute : BeforeAfterTestAttribute
{
    private static UncountedContext? context;

    /// <summary>Call this from inside the test method, the only place where xUnit's wrapper can be seen.</summary>
    public static void FindWrapper() => context?.Wrapper ??= SynchronizationContext.Current as AsyncTestSyncContext;

    public override void Before(MethodInfo methodUnderTest)
    {
        context = SynchronizationContext.Current is { } engine ? new UncountedContext(engine) : null;
        SynchronizationContext.SetSynchronizationContext(context);
    }

    public override void After(MethodInfo methodUnderTest) => context = null;

    private sealed class UncountedContext(SynchronizationContext engine) : SynchronizationContext
    {
        public AsyncTestSyncContext? Wrapper { get; set; }

        // The wrapper has just counted this callback, and will count it off when it has run.
        public override void Post(SendOrPostCallback callback, object? state)
        {
            var wrapper = Wrapper;
            wrapper?.OperationCompleted();
            engine.Post(_ =>
            {
                wrapper?.OperationStarted();
                callback(state);
            }, null);
        }

        public override void Send(SendOrPostCallback callback, object? state) => engine.Send(callback, state);
    }
}
