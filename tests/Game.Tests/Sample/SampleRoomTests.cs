/*
 * Plays the sample from boot to a finished fight on a headless host, with clicks and keys as its
 * only input. The test is one long sequence: each Until steps frames until the scene reaches the
 * next state, so its steps can't be reordered. Room, Player and Camera are looked up afresh at
 * each use and fail unless exactly one exists.
 */
using System.Numerics;
using Brask.Sarvik.Sample;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Sample;

public sealed class SampleRoomTests : IDisposable
{
    private readonly EngineHost host = EngineHost.Headless();

    private static SampleRoom Room => Assert.Single(Scenes.All<SampleRoom>());

    private static SamplePlayer Player => Assert.Single(Scenes.All<SamplePlayer>());

    private static Camera Camera => Assert.Single(Scenes.All<Camera>());

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_player_walks_fights_and_watches_what_happens_at_the_gate()
    {
        SampleBoot.Start();
        SampleRoom.Open();
        Until(() => Scenes.All<SampleRoom>().Count > 0);
        Frames(2);
        var hero = Room.Leader;
        var place = new Vector3(0.5f, 0, 4);
        var seen = Camera.WorldToScreen(place);
        InputFeed.Click(new(seen.X, seen.Y));
        // Waits for the start first, because a hero who hasn't set off yet would satisfy the next
        // wait at once.
        Until(() => hero.IsWalking);
        Until(() => !hero.IsWalking);
        Assert.InRange(Vector3.Distance(hero.Place, place), 0, 0.3f);

        // Up the yard lies the gate, with its sequence.
        InputFeed.KeyDown(Key.Up);
        // The key stays down until the player component is disabled, and goes up before the camera
        // moves through its views.
        Until(() => !Player.Enabled);
        InputFeed.KeyUp(Key.Up);
        Until(() => Live == "gate view");
        Until(() => Live == "face view");
        Until(() => Player.Enabled);
        Until(() => Live == "walk");

        InputFeed.TapKey(Key.Space);
        Until(() => hero.Foe != null);
        var foe = hero.Foe!;
        Until(() => Live == "_FightView");
        // The foe must be seen wounded before it falls, and later stands up again with full
        // health.
        Until(() => foe.HealthPart is > 0 and < 1);
        Until(() => foe.IsDown);
        Until(() => !foe.IsDown);
        Assert.Equal(1, foe.HealthPart);
    }

    private static string? Live => Camera.Get<CameraBrain>()!.Live?.Object.Name;

    private void Until(Func<bool> test)
    {
        // The test runs before any frame, so a state already reached costs none. The limit of 2000
        // frames at 0.033 s is about 66 s of game time.
        for (int i = 0; !test(); i++)
        {
            Assert.True(i < 2000, "It never came to that");
            Frames(1);
            // Files are read by others.
            if (i > 500)
                Thread.Sleep(1);
        }
    }

    private void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            host.Frame(0.033);
    }
}
