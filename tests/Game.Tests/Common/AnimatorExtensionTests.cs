/*
 * Checks the helpers that call back when an animation is over, for clip players, animators and the
 * curve tool. The main rule is that the callback comes exactly once, and at once where no end
 * could ever be reached. Complete counts the calls, and the tests advance time in steps of a tenth
 * of a second to look before and after the end.
 */
using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Common;

public sealed class AnimatorExtensionTests : HostTest
{
    private readonly ClipPlayer player = new SceneObject("window").Add<ClipPlayer>();
    private int completed;

    /// <summary>
    /// "in" ends after 0.2 seconds and moves x from 0 to 4; "idle" loops and so has no end.
    /// </summary>
    public AnimatorExtensionTests() => player.Clips =
    [
        new("in", 0.2f, ClipWrap.Once, [new("", "LocalPosition.x", Curve.Straight((0, 0), (0.2f, 4)))], []),
        new("idle", 1, ClipWrap.Loop, [], []),
    ];

    /// <summary>
    /// No clip name behaves like "in", the first clip. A loop or an unknown name completes at once
    /// and logs one error, which is why atOnce is also the expected number of errors.
    /// </summary>
    [Theory]
    [InlineData("in", 0, 1)]
    [InlineData(null, 0, 1)]
    [InlineData("idle", 1, 1)]
    [InlineData("missing", 1, 1)]
    public void The_callback_comes_once_when_the_clip_has_ended_or_at_once_if_it_never_would(string? clip, int atOnce, int afterwards)
    {
        player.Run(player.PlayWithCallback(clip, Complete));
        Assert.Equal(atOnce, completed);
        Assert.Equal(atOnce == 0, player.IsPlaying());
        for (int i = 0; i < 5; i++)
            Host.Frame(0.1);
        Assert.Equal((afterwards, atOnce), (completed, Errors.Count));
    }

    [Fact]
    public void Without_a_player_the_callback_comes_at_once()
    {
        // The extension is called on null, so there is no player to run the coroutine and the app
        // runs it.
        App.Run(((ClipPlayer?)null).PlayWithCallback(Complete));
        Assert.Equal(1, completed);
        // Half of 0.2 seconds on a straight curve to 4 gives 2, without playing the clip.
        player.SampleAtTime("in", 0.1f);
        Assert.Equal(2, player.Transform.LocalPosition.X, 4);
    }

    [Fact]
    public void A_triggered_state_calls_back_when_it_has_come_and_gone()
    {
        Assets.Install(Assets.FindContentFolder()!);
        var animator = new SceneObject("figure").Add<Animator>();
        animator.Controller = Assets.Load<Controller>("controllers/fighter");
        Host.Frame();
        animator.Run(animator.TriggerWithCallback("an_chr_skill0", Complete));
        // After one second the state is still running, so nothing may have been called; after two
        // it has been left.
        for (int i = 0; i < 10; i++)
            Host.Frame(0.1);
        Assert.True(animator.Current.Is("an_chr_skill0"));
        Assert.Equal(0, completed);
        for (int i = 0; i < 10; i++)
            Host.Frame(0.1);
        Assert.Equal(1, completed);

        // On an inactive object the value is not set, so it still reads as false.
        animator.Object.Active = false;
        animator.SetBoolIgnore("stun", true);
        Assert.False(animator.GetBool("stun"));
    }

    [Fact]
    public void A_moved_object_is_back_in_its_place_when_the_callback_comes()
    {
        var tool = player.Object.Add<AnimCurveTool>();
        player.Transform.LocalPosition = Vector3.UnitY;
        var places = new List<Vector3>();
        tool.Duration = 0.2f;
        // Three rounds of 0.2 seconds take 0.6: still moving after 0.5, done after 1. The callback
        // records the position itself, which proves that the object was put back before the call.
        tool.Animate(Vector3.Zero, Vector3.UnitX, () => places.Add(player.Transform.LocalPosition), count: 3);
        for (int i = 0; i < 5; i++)
            Host.Frame(0.1);
        Assert.True(tool.IsAnimating);
        for (int i = 0; i < 5; i++)
            Host.Frame(0.1);
        Assert.Equal([Vector3.UnitY], places);
        Assert.False(tool.IsAnimating);

        tool.Animate(Vector3.Zero, Vector3.UnitX, Complete);
        // Switching the object off ends the animation on the spot, with the callback and the old
        // place. Starting one while it is off only calls back.
        tool.Object.Active = false;
        Assert.Equal((1, Vector3.UnitY), (completed, tool.Transform.LocalPosition));
        tool.Animate(Vector3.Zero, Vector3.UnitX, Complete);
        Assert.Equal((2, false), (completed, tool.IsAnimating));
    }

    [Fact]
    public void The_horizontal_field_of_view_follows_from_the_pictures_shape()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        // The viewport's share of the width is height divided by width, so the picture is square:
        // at 1920 by 1080 it is 0.5625 of 1920, or 1080. The horizontal angle then equals the
        // vertical one.
        camera.Viewport = new(Vector2.Zero, new(Screen.Size.Y / Screen.Size.X, 1));
        Assert.Equal(60, camera.HorizontalFieldOfView(), 3);
    }

    private void Complete() => completed++;
}
