namespace Engine.Tests.Time;

public sealed class MainThreadTests : HeadlessTest
{
    private readonly List<string> told = [];

    [Fact]
    public void Posted_work_runs_in_order_and_what_it_posts_waits_a_frame()
    {
        App.Post(() =>
        {
            told.Add("first");
            App.Post(() => told.Add("later"));
        });
        App.Post(() => throw new InvalidOperationException("on purpose"));
        App.Post(() => told.Add("second"));
        Assert.Empty(told);
        Host.Frame();
        Assert.Equal(["first", "second"], told);
        Assert.Single(Errors);
        Host.Frame();
        Assert.Equal(["first", "second", "later"], told);
    }

    [Fact]
    public void Awaits_come_back_to_the_main_thread()
    {
        var work = Work();
        Assert.True(SpinWait.SpinUntil(NextFrame, TimeSpan.FromSeconds(10)));
        Assert.Equal([$"{App.MainThread!.ManagedThreadId}"], told);

        async Task Work()
        {
            await Task.Run(() => Thread.Sleep(1));
            told.Add($"{Environment.CurrentManagedThreadId}");
        }

        bool NextFrame()
        {
            Host.Frame();
            return work.IsCompleted;
        }
    }

    [Fact]
    public void What_the_main_thread_ends_goes_on_inside_the_call()
    {
        var source = new TaskCompletionSource();
        Wait(source.Task);
        source.SetResult();
        Assert.Equal(["awaited"], told);

        async void Wait(Task task)
        {
            await task;
            told.Add("awaited");
        }
    }

    [Fact]
    public void A_failing_async_method_is_logged()
    {
        // The test runner has put its own around the engine's.
        SynchronizationContext.SetSynchronizationContext(new MainThreadContext());
        Fail();
        Host.Frame();
        Assert.Single(Errors);

        async void Fail()
        {
            await Task.CompletedTask;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void Stopped_steps_are_awaited_into_the_frame()
    {
        var steps = App.Run(Forever());
        Follow();
        steps.Stop();
        Assert.Empty(told);
        Host.Frame();
        Assert.Equal(["Stopped"], told);

        async void Follow() => told.Add($"{await steps}");

        IEnumerator<Wait> Forever()
        {
            while (true)
                yield return Engine.Wait.Frame;
        }
    }
}
