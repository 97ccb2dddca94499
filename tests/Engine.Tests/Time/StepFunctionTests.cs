/*
 * Checks step functions: iterators that a component runs and that yield a Wait to say when to go
 * on. Run carries one to its first unfinished wait at once and returns a StepHandle; Host.Frame
 * then resumes those whose wait is over. The tests drive the frames by hand and compare the
 * handle's Ending and Task and the order of entries in events. xUnit makes a new instance for each
 * test, so events, page and plain start fresh.
 */
namespace Engine.Tests.Time;

public sealed class StepFunctionTests : HeadlessTest
{
    private readonly List<string> events = [];
    private readonly SceneObject page = new("page");
    private readonly Plain plain;

    /// <summary>
    /// A field initializer cannot refer to another instance field, so the component is added here,
    /// once page exists.
    /// </summary>
    public StepFunctionTests() => plain = page.Add<Plain>();

    /// <summary>
    /// The number is the frame in which the wait ends. A frame adds 0.1 s to the clock and 0.2 s to
    /// real time, so "Seconds 0.25" ends at 0.3 in the third and "RealSeconds 0.25" at 0.4 in the
    /// second. A name that the switch in Steps lacks would run as inner steps.
    /// </summary>
    public static TheoryData<string, int> Waits => new()
    {
        { "Frame", 1 },
        { "Seconds 0", 1 },
        { "Seconds 0.25", 3 },
        { "RealSeconds 0.25", 2 },
        { "EndOfFrame", 1 },
        { "Until", 2 },
        { "Task", 1 },
        { "ended operation", 0 },
        { "inner steps", 2 },
    };

    /// <summary>Frames last 0.2 s at half speed.</summary>
    [Theory]
    [MemberData(nameof(Waits))]
    public void A_wait_lasts_as_many_frames_as_it_says(string wait, int frames)
    {
        Clock.Scale = 0.5f;
        var answer = new TaskCompletionSource();
        // Posted work runs in the next frame, so the task completes in the first one.
        App.Post(answer.SetResult);
        var handle = plain.Run(Steps());
        // Done is checked before each frame, so a wait that ends too early fails as well as a late
        // one. With 0 frames the steps must have ended within Run.
        for (int i = 0; i < frames; i++)
        {
            Assert.False(handle.Done);
            Host.Frame(0.2);
        }
        Assert.Equal(Ending.Finished, handle.Ending);
        Assert.True(handle.Done);

        IEnumerator<Wait> Steps()
        {
            yield return wait switch
            {
                "Frame" => Wait.Frame,
                "Seconds 0" => Wait.Seconds(0),
                "Seconds 0.25" => Wait.Seconds(0.25),
                "RealSeconds 0.25" => Wait.RealSeconds(0.25),
                "EndOfFrame" => Wait.EndOfFrame,
                "Until" => Wait.Until(() => Clock.Frame == 2),
                "Task" => Wait.For(answer.Task),
                "ended operation" => Wait.For(new Done()),
                _ => Wait.For(Inner()),
            };
        }

        IEnumerator<Wait> Inner()
        {
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
    }

    [Fact]
    public void Step_functions_run_in_the_order_of_their_start_and_wait_for_each_other()
    {
        var later = new List<StepHandle>();
        plain.Run(First());
        later.Add(plain.Run(Second()));
        Assert.Equal(["first starts", "second starts"], events);
        Host.Frame();
        Host.Frame();
        // The first one's turn had passed when the second ended; it goes on in the same frame all the same.
        Assert.Equal(["first starts", "second starts", "first waits", "second ends", "first ends"], events);

        IEnumerator<Wait> First()
        {
            events.Add("first starts");
            yield return Wait.Frame;
            events.Add("first waits");
            // The list is filled only after First has started, so the handle can be looked up
            // here, a frame later, but not before the first yield.
            yield return Wait.For(later[0]);
            events.Add("first ends");
        }

        IEnumerator<Wait> Second()
        {
            events.Add("second starts");
            yield return Wait.Frame;
            yield return Wait.Frame;
            events.Add("second ends");
        }
    }

    [Fact]
    public void Deactivating_the_object_ends_nested_steps_from_the_inside_out()
    {
        var outer = plain.Run(Outer());
        Host.Frame();
        page.Active = false;
        // Deactivating runs the finally blocks at once, with no frame between. Outer waits for a
        // bare iterator and Nested for the handle of a separate Run; the order holds across both
        // kinds of link.
        Assert.Equal(["inner cleans up", "nested cleans up", "outer cleans up"], events);
        Assert.Equal(Ending.Destroyed, outer.Ending);
        Host.Frame();
        Assert.Equal(3, events.Count);
        // An inactive object takes no new steps: the handle comes back already ended.
        Assert.Equal(Ending.Skipped, plain.Run(Outer()).Ending);

        IEnumerator<Wait> Outer()
        {
            try
            {
                yield return Wait.For(Nested());
                events.Add("must not happen");
            }
            finally
            {
                events.Add("outer cleans up");
            }
        }

        IEnumerator<Wait> Nested()
        {
            try
            {
                yield return Wait.For(plain.Run(Inner()));
                events.Add("must not happen");
            }
            finally
            {
                events.Add("nested cleans up");
            }
        }

        IEnumerator<Wait> Inner()
        {
            try
            {
                yield return Wait.Seconds(100);
            }
            finally
            {
                events.Add("inner cleans up");
            }
        }
    }

    [Fact]
    public void Steps_that_wait_for_stopped_ones_go_on()
    {
        var closed = plain.Run(Page(), "page");
        var manager = new SceneObject("manager").Add<Plain>();
        var waiting = manager.Run(Manager());
        Host.Frame();
        plain.StopSteps("other");
        Assert.False(closed.Done);
        plain.StopSteps("page");
        // Neither the waiting steps nor the task react until the next frame.
        Assert.False(waiting.Done);
        Assert.False(closed.Task.IsCompleted);
        Host.Frame();
        Assert.Equal(["page Stopped"], events);
        // Being stopped cancels the task, but the waiter is not stopped with it: it goes on and
        // can read the Ending.
        Assert.True(closed.Task.IsCanceled);
        Assert.True(waiting.Task.IsCompletedSuccessfully);

        IEnumerator<Wait> Page()
        {
            while (true)
                yield return Wait.Frame;
        }

        IEnumerator<Wait> Manager()
        {
            yield return Wait.For(closed);
            events.Add($"page {closed.Ending}");
        }
    }

    [Fact]
    public void Steps_that_stop_themselves_run_on_to_their_next_wait()
    {
        StepHandle? own = null;
        own = plain.Run(Steps());
        Host.Frame();
        Host.Frame();
        Assert.Equal(["goes on", "cleans up"], events);
        Assert.Equal(Ending.Stopped, own.Ending);

        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.Frame;
                // The iterator is running at this point, and C# does not define what disposing it
                // now would do. It goes on to its next yield, where it ends and its finally block
                // runs.
                plain.StopAllSteps();
                events.Add("goes on");
                yield return Wait.Frame;
                events.Add("must not happen");
            }
            finally
            {
                events.Add("cleans up");
            }
        }
    }

    [Fact]
    public void A_failure_reaches_all_who_wait()
    {
        var failing = plain.Run(Failing());
        var waiting = plain.Run(Waiting());
        Host.Frame();
        // The waiter fails in the same frame and does not resume after its yield, though its
        // finally block runs. The error is logged once, not again for the waiter.
        Assert.Equal(Ending.Failed, waiting.Ending);
        Assert.Equal("on purpose", waiting.Task.Exception!.InnerException!.Message);
        Assert.Equal(["waiting cleans up"], events);
        Assert.Single(Errors);

        IEnumerator<Wait> Failing()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("on purpose");
        }

        IEnumerator<Wait> Waiting()
        {
            try
            {
                yield return Wait.For(failing);
            }
            finally
            {
                events.Add("waiting cleans up");
            }
        }
    }

    [Fact]
    public void A_delayed_call_comes_once_and_ends_with_its_object()
    {
        plain.Later(0.1f, () => events.Add("call"));
        new SceneObject("gone").Add<Plain>().Later(0.1f, () => events.Add("must not happen"));
        Scenes.Find("gone")!.Destroy();
        // Disabling the component does not end its delayed call, whereas destroying the object
        // does.
        plain.Enabled = false;
        for (int i = 0; i < 3; i++)
            Host.Frame(0.1);
        Assert.Equal(["call"], events);
    }

    private sealed class Plain : Component;

    private sealed class Done : Operation
    {
        /// <summary>
        /// Ends in the constructor, so whoever waits for it finds it already over.
        /// </summary>
        public Done() => End(Ending.Finished);
    }
}
