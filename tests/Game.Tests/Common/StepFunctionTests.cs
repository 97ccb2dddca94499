/*
 * Tests the bridge between frame-driven step functions and tasks, the timed waits, and the queue
 * that carries work from other threads to the main one. Step functions run on a Worker component,
 * and nothing advances until the test calls Host.Frame, so each assertion can name the frame in
 * which something happens. Run passes several frames of 0.1 seconds each.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Common;

public sealed class StepFunctionTests : HostTest
{
    private readonly Worker worker = new SceneObject("worker").Add<Worker>();

    [Fact]
    public void A_task_ends_with_its_step_function()
    {
        var task = worker.StartStepFunctionAsync(Outer());

        // Outer waits one frame and Inner two more, so after two frames the task must still be
        // open.
        for (int i = 0; i < 2; i++)
        {
            Host.Frame();
            Assert.False(task.IsCompleted);
        }
        Run(3);
        Assert.True(task.IsCompletedSuccessfully);

        static IEnumerator<Wait> Outer()
        {
            yield return Wait.Frame;
            yield return Wait.For(Inner());
        }

        static IEnumerator<Wait> Inner()
        {
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
    }

    [Fact]
    public void A_task_does_not_wait_for_ever()
    {
        var failing = worker.StartStepFunctionAsync(Fail());
        var stopped = worker.StartStepFunctionAsync(Forever());
        Run(2);
        // A task wraps what was thrown in an AggregateException, hence the InnerException.
        Assert.IsType<InvalidOperationException>(failing.Exception?.InnerException);
        Assert.False(stopped.IsCompleted);

        // Deactivating the object cancels the task of a running step function, and one started on
        // an inactive object is cancelled too instead of hanging.
        worker.Object.Active = false;
        var neverStarted = worker.StartStepFunctionAsync(Wait.Frame);
        Run(3);
        Assert.True(stopped.IsCanceled);
        Assert.True(neverStarted.IsCanceled);
        // Only the thrown exception is logged; the two cancellations are not errors.
        Assert.Single(Errors);

        static IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException();
        }

        static IEnumerator<Wait> Forever()
        {
            while (true)
                yield return Wait.Frame;
        }
    }

    [Fact]
    public void A_step_function_ends_with_its_task_and_has_its_result()
    {
        var source = new TaskCompletionSource<int>();
        var steps = source.Task.AsStepFunction();
        var plain = ((Task)source.Task).AsStepFunction();
        Assert.True(steps.MoveNext());

        source.SetResult(5);
        Assert.False(steps.MoveNext());
        Assert.Equal(5, steps.Result);
        // Seen as a plain Task there is no value to hand on, so the result is null even though the
        // source has 5.
        Assert.Null(plain.Result);

        var failed = Task.FromException<int>(new InvalidOperationException()).AsStepFunction();
        // The failure does not come out of MoveNext, which just ends; reading Result throws it,
        // and unwrapped.
        Assert.False(failed.MoveNext());
        Assert.Throws<InvalidOperationException>(() => failed.Result);
    }

    [Fact]
    public void Waits_call_back_once()
    {
        var calls = new List<string>();
        // Zero seconds calls back inside Run, before any frame has passed.
        worker.Run(StepFunctions.WaitForSeconds(0, () => calls.Add("at once")));
        worker.Run(StepFunctions.WaitForFrames(2, () => calls.Add("two frames")));
        // With frames of 0.1 this is due in the third, at 0.3. The frames after it show that no
        // callback comes twice.
        worker.Run(StepFunctions.WaitForSeconds(0.25f, () => calls.Add("a quarter")));
        Assert.Equal(["at once"], calls);

        Host.Frame(0.1);
        Assert.Single(calls);
        Host.Frame(0.1);
        Assert.Equal(["at once", "two frames"], calls);
        Run(3);
        Assert.Equal(["at once", "two frames", "a quarter"], calls);

        // The frame in which it starts counts.
        Host.Frame(0.3);
        // The current frame of 0.3 already covers the 0.25, so the tiny next one is enough.
        worker.Run(StepFunctions.WaitForSeconds(0.25f, () => calls.Add("next frame")));
        Host.Frame(0.01);
        Assert.Equal("next frame", calls[^1]);
    }

    [Fact]
    public void Work_from_other_threads_runs_in_order_and_survives_a_failure()
    {
        var main = new SceneObject("boot").Add<MainThreadManager>();
        Assert.Same(main, MainThreadManager.Instance);
        var ran = new List<string>();

        var thread = new Thread(() =>
        {
            main.QueueEvent(() => ran.Add("a"));
            main.QueueEvent(() => throw new InvalidOperationException());
            // What is queued while the queue is being worked off waits for the next frame, so an
            // event that queues itself again cannot hold up a frame for ever.
            main.QueueEvent(() => main.QueueEvent(() => ran.Add("next frame")));
            main.QueueEvent(() => ran.Add("b"));
        });
        thread.Start();
        // Joining first makes sure that all four events are queued before the frame runs them.
        thread.Join();

        Host.Frame();
        Assert.Equal(["a", "b"], ran);
        Host.Frame();
        Assert.Equal(["a", "b", "next frame"], ran);
        // The throwing event is logged once, and "b" behind it still runs.
        Assert.Single(Errors);
    }

    private void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            Host.Frame(0.1);
    }

    private sealed class Worker : Component;
}
