/*
 * Runs headless hosts from creation to disposal and checks what ends with them: objects, running
 * steps, awaited tasks, reset callbacks and engine state. The tests make their hosts themselves
 * instead of deriving from HeadlessTest, because a second host can't be created while one is
 * alive. Two small components help: Last writes down the order of the shutdown, Busy keeps hooks,
 * steps, clips and messages going for the allocation test.
 */
namespace Engine.Tests.Host;

public sealed class HostTests
{
    [Fact]
    public void Disposing_the_host_announces_the_quit_destroys_all_objects_and_resets_the_engine()
    {
        var events = new List<string>();
        using (var host = EngineHost.Headless())
        {
            Assert.Throws<InvalidOperationException>(() => EngineHost.Headless());
            new SceneObject("last").Add<Last>().Events = events;
            App.Run(Forever()).Then(ending => events.Add($"steps {ending}"));
            Screen.FullScreen = true;
            host.Frame();
        }
        // OnDestroy already sees Quitting as true. The steps end after the objects: their finally
        // block runs first, then the Then callback hears the ending Destroyed.
        Assert.Equal(["quit", "destroyed, quitting: True", "steps cleaned up", "steps Destroyed"], events);

        using var next = EngineHost.Headless();
        Assert.Equal((0, false, false, null), (Clock.Frame, App.Quitting, Screen.FullScreen, Scenes.Find("last")));

        IEnumerator<Wait> Forever()
        {
            try
            {
                while (true)
                    yield return Wait.Frame;
            }
            finally
            {
                events.Add("steps cleaned up");
            }
        }
    }

    [Fact]
    public void What_an_ended_host_still_waited_for_does_not_go_on_in_the_next()
    {
        var answer = new TaskCompletionSource();
        bool wentOn = false;
        using (EngineHost.Headless())
            _ = Wait();

        using var next = EngineHost.Headless();
        // The answer comes from another thread and Join waits for it, so a continuation that
        // survived would have its chance by the end of the next frame.
        var server = new Thread(answer.SetResult);
        server.Start();
        server.Join();
        next.Frame();
        Assert.False(wentOn);

        async Task Wait()
        {
            await answer.Task;
            wentOn = true;
        }
    }

    [Fact]
    public void A_reset_that_is_registered_again_and_again_runs_once()
    {
        int resets = 0;
        void Reset() => resets++;
        using (EngineHost.Headless())
        {
            // Each pass makes a new delegate, but with the same target and method it equals the
            // others, so three registrations count as one.
            for (int i = 0; i < 3; i++)
                EngineHost.OnReset(Reset);
        }
        Assert.Equal(1, resets);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var host = EngineHost.Headless();
        for (int i = 0; i < 100; i++)
        {
            var busy = new SceneObject($"{i}").Add<Busy>();
            busy.Run(busy.Steps());
            var player = busy.GetOrAdd<ClipPlayer>();
            player.Clips = [new Clip("turn", 0.1f, ClipWrap.Loop, [new ClipTrack("", "LocalEuler.y", Curve.Linear)], [new ClipEvent(0, "Hear")])];
            player.Play();
            Tween.Scale(busy.Object, new(2), 1000);
        }
        // The first hundred frames let buffers and compiled code settle; only the second hundred
        // are measured, and only on this thread.
        for (int i = 0; i < 100; i++)
            host.Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            host.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private sealed class Last : Component
    {
        public List<string> Events { get; set; } = [];

        protected override void OnQuit() => Events.Add("quit");

        protected override void OnDestroy() => Events.Add($"destroyed, quitting: {App.Quitting}");
    }

    private sealed class Busy : Component
    {
        public Signal Heard = new();
        private int frames;

        public IEnumerator<Wait> Steps()
        {
            // Goes through the three kinds of wait in turn, so that the measured frames resume
            // steps from each of them.
            while (true)
            {
                yield return Wait.Frame;
                yield return Wait.Seconds(0.05);
                yield return Wait.EndOfFrame;
            }
        }

        protected override void OnFrame()
        {
            frames++;
            Object.Send("Hear");
        }

        protected override void OnLateFrame() => Transform.LocalPosition = new(frames, 0, 0);

        [Handler]
        private void Hear() => Heard.Raise();
    }
}
