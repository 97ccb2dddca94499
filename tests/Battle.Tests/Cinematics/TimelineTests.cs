/*
 * Runs timeline tracks on one shared director and checks what they do to a target object or report
 * to the test. Load replaces the director's sequence with a single track and binds it to the
 * target. Show then evaluates chosen times with no frames in between, while the later tests play
 * the director for real. The class is itself an executable: effect clips reach its Execute through
 * the executor, and their names land in the same list as finish and event reports.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Timeline;
using Engine;

namespace Brask.Tests.Battle;

public sealed class TimelineTests : HostTest, IExecutable
{
    private readonly List<string> executed = [];
    private readonly SceneObject target = new("target");
    private readonly Director director = new SceneObject("timeline").Add<ExecutorPlayableDirector>().Director;

    [Fact]
    public void A_clip_runs_once_when_it_takes_over_and_again_only_after_a_jump_back()
    {
        Executor.Create().AddExecutable(this, typeof(ECExecutorData));
        Load(new ECExecutorTimelineTrack(), (Effect("first"), 0, 2), (Effect("second"), 1, 2));

        // The clips overlap from 1 to 2, so at 1.5 the second is just halfway in and hasn't taken
        // over yet. At 1.6 it has. The jump back to 0 between the two calls is what runs the first
        // again.
        Show(0, 0, 0, 1.5f);
        Assert.Equal(["first"], executed);
        Show(0, 0, 1.6f, 2.5f);
        Assert.Equal(["first", "first", "second"], executed);

        static ClipContent Effect(string name) => new ECExecutorPlayableClip { template = { data = { ecName = name } } };
    }

    [Fact]
    public void An_activation_track_switches_only_at_the_start_of_a_clip_or_gap()
    {
        Load(new TimelineActivationTrack { DefaultActivationMode = TimelineActivationBehaviour.Mode.Deactivate }, (new TimelineActivationClip(), 1, 1));
        List<bool> states = [];
        foreach (float time in (float[])[0, 1, 1.5f, 2.5f])
        {
            Show(time);
            states.Add(target.Active);
            // Flipping the state shows whether the track writes it again. At 0 the gap sets false,
            // flipped to true; at 1 the clip sets true, flipped to false; at 1.5 the clip goes on
            // and false stays, flipped to true; at 2.5 the new gap sets false.
            target.Active = !target.Active;
        }
        Assert.Equal([false, true, false, false], states);
    }

    [Fact]
    public void A_position_track_blends_its_targets_and_skips_unknown_ones()
    {
        foreach (var (name, x) in ((string, float)[])[("a", 2), ("b", 6)])
            director.SetReference(name, new(name) { Transform = { WorldPosition = new(x, 0, 0) } });
        Load(new TimelinePositionTrack(), (At("a"), 0, 2), (At("b"), 1, 2), (At("missing"), 3, 1));

        // At 1.5 both clips weigh half, which gives (2 + 6) / 2 = 4. At 3.5 only the unknown
        // target is active, and the position must stay at 4 instead of jumping to zero.
        Show(1.5f, 3.5f);
        Assert.Equal(new Vector3(4, 0, 0), target.Transform.WorldPosition);

        static ClipContent At(string name) => new TimelinePositionClip { targetPosition = name };
    }

    [Fact]
    public void A_finish_event_finishes_early_and_once_and_an_unreached_event_stays_silent()
    {
        var late = new TimelineEventClip
        {
            template = { eventType = TimelineEventBehaviour.EventType.Custom, raiseClipTime = TimelineEventBehaviour.RaiseEventClipTime.End },
        };
        // The default clip finishes at 1. The late one would raise its event at its end, at 5, but
        // the director is stopped after about 3 s. That stop must not report a second finish.
        Load(new TimelineEventTrack(), (new TimelineEventClip(), 1, 0.1f), (late, 4, 1));
        var events = director.Get<ExecutorPlayableDirector>()!;
        events.OnFinish = () => executed.Add($"finish at {director.Time:F0}");
        events.OnEvent = (name, _) => executed.Add(name);

        director.Play();
        Frame(180);
        director.Stop();
        Frame(2);
        Assert.Equal(["finish at 1"], executed);
    }

    [Fact]
    public void The_first_cameras_damping_survives_a_quick_replay()
    {
        var body = new SceneObject("camera").Add<VirtualCamera>().Object.Add<OffsetBody>();
        director.SetReference("camera", body.Object);
        Load(new CameraTrack(), (new CameraShot { Camera = "camera" }, 0, 2));
        var cinematic = director.Object.Add<NISPlayableDirector>();
        for (int play = 0; play < 2; play++)
        {
            // The second round starts one frame after the stop. If it took the zero damping of the
            // running shot for the camera's own, the last check would find zero instead of one.
            cinematic.Prepare(force: false);
            director.Play();
            Frame(3);
            Assert.Equal(Vector3.Zero, body.Damping);
            director.Stop();
            Frame();
        }
        Assert.Equal(Vector3.One, body.Damping);
    }

    [Fact]
    public void Only_the_timeline_prepared_last_plays_and_its_end_waits_for_the_pause()
    {
        var timelines = new SceneObject("timelines").Add<SarvikTimelineManager>();
        Load(new TimelineEventTrack());
        timelines.PrepareTimeline("a", director);
        Assert.False(timelines.PrepareTimeline("b", null));
        Assert.Single(Errors);
        // Even the failed preparation of "b" has displaced "a", so this call must not start the
        // director.
        timelines.PlayTimeline("a", executed.Add);
        Assert.Equal(DirectorState.Stopped, director.State);

        timelines.PrepareTimeline("c", director);
        timelines.PlayTimeline("c", executed.Add);
        timelines.SetPause(true);
        // 400 frames are more than the sequence's 6 s. Two frames after the pause are then enough
        // for the report, so the timeline runs on and only its end is held back.
        Frame(400);
        Assert.Empty(executed);
        timelines.SetPause(false);
        Frame(2);
        Assert.Equal(["c"], executed);
    }

    bool IExecutable.CanRunData(ExecutableData data) => true;

    void IExecutable.Execute(ExecutableDataInstance? dataInstance, ExecutableData data) => executed.Add(((ECExecutorData)data).ecName);

    private void Load(SequenceTrack track, params (ClipContent Content, float Start, float Duration)[] clips)
    {
        track.Clips.AddRange(clips.Select(clip => new SequenceClip(clip.Content) { Start = clip.Start, Duration = clip.Duration }));
        director.Sequence = new() { Tracks = [track], Duration = 6 };
        // The track is the key of the binding, so this must follow the new sequence.
        director.SetBinding(director.Sequence.Tracks[0], target);
    }

    private void Show(params float[] times)
    {
        foreach (float time in times)
        {
            director.Time = time;
            director.Evaluate();
        }
    }
}
