/*
 * Checks that posted work, awaits and failing async methods come back to the main thread. The
 * tests call Host.Frame themselves, so queued work waits until they do. What has run is recorded
 * in events, and what has failed in Errors.
 */
namespace Engine.Tests.Time;

public sealed class MainThreadTests : HeadlessTest
{
    private readonly List<string> events = [];

    [Fact]
    public void Posted_work_runs_in_order_and_what_it_posts_waits_a_frame()
    {
        App.Post(() =>
        {
            events.Add("first");
            App.Post(() => events.Add("later"));
        });
        // The failure is logged and must not hold back the work posted after it.
        App.Post(() => throw new InvalidOperationException("on purpose"));
        App.Post(() => events.Add("second"));
        Assert.Empty(events);
        Host.Frame();
        Assert.Equal(["first", "second"], events);
        Assert.Single(Errors);
        Host.Frame();
        Assert.Equal(["first", "second", "later"], events);
    }

    [Fact]
    public void Awaits_come_back_to_the_main_thread()
    {
        var work = Work();
        // SpinUntil calls NextFrame on this thread, so frames go on here until the continuation
        // has run.
        Assert.True(SpinWait.SpinUntil(NextFrame, TimeSpan.FromSeconds(10)));
        Assert.Equal([$"{App.MainThread!.ManagedThreadId}"], events);

        async Task Work()
        {
            await Task.Run(() => Thread.Sleep(1));
            events.Add($"{Environment.CurrentManagedThreadId}");
        }

        bool NextFrame()
        {
            Host.Frame();
            return work.IsCompleted;
        }
    }

    [Fact]
    public void A_task_completed_on_the_main_thread_continues_inside_the_call()
    {
        var source = new TaskCompletionSource();
        Wait(source.Task);
        // The await captured the context that is current here, so its continuation runs before
        // SetResult returns.
        source.SetResult();
        Assert.Equal(["awaited"], events);

        async void Wait(Task task)
        {
            await task;
            events.Add("awaited");
        }
    }

    [Fact]
    public void A_failing_async_method_is_logged()
    {
        // The test runner has put its own around the engine's.
        SynchronizationContext.SetSynchronizationContext(new MainThreadContext());
        // An async void method hands its exception to the context that was current at its start,
        // so the context must be set first.
        Fail();
        Host.Frame();
        Assert.Single(Errors);

        async void Fail()
        {
            await Task.CompletedTask;
            throw new InvalidOperationException("on purpose");
        }
    }
}
