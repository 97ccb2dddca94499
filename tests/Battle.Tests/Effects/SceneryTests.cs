/*
 * Covers helpers around effects: particles that switch themselves off, spectator fireworks, the
 * relay of hits to collected targets, spawn statistics and a preview that lifts occluders. Each
 * test sets the component up by hand, drives it by frames, messages or direct calls, and checks
 * the scene, Heard or the statistics text.
 */
using Brask.Events;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Battle;

public sealed class SceneryTests : EffectTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_particle_control_switches_itself_off_unless_it_loops(bool loops)
    {
        var particles = AddParticles(Target);
        (particles.Loops, particles.Duration, particles.Lifetime) = (loops, 2, 1.5f);
        var control = Target.Add<ParticleControl>();
        control.Init();
        control.Activate();
        Run(3.4f);
        Assert.True(control.Active);
        // Duration 2 plus Lifetime 1.5 is 3.5 s, so a control that does not loop is still on at
        // 3.4 s and off at 3.6 s.
        Run(0.2f);
        Assert.Equal((loops, loops), (control.Active, Target.Active));
    }

    [Fact]
    public void Each_side_has_five_fireworks()
    {
        // Kept inactive until both prefabs are set, so that the component has them when the arena
        // is switched on.
        var arena = new SceneObject("arena") { Active = false };
        var spectators = arena.Add<SpectateFX>();
        (spectators.redTeamFXPrefab, spectators.blueTeamFXPrefab) = (AddParticles(new("red")).Object, AddParticles(new("blue")).Object);
        arena.Active = true;
        // Side 0 cheers six times and side 1 once. The sixth cheer adds no firework, which leaves
        // 5 blue and 1 red.
        foreach (int side in (int[])[0, 0, 0, 0, 0, 0, 1])
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SPECTATOR_CHEER, side);

        var playing = Scenes.All<Particles>().Where(firework => firework.IsPlaying).ToList();
        Assert.Equal((6, 5), (playing.Count, playing.Count(firework => firework.Object.Name.StartsWith("blue"))));
    }

    [Fact]
    public void An_effect_hits_each_collected_target_once()
    {
        Define("EC/blast", "<Node class='FX' loop='false' length='1'><With class='FXHitTrack' At='0.1'/></Node>");
        var fx = Manager.LoadFX("blast", Target)!;
        var relay = fx.Object.Add<FXHitTargetsListener>();
        var (first, second) = (At(1, 0, 0), At(2, 0, 0));
        relay.SetAttacker(Target);
        relay.AddTargets([first, second, first]);
        // Played on its own object, where the relay sits; Heard on the attacker then shows what
        // was passed on. The target added twice counts once, so two hits arrive.
        fx.Play(fx.Object);
        Run(0.5f);
        Assert.Equal(2, Heard.Hits.Count);
    }

    [Fact]
    public void The_statistics_count_spawns_and_the_most_at_once()
    {
        var stats = Manager.Object.Add<FXManagerStats>();
        Define("EC/glow", "<Node class='FX' length='9'/>");
        Frame();
        Play("glow", At(0, 0, 0));
        // The count of active effects goes 1, 2, 1 and with the next play 2: three spawns, but two
        // at most at once.
        Manager.Finish(Play("glow"));
        Play("glow");
        Assert.Contains("glow - total=3, max active=2, current active=2\n", stats.StatsToString());
    }

    [Fact]
    public void A_preview_plays_again_after_a_stop_and_lifts_the_occluders_meanwhile()
    {
        Define("EC/tap", "<Node class='FX' length='1'><With class='FXParticleTrack' Effect='effects/burn'/></Node>");
        var (preview, occluder) = (Target.Add<FXPreview>(), new SceneObject("frame", rect: true));
        (preview.fx, preview.isReady, preview.uiController) = (Manager.LoadFX("tap", Target), true, Target.Add<UIFXController>());
        preview.uiController.OccludingObjects = [occluder];

        // The second round fails if Stop leaves the preview unable to start again. The test
        // advances it with Refresh instead of frames, and the canvas on the occluder must be gone
        // as soon as Stop returns.
        for (int play = 0; play < 2; play++)
        {
            preview.Play();
            preview.Refresh(0.1f);
            preview.Refresh(0.1f);
            Assert.Equal((true, true), (preview.fx!.Get<FXParticleTrack>()!.Particles!.IsPlaying, occluder.Get<Canvas>() != null));
            preview.Stop();
            Assert.Null(occluder.Get<Canvas>());
        }
    }

    private static Particles AddParticles(SceneObject host)
    {
        var particles = host.Add<Particles>();
        particles.Source = Engine.Assets.Load<EffectFile>("effects/burn");
        return particles;
    }
}
