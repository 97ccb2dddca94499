/*
 * Drives the effect manager and its pool through the life of an effect: loading, playing, ending,
 * reuse, pausing and clearing. Tests start effects with Play, advance them with Run or Frame, and
 * read the outcome from the scene, the manager, the pool or the messages in Heard. Where
 * useStandardUpdate is set to false, the test itself must call UpdateState, because frames no
 * longer advance that effect.
 */
using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Tests.Battle;

public sealed class EffectManagerTests : EffectTest
{
    [Fact]
    public void An_effect_follows_its_target_and_ends_once()
    {
        var fx = Play("ec_heal");
        Target.Transform.WorldPosition = new(3, 0, 4);
        Run(0.1f);
        var particles = Assert.Single(Scenes.All<Particles>());
        Assert.True(particles.IsAlive());
        Assert.Equal(new(3, 0, 4), particles.Transform.WorldPosition);
        // The same effect is still active on the same target, so a load with useFXCache gives null
        // instead of a second instance.
        Assert.Null(Manager.LoadFX("ec_heal", Target, useFXCache: true));

        Run(3);

        Assert.True(fx.Destroyed);
        Assert.Equal(1, Heard.Ends);
        Assert.Empty(Manager.activeFX);
    }

    [Fact]
    public void An_effect_that_loses_its_key_still_plays_to_its_end()
    {
        var first = Play("ec_heal");
        // The second play takes over the key of effect and target, and the first must still reach
        // its end without it.
        Play("ec_heal");
        Run(3);
        Assert.True(first.Destroyed);
    }

    [Fact]
    public void A_reused_effect_keeps_nothing_of_its_last_play()
    {
        Manager.RegisterPooledFX("ec_burn");
        var first = Play("ec_burn", loop: true);
        first.useStandardUpdate = false;
        var proxy = At(0, 0, 0);
        first.UpdateState(0.3f);
        first.UpdateState(0.3f);
        Manager.Finish(first, proxy);
        Run(2);
        Assert.True(proxy.Destroyed);
        Assert.Equal(0, Pool.GetActiveCount("ec_burn"));

        (first.useStandardUpdate, first.loop) = (false, true);
        // Both flags were spoiled on the pooled instance just above. Play is given no loop here,
        // so the false asserted below has to come from the load itself.
        Assert.Same(first, Play("ec_burn", At(1, 0, 0)));
        Frame();

        Assert.False(first.loop);
        Assert.True(Assert.Single(Scenes.All<Particles>()).IsPlaying);
    }

    [Fact]
    public void A_pooled_effect_that_is_played_again_shows_again()
    {
        Manager.RegisterPooledFX("ec_hit");
        var fx = Play("ec_hit");
        Run(0.2f);
        Assert.Same(fx, Play("ec_hit"));
        Run(0.15f);
        Assert.True(Assert.Single(Scenes.All<Particles>()).IsPlaying);
    }

    [Fact]
    public void A_looping_effect_ends_with_its_target()
    {
        var unit = At(0, 0, 0);
        var fx = Play("ec_burn", unit, loop: true);
        Run(3);
        Assert.True(Assert.Single(Scenes.All<Particles>()).IsPlaying);
        unit.Destroy();
        Run(0.2f);
        Assert.True(fx.Destroyed);
    }

    [Fact]
    public void The_child_of_an_effect_that_its_owner_steps_runs_and_can_be_stopped()
    {
        Define("EC/parent", """
            <Node class="FX" length="5" Tones="ice"><With class="FXECTrack" eventJson='[{"eventId": "FXSpawnECEvent", "EC_ID": "child", "instanceId": "a"},
                {"eventId": "FXStopECEvent", "instanceId": "a", "trigger": 1}]'/></Node>
            """);
        Define("EC/child", """<Node class="FX"><With class="FXParticleTrack" Effect="effects/aura" Loops="true"/></Node>""");
        var parent = Play("parent");
        parent.useStandardUpdate = false;
        parent.UpdateState(1);
        Run(3);
        var particles = Assert.Single(Scenes.All<Particles>());
        Assert.Equal((true, "ice"), (particles.IsPlaying, particles.Tones));

        // The stop event is due at 1 on the parent's clock. Run does not move that clock, which is
        // why the child still played after three seconds and ends only with this step.
        parent.UpdateState(1);
        Run(3);

        Assert.Empty(Scenes.All<Particles>());
    }

    [Fact]
    public void Clearing_leaves_no_object_behind()
    {
        Manager.RegisterPooledFX("ec_burn");
        // Inactive components count too, so objects resting in a pool would show up as leftovers.
        int before = Scenes.All<Component>(inactive: true).Count;
        Play("ec_burn", loop: true).useStandardUpdate = false;
        Play("ec_heal");
        Manager.PreloadMove("mov_bow_0");
        Run(0.1f);

        Manager.Clear();
        Frame();

        Assert.Equal(before, Scenes.All<Component>(inactive: true).Count);
    }

    [Fact]
    public void The_pool_skips_destroyed_objects_and_destroys_those_that_come_back_after_a_purge()
    {
        var dead = Pool.Get("a", true)!;
        Pool.Release(dead);
        dead.DestroyNow();
        var lent = Pool.Get("a", true)!;
        Assert.Equal((false, 1), (lent.Destroyed, Pool.GetActiveCount("a")));

        // After a purge the pool no longer takes back what it had lent, so the release destroys
        // the object.
        Pool.Purge();
        Pool.Release(lent);
        Frame();

        Assert.True(lent.Destroyed);
    }

    [Fact]
    public void Resuming_restores_the_former_particle_speed()
    {
        var particles = new SceneObject("slow", Manager.Object).Add<Particles>();
        particles.PlaybackSpeed = 0.5f;
        Manager.Pause();
        // The second pause meets a speed of 0 and must not store it as the former one, or Resume
        // would restore 0 instead of 0.5.
        Manager.Pause();
        Assert.Equal(0, particles.PlaybackSpeed);
        Manager.Resume();
        Assert.Equal(0.5f, particles.PlaybackSpeed);
    }

    [Fact]
    public void The_first_matching_broadcast_starts_the_actions_of_a_set()
    {
        Define("EC/cue", """<Node class="FX" loop="false"><With class="FXMessageTrack" At="0" Keys="messageEventId: 'OnTriggerECAction', messageData: 'go'"/></Node>""");
        var stats = Manager.Object.Add<FXManagerStats>();
        var action = new ECAction { EC = Define("EC/answer", """<Node class="FX"/>"""), ECTarget = Target, BroadcastID = "go" };
        Target.Add<ECActionSet>().ECActions = [action, action with { ECTarget = At(0, 0, 0), HasDependency = true, Dependencies = [new()] }];
        Frame();

        // Each round lasts 6 frames, enough for cue to end, so its max active stays 1. The second
        // broadcast starts nothing more, and the copy with a dependency does not start either,
        // hence a total of 1 for answer.
        for (int i = 0; i < 2; i++)
        {
            Play("cue");
            Run(0.2f);
        }

        Assert.Contains("cue - total=2, max active=1, current active=0\nanswer - total=1,", stats.StatsToString());
    }
}
