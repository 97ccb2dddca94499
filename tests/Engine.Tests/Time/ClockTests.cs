/*
 * Checks how the clocks advance when frames are scaled, very long or spent minimised, by giving
 * Host.Frame chosen durations.
 */
namespace Engine.Tests.Time;

public sealed class ClockTests : HeadlessTest
{
    [Fact]
    public void Time_scale_and_longest_frame_do_not_affect_real_time()
    {
        Clock.Scale = 0.5f;
        Host.Frame(0.2);
        Host.Frame(2);
        // The 2 s frame counts as only 1/3 s and is then halved: 0.2 * 0.5 + 0.5 / 3. Real time
        // takes it whole.
        Assert.Equal(0.1 + 0.5 / 3, Clock.Now, 6);
        Assert.Equal(2.2, Clock.RealNow, 6);
        Clock.SceneLoaded();
        Host.Frame(0.2);
        Assert.Equal(0.1, Clock.SceneNow, 6);
    }

    [Fact]
    public void In_a_minimised_window_only_posted_work_goes_on()
    {
        var counter = new SceneObject("counter").Add<Counter>();
        Host.Minimized = true;
        bool posted = false;
        App.Post(() => posted = true);
        Host.Frame(5);
        Assert.True(posted);
        // The frame is counted and real time runs on, but OnFrame is not called and Now stands
        // still.
        Assert.Equal((0, 0.0, 5.0, 1), (counter.Frames, Clock.Now, Clock.RealNow, Clock.Frame));
        Host.Minimized = false;
        Host.Frame();
        Assert.Equal(1, counter.Frames);
        Assert.Equal([true, false], counter.Pauses);
    }

    private sealed class Counter : Component
    {
        public int Frames { get; private set; }

        public List<bool> Pauses { get; } = [];

        protected override void OnFrame() => Frames++;

        protected override void OnPause(bool paused) => Pauses.Add(paused);
    }
}
