/*
 * Runs the static Scheduler against a clock that the test moves by hand. The class registers
 * itself as the ITimeProvider, and Pass advances both that clock and the engine's frames, so a
 * task becomes due without real waiting. Scheduler.Init has to come before Register, which the
 * misuse test shows by doing it the wrong way round.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Tests.Common;

public sealed class SchedulerTests : HostTest, ITimeProvider
{
    private double now = 1000;

    public SchedulerTests() => ServiceLocator.Register<ITimeProvider>(this);

    public override void Dispose()
    {
        ServiceLocator.Unregister<ITimeProvider>(this);
        base.Dispose();
    }

    double ITimeProvider.GetUTCTime() => now;

    DateTime ITimeProvider.GetUTCDateTime() => DateTime.UnixEpoch.AddSeconds(now);

    DateTime ITimeProvider.GetLocalTimeByUTCTimestamp(long utcTimestampSeconds) => throw new NotSupportedException();

    void ITimeProvider.UpdateLocalWithServerTime(double ts) => throw new NotSupportedException();

    [Fact]
    public void A_task_runs_within_a_second_of_its_moment()
    {
        Scheduler.Init();
        // Due at 1002: after the first 1.5 seconds the clock shows about 1001.5 and nothing runs,
        // after the next it shows about 1003 and the task has run once and is forgotten.
        var task = new Note { AtUTCSeconds = 1002 };
        Scheduler.Register(task);
        Assert.True(Scheduler.HasTask(task));

        Pass(1.5);
        Assert.Equal(0, task.Runs);
        Pass(1.5);
        Assert.Equal(1, task.Runs);
        Assert.False(Scheduler.HasTask(task));

        var cleared = new Note { AtUTCSeconds = 1005 };
        Scheduler.Register(cleared);
        Scheduler.Clear();
        Pass(5);
        Assert.Equal(0, cleared.Runs);
    }

    [Fact]
    public void Misuse_is_reported_and_changes_nothing()
    {
        var task = new Note { AtUTCSeconds = 1000 };

        Scheduler.Register(task);
        AssertReported("Trying to register task when scheduler is null.");
        Scheduler.Init();
        Scheduler.Init();
        AssertReported("Scheduler already initialized.");
        Scheduler.Unregister(task);
        AssertReported("Could not find task to unregister.");
        // The clock still shows 1000, so 999.999 is already past, while the task for exactly 1000
        // is accepted further down.
        Scheduler.Register(new Note { AtUTCSeconds = 999.999 });
        AssertReported("Trying to register a task in the past.");

        ServiceLocator.Unregister<ITimeProvider>(this);
        Scheduler.Register(task);
        AssertReported("Time provider is null.");

        // A game that starts anew brings a new clock.
        ServiceLocator.Register<ITimeProvider>(this);
        // No new Init is needed: the scheduler works again as soon as a provider is registered.
        Scheduler.Register(task);
        Pass(1.1);
        Assert.Equal(1, task.Runs);
    }

    /// <summary>
    /// Goes in steps of 0.1 so that the scheduler sees many frames, not one jump. Rounding may add
    /// a step.
    /// </summary>
    private void Pass(double seconds)
    {
        for (double step = 0.1; seconds > 0; seconds -= step)
        {
            now += step;
            Host.Frame(step);
        }
    }

    private void AssertReported(string message) => Assert.Equal(message, Errors[^1]);

    private sealed class Note : ScheduledTask
    {
        public int Runs { get; private set; }

        public override void RunTask() => Runs++;
    }
}
