/*
 * Checks when track events fire and how they are read from a template. The first test feeds a
 * series of times straight to UpdateTrack and has Probe note which event methods are called. The
 * others load effects or a move through the manager and compare trigger times, once across
 * repeated loads and once against the hits of an animation clip.
 */
namespace Brask.Tests.Battle;

public sealed class EventTimingTests : EffectTest
{
    // S start, U update, E end, R reset; one group for each step.
    [Theory]
    [InlineData(0, -1, "0 1 2", "S U U")]
    [InlineData(1, -1, "0 1 2", "- S U")]
    [InlineData(1.5f, -1, "0 1 2 3", "- - S U")]
    [InlineData(1, 0, "0 1 2", "- S -")]
    [InlineData(1, 1.5f, "0 1 2 3 4", "- S U E -")]
    [InlineData(1, 0.5f, "0 2 3", "- S -")]
    [InlineData(1, -1, "0 2 0.5 2", "- S R S")]
    [InlineData(0, -1, "0 0 1", "S U U")]
    public void Events_follow_the_clock(float trigger, float duration, string times, string expected)
    {
        var track = Target.Add<FXHitTrack>();
        var probe = track.AddEvent<Probe>(0);
        (probe.TriggerTime, probe.Duration) = (trigger, duration);

        // With trigger 1 and duration 0.5, the times 0 2 3 give - S -: the jump passes the whole
        // span, yet the event starts, and no end follows. Duration -1 has no end, and a time that
        // goes back, as from 2 to 0.5, resets the event. Select is lazy, so the steps run in order
        // when Join reads them.
        var steps = times.Split(' ').Select(time =>
        {
            probe.Calls = "";
            track.UpdateTrack(float.Parse(time, System.Globalization.CultureInfo.InvariantCulture));
            return probe.Calls.Length == 0 ? "-" : probe.Calls;
        });

        Assert.Equal(expected, string.Join(' ', steps));
    }

    [Fact]
    public void Only_event_classes_are_read_and_later_loads_get_clones()
    {
        // Two of the four entries survive: FXManager is no event class and the third has no
        // eventId. A trigger wins over a frame, so 0.5 stands despite frame 30, while Frame 6
        // alone gives 6 / 30 = 0.2.
        Define("EC/mixed", """
            <Node class="FX"><With class="FXHitTrack" eventJson='[{"eventId": "FXHitEvent", "frame": 30, "trigger": 0.5, "hitPercentage": 40},
                {"eventId": "FXManager"}, {"trigger": 1}, {"eventId": "FXShakeCameraEvent", "Frame": 6, "amplitude": {"x": 2}, "other": 1}]'/></Node>
            """);
        var first = Manager.LoadFX("mixed", Target)!.fxTrackList[0];
        var second = Manager.LoadFX("mixed", At(0, 0, 0))!.fxTrackList[0];
        // Writing and rereading the events of one instance must not change what the next load
        // gets.
        second.SerializeEventsOut();
        second.SerializeEventsIn(-1, "written");
        var third = Manager.LoadFX("mixed", At(0, 0, 0))!.fxTrackList[0];

        foreach (var track in (FXTrack[])[first, second, third])
        {
            Assert.Equal([0.5f, 0.2f], track.eventList.Select(e => e.TriggerTime));
            Assert.Equal(40, Assert.IsType<FXHitEvent>(track.eventList[0]).hitPercentage);
            Assert.Equal(2, Assert.IsType<FXShakeCameraEvent>(track.eventList[1]).amplitude.X);
            Assert.All(track.eventList, e => Assert.Same(track, e.parentTrack));
        }
    }

    [Fact]
    public void A_track_timed_by_the_clip_starts_so_that_the_hit_of_its_file_meets_the_blow()
    {
        var move = Manager.LoadMove("mov_ember_slash", Target)!;
        var track = move.Get<FXParticleTrack>()!;

        // A blow at 0.6 s in the clip and a Hit of 0.2 s in the effect file would give a start at
        // 0.4 s.
        Assert.Equal(move.targetAnim!.Events.Where(e => e.Call == "hit").Select(e => e.At - track.Effect!.Hit), track.eventList.Select(e => e.TriggerTime));
    }

    private sealed class Probe : FXEvent
    {
        public string Calls = "";

        public override void StartEvent() => Calls += "S";

        public override void UpdateEvent(float time) => Calls += "U";

        public override void EndEvent() => Calls += "E";

        public override void ResetEvent() => Calls += "R";
    }
}
