/*
 * Checks which virtual camera a CameraBrain shows and what pose the real camera then gets, from
 * plain switching through blends, bodies, mixing and sequences to allocations. Each test places
 * virtual cameras with Put or Frame, steps the host and reads the result from the shared camera,
 * either as a position or through WorldToView. Nothing moves between frames, so every change to a
 * target or a camera needs a Host.Frame before it can be checked.
 */
using System.Numerics;

namespace Engine.Tests.VirtualCameras;

public sealed class VirtualCameraTests : HeadlessTest
{
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();
    private readonly CameraBrain brain;
    private readonly SceneObject target = new("target");

    public VirtualCameraTests()
    {
        brain = camera.Object.Add<CameraBrain>();
        // Without a blend a change of camera is complete within one frame; tests about blending
        // set their own time.
        brain.BlendTime = 0;
    }

    [Fact]
    public void The_highest_priority_is_shown_and_among_equals_the_last_switched_on()
    {
        var low = Put("low", 0, priority: 1);
        var first = Put("first", 10, priority: 10);
        var second = Put("second", 20, priority: 10);
        Host.Frame();
        Assert.Same(second, brain.Live);
        // Switching off and on makes this the latest of the two cameras with priority 10, so it
        // overtakes the second.
        first.Enabled = false;
        first.Enabled = true;
        Host.Frame();
        Assert.Same(first, brain.Live);
        Assert.Equal(10, camera.Transform.WorldPosition.X);
        // An inactive object takes its camera out of the choice just as a disabled component does,
        // which leaves only the low one.
        first.Object.Active = second.Enabled = false;
        Host.Frame();
        Assert.Same(low, brain.Live);

        // A disabled brain no longer writes to the camera: it stays at 0 although the live camera
        // has moved to 5.
        brain.Enabled = false;
        low.Transform.WorldPosition = new(5, 0, 0);
        Host.Frame();
        Assert.Equal(0, camera.Transform.WorldPosition.X);
    }

    [Fact]
    public void A_blend_starts_from_the_current_picture()
    {
        brain.BlendTime = 1;
        var left = Put("left", 0, priority: 1);
        Host.Frame(0.25);
        var right = Put("right", 10, priority: 2);
        right.FieldOfView = 60;
        Host.Frame(0.25);
        // The frame that discovers the new camera still shows the old picture; the blend runs on
        // from there.
        Assert.Equal(0, camera.Transform.WorldPosition.X);
        Host.Frame(0.25);
        Host.Frame(0.25);
        // Two quarters are half of the one-second blend: 0 to 10 gives 5, and 50 on the way to 60
        // means that the left camera has a field of view of 40.
        Assert.Equal((5, 50), (camera.Transform.WorldPosition.X, camera.FieldOfView));
        Assert.True(brain.IsBlending);

        // Switched off halfway it still goes along, so that nothing jumps.
        right.Enabled = false;
        Host.Frame(0.001);
        Assert.Same(left, brain.Live);
        // One decimal is enough, because a thousandth of a second has already passed on the way
        // back.
        Assert.Equal(5, camera.Transform.WorldPosition.X, 1);
        for (int i = 0; i < 4; i++)
            Host.Frame(0.25);
        Assert.Equal(0, camera.Transform.WorldPosition.X);
        Assert.False(brain.IsBlending);
    }

    [Fact]
    public void A_blend_keeps_the_common_target_in_the_centre()
    {
        brain.BlendTime = 1;
        var front = Put("front", 0, priority: 1);
        front.Transform.WorldPosition = new(0, 3, 6);
        front.LookAt = target.Transform;
        Host.Frame();
        var back = Put("back", 0, priority: 2);
        // The distances to the target are about 6.71 in front and 10.34 at the back. On a straight
        // line between the two positions the middle would be only about 4.3 away, so the range
        // checked below demands a path around the target.
        back.Transform.WorldPosition = new(1, 5, -9);
        back.LookAt = target.Transform;
        // Eight steps of 0.1 s stay within the one-second blend, so each check sees a mixed pose.
        for (int i = 0; i < 8; i++)
        {
            Host.Frame(0.1);
            var seen = camera.WorldToView(target.Transform.WorldPosition);
            Assert.Equal(new(0.5f, 0.5f), new Vector2(MathF.Round(seen.X, 4), MathF.Round(seen.Y, 4)));
            Assert.InRange(seen.Z, 6.7f, 10.4f);
            // A right axis without height means that the picture does not roll.
            Assert.Equal(0, camera.Transform.Right.Y, 4);
        }
    }

    [Fact]
    public void Damping_is_the_time_in_which_a_gap_shrinks_to_a_hundredth()
    {
        var follower = Put("follower", 0, priority: 1);
        var body = follower.Object.Add<OffsetBody>();
        (body.Offset, body.Damping) = (new(0, 0, -5), new(0.5f, 0, 0.25f));
        follower.Follow = target.Transform;
        target.Transform.WorldPosition = new(100, 0, 0);
        Host.Frame();
        // The first frame puts the follower straight into place; damping applies only to later
        // changes.
        Assert.Equal(new(100, 0, -5), follower.Transform.WorldPosition);

        target.Transform.WorldPosition = new(0, 7, 0);
        Host.Frame(0.25);
        Host.Frame(0.25);
        // The gap of 100 on X has a damping of 0.5 s, so each quarter leaves a tenth: 100, 10, 1.
        // Y has no damping and arrives at once.
        Assert.Equal(1, follower.Transform.WorldPosition.X, 3);
        Assert.Equal(7, follower.Transform.WorldPosition.Y, 3);

        // It stays behind a target that turns.
        body.Damping = Vector3.Zero;
        target.Transform.LocalEuler = new(30, 90, 0);
        Host.Frame();
        // A yaw of 90 degrees turns the offset (0, 0, -5) towards -X. The full 5 shows that the
        // pitch of 30 is left out; with it only about 4.33 would remain.
        Assert.Equal(-5, follower.Transform.WorldPosition.X, 3);
    }

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.3f, 0.6f)]
    public void A_framing_body_keeps_the_target_at_its_place_in_the_picture(float x, float y)
    {
        // The camera keeps the tilt that Frame gave it, so the body can reach the wanted place in
        // the picture only by moving.
        var body = Frame(target.Transform);
        (body.Distance, body.ScreenPosition) = (12, new(x, y));
        target.Transform.WorldPosition = new(3, 1, 40);
        Host.Frame();
        var seen = camera.WorldToView(target.Transform.WorldPosition);
        Assert.Equal(x, seen.X, 4);
        Assert.Equal(y, seen.Y, 4);
        Assert.Equal(12, seen.Z, 3);
    }

    [Theory]
    [InlineData(GroupFraming.HorizontalAndVertical, 1, 100, 0.8f)]
    [InlineData(GroupFraming.HorizontalAndVertical, 30, 100, 0)]
    [InlineData(GroupFraming.None, 1, 100, 0)]
    public void A_group_fills_its_part_of_the_picture_within_the_distances(GroupFraming framing, float least, float greatest, float width)
    {
        // The two spheres reach from -1 to 9 with their centre at 4. A width above 0 is the share
        // of the picture they must fill. A width of 0 means that the distance is checked instead:
        // 30 where the minimum holds the camera back, 17 where no group framing is asked for and
        // Distance counts.
        var group = new SceneObject("group").Add<TargetGroup>();
        var other = new SceneObject("other");
        other.Transform.WorldPosition = new(8, 0, 0);
        group.Targets = [new() { Target = target.Transform, Radius = 1 }, new() { Target = other.Transform, Radius = 1 }];
        var body = Frame(group.Transform);
        (body.GroupFraming, body.MinDistance, body.MaxDistance, body.Distance) = (framing, least, greatest, 17);
        // Looking straight along Z lays the group's X axis across the picture, so that the
        // difference of two view positions is its width.
        body.Transform.LocalRotation = Quaternion.Identity;
        Host.Frame();
        Assert.Equal(4, group.Transform.WorldPosition.X);
        float left = camera.WorldToView(new(-1, 0, 0)).X, right = camera.WorldToView(new(9, 0, 0)).X;
        if (width > 0)
            Assert.Equal(width, right - left, 3);
        else
            Assert.Equal(framing == GroupFraming.None ? 17 : 30, camera.WorldToView(group.Transform.WorldPosition).Z, 3);
    }

    [Fact]
    public void Looking_ahead_shows_more_of_where_the_target_runs()
    {
        var body = Frame(target.Transform);
        body.Damping = Vector3.Zero;
        body.LookAheadTime = 0.5f;
        // 120 frames of 0.1 m are two seconds of steady running, after which the lead is expected
        // to have settled.
        for (int i = 0; i < 120; i++)
        {
            target.Transform.WorldPosition += new Vector3(0.1f, 0, 0);
            Host.Frame();
        }
        // 6 m a second for half a second.
        Assert.Equal(0.5f, camera.WorldToView(target.Transform.WorldPosition + new Vector3(3, 0, 0)).X, 2);
    }

    [Fact]
    public void Child_cameras_are_mixed_by_weight_and_corrections_come_once_a_frame()
    {
        var mix = new SceneObject("mix").Add<MixingCamera>();
        var left = new SceneObject("left", mix.Object).Add<VirtualCamera>();
        // The left child stays at 0 and the right one goes to 8. The left one's priority of 100
        // must not matter, because children are shown only through their mix.
        var right = new SceneObject("right", mix.Object).Add<VirtualCamera>();
        (left.Priority, right.Transform.LocalPosition) = (100, new(8, 0, 0));
        var shake = right.Object.Add<Raise>();
        mix.Weights = [1, 3];
        Host.Frame();
        Host.Frame();
        Assert.Same(mix, brain.Live);
        // Weights 1 and 3 give (0 * 1 + 8 * 3) / 4 = 6. The correction of 1 on the right child
        // counts with three quarters, hence 0.75.
        Assert.Equal(new(6, 0.75f, 0), camera.Transform.WorldPosition);
        Assert.Equal(2, shake.Count);
        // The correction goes into the pose only; written to the transform it would add up frame
        // after frame.
        Assert.Equal(0, right.Transform.WorldPosition.Y);
    }

    [Fact]
    public void A_sequence_shows_its_shots_and_gives_the_picture_back()
    {
        Put("game", 0, priority: 10);
        // Disabled and of lower priority, this camera can become live only through the shot.
        var close = Put("close", 10, priority: 0);
        close.Enabled = false;
        var director = new SceneObject("director").Add<Director>();
        var track = new CameraTrack { Name = "cameras" };
        track.Clips.Add(new(new CameraShot { Camera = "close" }) { Duration = 1, EaseOut = 0.5f });
        director.Sequence = new() { Tracks = [track] };
        // The track finds its brain by the track's name, and the shot finds its camera by the name
        // set as a reference below.
        director.Bindings = [new() { Name = "cameras", To = camera.Object }];
        director.SetReference("close", close.Object);
        director.Play();
        Host.Frame(0.25);
        Assert.Same(close, brain.Live);
        Assert.Equal(10, camera.Transform.WorldPosition.X);
        // Time spent paused does not count towards the clip, so the next quarter changes nothing.
        director.Pause();
        Host.Frame(0.25);
        Assert.Equal(10, camera.Transform.WorldPosition.X);
        director.Resume();
        Host.Frame(0.25);
        Host.Frame(0.25);
        // The clip is now at 0.75 s. Easing out began at 0.5 and ends at 1, so the picture is
        // halfway between 10 and 0.
        Assert.Equal(5, camera.Transform.WorldPosition.X, 4);
        Host.Frame(0.25);
        Host.Frame(0.25);
        Assert.Equal("game", brain.Live!.Object.Name);
        Assert.Equal(0, camera.Transform.WorldPosition.X);
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        Frame(target.Transform);
        Put("other", 0, priority: 0);
        // The first frames may allocate for things made once; only the fifty after them are
        // measured.
        for (int i = 0; i < 50; i++)
            Host.Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 50; i++)
            Host.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static VirtualCamera Put(string name, float x, int priority)
    {
        var made = new SceneObject(name).Add<VirtualCamera>();
        made.Priority = priority;
        made.Transform.WorldPosition = new(x, 0, 0);
        return made;
    }

    /// <summary>
    /// Gives the camera priority 5 and a tilted view, so that framing is not tested along the world
    /// axes alone; a test that needs a straight view resets the rotation.
    /// </summary>
    private static FramingBody Frame(Transform followed)
    {
        var made = Put("framing", 0, priority: 5);
        made.Transform.LocalEuler = new(30, 20, 0);
        made.Follow = followed;
        return made.Object.Add<FramingBody>();
    }

    /// <summary>
    /// Lifts the pose by one and counts its calls, which shows both how often corrections run and
    /// how they are weighted.
    /// </summary>
    private sealed class Raise : CameraCorrection
    {
        public int Count { get; private set; }

        protected internal override CameraPose Correct(CameraPose pose)
        {
            Count++;
            return pose with { Position = pose.Position + Vector3.UnitY };
        }
    }
}
