/*
 * Checks how moves hand out hits and fly projectiles, and when they end. Shoot defines a move with
 * one projectile track, gives it targets and plays it. Each Run gets the move as an argument,
 * because its owner has to step it. Heard counts hits and arrivals, and the scene and the pool
 * show whether carriers are left.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Tests.Battle;

public sealed class MoveTests : EffectTest
{
    private const string FLIGHT = "fx_bundle/Projectiles/prj_bolt.prefab";

    [Theory]
    [InlineData(true, "first second proxy")]
    [InlineData(false, "first second")]
    public void The_nth_hit_reports_the_nth_target_and_then_the_proxy(bool hasProxy, string expected)
    {
        // Three hits meet two targets, so the third goes to the proxy, or is not reported when
        // there is none.
        Define("Moves/flurry", """<Node class="Move" targetAnim="figures/moves/melee:an_chr_skill1"><With class="FXHitTrack" At="0 0.1 0.2"/></Node>""");
        var move = Manager.LoadMove("flurry", Target)!;
        move.SetTargets([new(new("first")), new(new("second"))]);
        move.proxyTarget = hasProxy ? new(new("proxy")) : null;
        move.Play(Target);
        Run(1, move);

        Assert.Equal(expected, string.Join(' ', Heard.Hits.Select(hit => ((FXHitData)hit.EventData!).target!.Name)));
    }

    [Theory]
    [InlineData("Speed: 5", 0, 5)]
    [InlineData("projectileType: 1, timeBasedTotalTime: 2, CalculateTrajectory: true, TrajectoryLengthAddHeight: 0", 1, 5)]
    [InlineData("Speed: 5, isHoming: true", 0, 10)]
    public void A_projectile_flies_for_two_seconds_and_its_move_waits_for_it(string keys, float midHeight, float midZ)
    {
        new SceneObject("ticks").Add<GameTickManager>();
        var foe = At(0, 0, 10);
        var move = Shoot(keys, foe);
        Run(0.1f, move);
        // The foe moves from 10 to 20 in flight. At speed 5 the flight was set to 10 / 5 = 2 s at
        // launch: halfway, a plain shot is at 5, while a homing one covers the longer way in the
        // same time and is at 10.
        foe.Transform.WorldPosition = new(0, 0, 20);
        Run(0.9f, move);
        var position = Scenes.All<FXProjectileTest>().Single().flightInstance!.Transform.WorldPosition;
        Assert.Equal(midHeight, position.Y, 0.05f);
        Assert.Equal(midZ, position.Z, 0.4f);

        // This makes 1.9 s, just short of arrival; the 0.3 s below take it to 2.2 s.
        Run(0.9f, move);
        Assert.Equal((0, false), (Heard.Arrivals, move.Destroyed));
        Run(0.3f, move);
        Assert.Equal((1, true), (Heard.Arrivals, move.Destroyed));
    }

    [Theory]
    [InlineData("Speed: 0", 1)]
    [InlineData("Speed: 30", 1)]
    [InlineData("Speed: 30, currentSpawnMode: 'ALL'", 2)]
    [InlineData("Speed: 30, currentSpawnMode: 'PROXY', projectileSource: 3", 2)]
    public void Carriers_end_even_without_speed_or_impact_or_target(string keys, int arrivals)
    {
        var foe = At(0, 0, 10);
        var move = Shoot(keys, foe, At(3, 0, 10));
        // At speed 30 the way of about 10 takes a third of a second, so after 0.1 s the target
        // vanishes in mid-flight. At speed 0, distance over speed gives no arrival time, and the
        // carrier must still end.
        Run(0.1f, move);
        foe.Destroy();
        Run(2, move);

        Assert.Equal(arrivals, Heard.Arrivals);
        Assert.Empty(Scenes.All<FXProjectileTest>());
        Assert.Equal(0, Pool.GetActiveCount("prj_bolt"));
    }

    [Fact]
    public void A_move_ends_when_its_projectile_is_destroyed_in_flight()
    {
        var move = Shoot("Speed: 1", At(0, 0, 10));
        Run(0.1f, move);
        // At speed 1 the flight would last 10 s, so an arrival within the next 0.3 s can only come
        // from this.
        Scenes.All<FXProjectileTest>().Single().flightInstance!.Object.Destroy();
        Run(0.3f, move);

        Assert.Equal((1, true), (Heard.Arrivals, move.Destroyed));
        Assert.Empty(Scenes.All<FXProjectileTest>());
    }

    [Fact]
    public void An_impact_takes_the_tones_of_the_shooter_and_the_body_of_the_target()
    {
        var (foe, move) = (At(0, 0, 3), Manager.LoadMove("mov_staff_0", Target)!);
        Target.Add<Model>().Tones = "water";
        var body = foe.Add<Model>();
        move.SetTargets([new(foe)]);
        move.Play(Target);
        // Stops at the first arrival, within at most 90 frames, so that the impact is looked at
        // while it still plays.
        for (int frame = 0; frame < 90 && Heard.Arrivals == 0; frame++)
            Run(1 / 30f, move);

        var impact = Scenes.All<Particles>().Single(particles => particles.On == "impact");
        Assert.Equal((true, "water", body), (impact.IsPlaying, impact.Tones, impact.Body));
    }

    private Move Shoot(string keys, params SceneObject[] targets)
    {
        Define("Moves/shot", $"""<Node class="Move"><With class="FXProjectileTrack" At="0" Keys="{keys}" flightProjectile="{FLIGHT}"/></Node>""");
        var move = Manager.LoadMove("shot", Target)!;
        move.SetTargets(targets.Select(target => new FXHitData(target)));
        move.Play(Target);
        return move;
    }
}
