using Brask.Events;
using Brask.Pellam;

namespace Brask.Tests.Time;

public class ScheduledTasksTests
{
    private readonly ScheduledTasks tasks = new();
    private readonly List<string> ran = [];

    [Fact]
    public void Tasks_run_in_the_order_of_their_moments_and_the_latest_of_one_moment_first()
    {
        tasks.Add(new Note(ran, "five", 5));
        tasks.Add(new Note(ran, "one", 1));
        tasks.Add(new Note(ran, "three", 3));
        tasks.Add(new Note(ran, "three again", 3));

        tasks.RunDue(0.5);
        Assert.Empty(ran);
        tasks.RunDue(3);
        Assert.Equal(["one", "three again", "three"], ran);
        tasks.RunDue(100);
        Assert.Equal(["one", "three again", "three", "five"], ran);
    }

    [Fact]
    public void A_failing_task_keeps_none_behind_it_from_running()
    {
        tasks.Add(new Note(ran, "late", 2));
        tasks.Add(new Broken { AtUTCSeconds = 1 });

        tasks.RunDue(2);

        Assert.Equal(["late"], ran);
    }

    [Fact]
    public void A_task_may_add_itself_again_or_be_removed()
    {
        var daily = new Daily(tasks) { AtUTCSeconds = 1 };
        tasks.Add(daily);
        tasks.RunDue(1);
        tasks.RunDue(1);
        tasks.RunDue(2);
        Assert.Equal(2, daily.Runs);

        Assert.True(tasks.Contains(daily));
        Assert.True(tasks.Remove(daily));
        Assert.False(tasks.Remove(daily));
    }

    [Fact]
    public void A_task_announces_its_event_with_its_payload()
    {
        object? heard = null;
        void Hear(object? payload) => heard = payload;
        GameEventsManager.Instance.RegisterListener("SEASON_OVER", Hear);

        new PayloadScheduledTask { BroadcastGameEvent = "SEASON_OVER", Payload = 7 }.RunTask();
        Assert.Equal(7, heard);
        new ScheduledTask { BroadcastGameEvent = "SEASON_OVER" }.RunTask();
        Assert.Null(heard);

        GameEventsManager.Instance.UnregisterListener("SEASON_OVER", Hear);
    }

    private sealed class Note : ScheduledTask
    {
        private readonly List<string> ran;
        private readonly string name;

        public Note(List<string> ran, string name, double at)
        {
            this.ran = ran;
            this.name = name;
            AtUTCSeconds = at;
        }

        public override void RunTask() => ran.Add(name);
    }

    private sealed class Broken : ScheduledTask
    {
        public override void RunTask() => throw new InvalidOperationException();
    }

    private sealed class Daily(ScheduledTasks tasks) : ScheduledTask
    {
        public int Runs { get; private set; }

        public override void RunTask()
        {
            Runs++;
            AtUTCSeconds++;
            tasks.Add(this);
        }
    }
}
