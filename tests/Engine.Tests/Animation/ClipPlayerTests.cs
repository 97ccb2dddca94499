/*
 * Tests the ClipPlayer, which plays named clips on an object without a controller. The clips sit
 * on a card and move its child "_Portrait"; their events call Hear on a Listener beside the
 * player. Most tests start a clip, step time with Host.Frame and compare the portrait's height,
 * the words heard and the endings handed to the callback.
 */
namespace Engine.Tests.Animation;

public sealed class ClipPlayerTests : HeadlessTest
{
    private readonly SceneObject card = new("card");
    private readonly SceneObject portrait;
    private readonly ClipPlayer player;
    private readonly Listener listener;

    public ClipPlayerTests()
    {
        portrait = new SceneObject("_Portrait", card);
        player = card.Add<ClipPlayer>();
        listener = card.Add<Listener>();
        player.Clips =
        [
            Make("in", ClipWrap.Once, new ClipEvent(0, "Hear", "start"), new ClipEvent(0.3f, "Hear", "ready")),
            Make("idle", ClipWrap.Loop, new ClipEvent(0, "Hear", "again"), new ClipEvent(0.2f, "Hear", "blink")),
        ];
    }

    [Fact]
    public void A_clip_moves_its_track_fires_its_events_and_ends_once()
    {
        var endings = new List<Ending>();
        player.Play("in", endings.Add);
        Assert.Equal(0, portrait.Transform.LocalPosition.Y);

        Host.Frame(0.15);
        Assert.Equal(5, portrait.Transform.LocalPosition.Y, 4);
        Assert.Equal(["start"], listener.Heard);
        Assert.Empty(endings);

        // Runs well past the end, to show that the last event and the ending come only once.
        for (int i = 0; i < 3; i++)
            Host.Frame(0.15);
        Assert.Equal(10, portrait.Transform.LocalPosition.Y);
        Assert.Equal(["start", "ready"], listener.Heard);
        Assert.Equal([Ending.Finished], endings);
        Assert.False(player.IsPlaying());
    }

    [Fact]
    public void A_long_frame_fires_the_events_of_every_loop_in_order()
    {
        player.Play("idle");
        Host.Frame();
        player.State("idle")!.Speed = 3;
        Host.Frame(0.25);    // 0.75 s of the clip: two and a half passes
        // The events fall at 0, 0.2, 0.3, 0.5 and 0.6 s of clip time; the next one, at 0.8, is not
        // reached.
        Assert.Equal(["again", "blink", "again", "blink", "again"], listener.Heard);
    }

    [Fact]
    public void A_clip_in_real_time_plays_on_while_the_game_stands_still()
    {
        Clock.Scale = 0;
        player.RealTime = true;
        player.Play("in");
        Host.Frame(0.15);
        Host.Frame(0.15);
        Assert.True(portrait.Transform.LocalPosition.Y > 0);
    }

    [Theory]
    [InlineData("replace", Ending.Stopped)]
    [InlineData("stop", Ending.Stopped)]
    [InlineData("hide", Ending.Destroyed)]
    [InlineData("destroy", Ending.Destroyed)]
    public void The_callback_comes_once_and_not_inside_the_call_that_ends_the_clip(string how, Ending expected)
    {
        var endings = new List<Ending>();
        player.Play("in", endings.Add);
        Host.Frame();
        switch (how)
        {
            case "replace": player.Play("idle"); break;
            case "stop": player.Stop(); break;
            case "hide": card.Active = false; break;
            case "destroy": card.DestroyNow(); break;
        }
        // The callback waits for a later frame, even if the object is destroyed by then. Callers
        // can therefore end a clip without their callback running in the middle of that call.
        Assert.Empty(endings);
        Host.Frame();
        Host.Frame();
        Assert.Equal([expected], endings);
    }

    [Fact]
    public void The_callback_comes_at_once_for_a_clip_that_loops_or_cannot_play()
    {
        var endings = new List<Ending>();
        player.Play("idle", endings.Add);
        player.Play("nowhere", endings.Add);
        card.Active = false;
        player.Play("in", endings.Add);
        // These calls have no end to wait for: a loop, an unknown name and an inactive object. The
        // callback therefore comes inside Play itself.
        Assert.Equal([Ending.Skipped, Ending.Skipped, Ending.Skipped], endings);
        Assert.False(player.IsPlaying());
    }

    [Fact]
    public void A_queued_clip_follows_and_a_backward_one_starts_at_its_end()
    {
        player.State("in")!.Speed = -1;
        player.Play("in");
        player.Queue("idle");
        // Played backwards, the clip takes up its end pose at once, before any frame.
        Assert.Equal(10, portrait.Transform.LocalPosition.Y);
        // Half a second exceeds the clip's 0.3 s, so the queued one has taken over.
        for (int i = 0; i < 5; i++)
            Host.Frame(0.1);
        Assert.True(player.IsPlaying("idle"));
        player.Pose("in", 0.15f);
        Assert.Equal(5, portrait.Transform.LocalPosition.Y, 4);
    }

    /// <summary>
    /// The portrait rises evenly from 0 to 10 in 0.3 s, so a height of 5 means 0.15 s.
    /// </summary>
    private static Clip Make(string name, ClipWrap wrap, params ClipEvent[] events) =>
        new(name, 0.3f, wrap, [new ClipTrack("_Portrait", "LocalPosition.y", Curve.Straight((0, 0), (0.3f, 10)))], events);

    private sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        [Handler]
        private void Hear(string what) => Heard.Add(what);
    }
}
