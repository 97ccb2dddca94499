/*
 * Checks how a Director plays a Sequence: clip starts and stops, blending, endings, pausing,
 * manual evaluation, bindings and its hold over an Animator. The constructor writes a clip and a
 * sequence, installs them and binds both tracks to one actor. Run then moves time on frame by
 * frame, and the tests read the notes left in NoteMixer.Notes, the actor's position, the events
 * heard by Listener and the collected endings.
 */
namespace Engine.Tests.Sequences;

public sealed class DirectorTests : ContentTest
{
    /// <summary>
    /// The first two notes overlap from 0.5 to 1, bang has no length at all, and the last note ends
    /// at 4, which gives the sequence its duration. The wave fades out from 1 to 2.
    /// </summary>
    private const string SEQUENCE = """
        <Sequence>
          <NoteTrack name="notes">
            <Note at="0" for="1" Text="first"/>
            <Note at="0.5" for="1" Text="second"/>
            <Note at="2" for="0" Text="bang"/>
            <Note at="3" for="1" Text="last"/>
          </NoteTrack>
          <AnimationTrack name="actor">
            <ClipCue at="0" for="2" out="1" Play="wave"/>
          </AnimationTrack>
        </Sequence>
        """;

    private readonly Director director;
    private readonly SceneObject actor = new("actor");
    private readonly List<Ending> endings = [];

    public DirectorTests()
    {
        // The wave holds x at 10 throughout, so the actor's x shows the clip's weight directly: 5
        // means half.
        Write("clips/all.xml", """
            <Clips><Clip name="wave" length="1" wrap="Loop">
              <Track field="LocalPosition.x" keys="0:10 1:10"/><Event at="0" call="Hear('up')"/><Event at="0.5" call="Hear('wave')"/>
            </Clip></Clips>
            """);
        Write("intro.xml", SEQUENCE);
        Install();
        // The list is static and may still hold notes of an earlier test.
        NoteMixer.Notes.Clear();
        director = new SceneObject("director").Add<Director>();
        director.Sequence = Engine.Assets.Load<Sequence>("intro");
        director.Bindings = [new() { Name = "notes", To = actor }, new() { Name = "actor", To = actor }];
        director.Ended.Add(endings.Add);
    }

    [Fact]
    public void Clips_start_and_stop_at_their_times_and_overlapping_ones_blend()
    {
        Assert.Equal(4, director.Duration);
        var play = director.Play();
        // Play shows the first moment at once, without waiting for a frame.
        Assert.Equal(["+first", "actor first:1"], Take());
        Run(0.25, 0.25, 0.25);
        // At 0.5 the second note has started but weighs 0, so it is not listed; at 0.75, halfway
        // through the overlap, both weigh 0.5.
        Assert.Equal(["actor first:1", "+second", "actor first:1", "actor first:0.5 second:0.5"], Take());
        // A long frame leaves out no clip, however short.
        Run(0.3, 0.3, 0.3, 0.3, 0.3);
        // The time goes from 0.75 to 2.25. Bang lies at 2, between the frames at 1.95 and 2.25,
        // and still gets its start and its stop.
        Assert.Equal(["-first", "-second", "+bang", "-bang"], Take().Where(note => note[0] is '+' or '-'));
        Assert.Equal(DirectorState.Playing, director.State);
        for (int i = 0; i < 8; i++)
            Host.Frame(0.3);
        // Frames without a sounding note leave just the name actor, which is filtered out;
        // Distinct folds the repeated frames of the last note.
        Assert.Equal(["+last", "actor last:1", "-last"], Take().Distinct().Where(note => note != "actor"));
        Assert.Equal([Ending.Finished], endings);
        Assert.True(play.Done);
        // The frames add up to more than 4, but the time stops at the duration.
        Assert.Equal((DirectorState.Stopped, 4), (director.State, director.Time));
    }

    [Fact]
    public void It_holds_at_the_end_and_still_ends_once()
    {
        director.HoldAtEnd = true;
        // Starts just before the end, so the first frame of 0.3 already passes it.
        director.Time = 3.9f;
        director.Play();
        Run(0.3, 0.3, 0.3);
        Assert.Equal([Ending.Finished], endings);
        Assert.Equal(DirectorState.Playing, director.State);
        // While held, the last clip goes on; Stop is what ends it, and that brings no second
        // ending.
        Assert.DoesNotContain("-last", NoteMixer.Notes);
        director.Stop();
        Run(0.1);
        Assert.Contains("-last", NoteMixer.Notes);
        Assert.Single(endings);
        director.Play();
        Assert.Equal(0, director.Time);
    }

    [Fact]
    public void An_object_keeps_the_last_pose_of_a_clip_that_has_ended()
    {
        Write("clips/door.xml", """
            <Clips><Clip name="open" length="1"><Track field="LocalPosition.x" keys="0:0 1:10"/><Event at="1" call="Hear('open')"/></Clip></Clips>
            """);
        Write("door.xml", """
            <Sequence duration="3"><AnimationTrack name="actor"><ClipCue at="0" for="1" Play="open"/></AnimationTrack></Sequence>
            """);
        Install();
        var listener = actor.Add<Listener>();
        director.Sequence = Engine.Assets.Load<Sequence>("door");
        director.Play();
        // The fourth frame goes from 0.9 to 1.2, past the clip's end at 1. The pose must be
        // exactly that of the last key, and the event at the very end must be heard once, while
        // the sequence runs on to 3.
        Run(0.3, 0.3, 0.3, 0.3, 0.3);
        Assert.Equal(10, actor.Transform.LocalPosition.X);
        Assert.Equal(["open"], listener.Heard);
    }

    [Theory]
    [InlineData("stop", Ending.Stopped)]
    [InlineData("hide", Ending.Destroyed)]
    [InlineData("destroy", Ending.Destroyed)]
    public void Ending_it_stops_its_clips_at_once_and_calls_back_in_a_later_frame(string how, Ending expected)
    {
        director.Play();
        Run(0.1);
        switch (how)
        {
            case "stop": director.Stop(); break;
            case "hide": director.Object.Active = false; break;
            case "destroy": director.DestroyNow(); break;
        }
        // The clips stop within the call itself, but the callback waits for a frame, so the list
        // of endings is still empty here.
        Assert.Equal("-first", NoteMixer.Notes[^1]);
        Assert.Empty(endings);
        Run(0.1, 0.1);
        Assert.Equal([expected], endings);
    }

    [Fact]
    public void A_pause_stops_the_clips_and_a_frozen_clock_ends_nothing()
    {
        director.Play();
        Run(0.1);
        director.Pause();
        Assert.Equal("-first", NoteMixer.Notes[^1]);
        // These three seconds pass while paused and must not count towards the director's time.
        Run(1, 1, 1);
        Clock.Scale = 0;
        director.Resume();
        Run(1, 1);
        // Two frames at scale 0 leave one line each behind the new start, so the clip starts again
        // just once although time stands at 0.1.
        Assert.Equal("+first", NoteMixer.Notes[^3]);
        Assert.Empty(endings);
        Assert.Equal(0.1f, director.Time, 4);
    }

    [Fact]
    public void In_manual_mode_it_shows_any_time_and_fires_no_events()
    {
        var listener = actor.Add<Listener>();
        director.Manual = true;
        director.Time = 1.5f;
        director.Evaluate();
        // At 1.5 the fading wave weighs half, so x lies midway between the actor's own 0 and the
        // clip's 10.
        Assert.Equal(5, actor.Transform.LocalPosition.X, 4);
        director.Time = 0.75f;
        director.Evaluate();
        // In manual mode a frame moves nothing on: the time stays at 0.75 until it is set.
        Run(1);
        Assert.Equal(10, actor.Transform.LocalPosition.X);
        Assert.Equal(0.75f, director.Time);
        Assert.Empty(listener.Heard);

        director.Play();
        director.Time = director.Duration;
        // Evaluating twice at the end must still give one ending.
        director.Evaluate();
        director.Evaluate();
        Run(0.1, 0.1);
        Assert.Equal([Ending.Finished], endings);
        // The last clip has started and not stopped, so it is still shown at the end.
        Assert.Equal("+last", NoteMixer.Notes.Last(note => note[0] is '+' or '-'));
    }

    [Fact]
    public void It_overrides_an_objects_animator_and_gives_the_object_back()
    {
        // The animator's clip holds x at 2 and the director's holds it at 10, so the position
        // tells which of them has the actor.
        Write("controller.xml", """<Controller><State name="rest" clip="stand"/></Controller>""");
        Write("clips/more.xml", """<Clips><Clip name="stand" length="0.2" wrap="Loop"><Track field="LocalPosition.x" keys="0:2"/><Event at="0" call="Hear('rest')"/></Clip></Clips>""");
        Install();
        var listener = actor.Add<Listener>();
        actor.Add<Animator>().Controller = Engine.Assets.Load<Controller>("controller");
        director.Play();
        Run(0.3, 0.3);
        Assert.Equal(10, actor.Transform.LocalPosition.X);
        // The animator's own event, rest, is not heard while the director drives the actor.
        Assert.Equal(["up", "wave"], listener.Heard);
        var track = director.Sequence!.Tracks.Single(track => track is AnimationTrack);
        track.Muted = true;
        // Tiny frames let the muting take effect without moving the sequence on noticeably.
        Run(0.001);
        Run(0.001);
        Assert.Equal(2, actor.Transform.LocalPosition.X);
        track.Muted = false;
        Run(0.3, 0.3, 0.3);
        // The time is about 1.5, so the wave weighs half over the animator's pose: 2 + 8 × 0.5 =
        // 6.
        Assert.Equal(6, actor.Transform.LocalPosition.X, 1);
        director.Stop();
        // The animator's pose is back as soon as Stop returns, and its events are heard again from
        // the next frame on.
        Assert.Equal(2, actor.Transform.LocalPosition.X);
        Run(0.3);
        Assert.Equal("rest", listener.Heard[^1]);
    }

    [Fact]
    public void A_template_binds_tracks_and_cameras_to_its_own_objects()
    {
        Write("scene.xml", """
            <Node>
              <With class="Director" Sequence="shots">
                <Bindings><DirectorBinding Name="notes" To="hero"/><DirectorBinding Name="picture" To="picture"/></Bindings>
                <References><DirectorBinding Name="near" To="near"/></References>
              </With>
              <Node name="hero" pos="5 0 0"/>
              <Camera name="picture"><With class="CameraBrain" BlendTime="0"/></Camera>
              <VirtualCamera name="near" Follow="/hero" FieldOfView="30"><With class="OffsetBody" Offset="0 2 -4"/></VirtualCamera>
            </Node>
            """);
        Write("shots.xml", """
            <Sequence duration="2">
              <NoteTrack name="notes"><Note at="0" for="1"><Text>spoken</Text></Note></NoteTrack>
              <CameraTrack name="picture"><CameraShot at="0" for="2" Camera="near"/></CameraTrack>
            </Sequence>
            """);
        Install();
        // Copying twice shows that bindings and references point into the newest copy and not back
        // into the one it came from.
        var scene = Engine.Assets.Load<SceneObject>("scene")!.Copy().Copy();
        scene.Child("hero")!.Transform.LocalPosition = new(8, 0, 0);
        scene.Get<Director>()!.Play();
        Host.Frame();
        Assert.Equal("hero spoken:1", NoteMixer.Notes[^1]);
        // The hero at 8 0 0 plus the offset 0 2 -4. With a blend time of 0 the picture jumps there
        // within the first frame.
        Assert.Equal(new(8, 2, -4), scene.Child("picture")!.Transform.WorldPosition);
    }

    [Fact]
    public void Each_director_changes_a_sequence_for_itself()
    {
        // Copied before the changes below, so what it plays shows that they stay with the first
        // director.
        var other = director.Object.Copy().Get<Director>()!;
        var note = (Note)director.Sequence!.Tracks[0].Clips[0].Content;
        note.Text = "changed";
        director.SetBinding(director.Sequence.Tracks[0], director.Object);
        director.Sequence.Tracks[1].Muted = true;
        director.Play();
        Assert.Equal("director changed:1", NoteMixer.Notes[^1]);
        // The muted animation track leaves the actor where it was; the other director then moves
        // it to 10.
        Assert.Equal(0, actor.Transform.LocalPosition.X);
        other.Play();
        Assert.Equal("actor first:1", NoteMixer.Notes[^1]);
        Assert.Equal(10, actor.Transform.LocalPosition.X);
    }

    /// <summary>
    /// Runs one frame for each number, which is that frame's length in seconds.
    /// </summary>
    private void Run(params double[] frames)
    {
        foreach (double seconds in frames)
            Host.Frame(seconds);
    }

    /// <summary>
    /// Hands over the notes and empties the list, so the next check sees just what came after this
    /// one.
    /// </summary>
    private static string[] Take()
    {
        string[] notes = [.. NoteMixer.Notes];
        NoteMixer.Notes.Clear();
        return notes;
    }

    /// <summary>
    /// Receives the clips' events: a call such as Hear('up') finds the handler by name on the
    /// animated object.
    /// </summary>
    private sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        [Handler]
        private void Hear(string what) => Heard.Add(what);
    }
}
