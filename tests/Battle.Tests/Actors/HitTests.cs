/*
 * Checks when damage that the simulation reports becomes visible. The leader keeps posted damage
 * back until a hit moment arrives from the animation or a projectile, or until it is too old; each
 * hit shown raises ON_COMBAT_HIT, which the constructor records. Damage with the same tick belongs
 * to one blow.
 */
using Brask.Events;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public sealed class HitTests : ActorTest
{
    private readonly List<object?> hits;

    public HitTests()
    {
        EnterAndHold();
        hits = Record(GameEventsConstants.ON_COMBAT_HIT);
    }

    /// <summary>
    /// The hit moment shows the two hits of the first tick and keeps the one of the next tick
    /// waiting. A later hit of the first tick no longer waits.
    /// </summary>
    [Fact]
    public void A_blow_shows_on_all_its_targets_at_the_hit_moment_and_a_straggler_at_once()
    {
        Damage(tick: Sim.TotalTicks);
        Damage(tick: Sim.TotalTicks);
        Damage(tick: Sim.TotalTicks + 1);
        Assert.Empty(hits);

        Leader.Object.Send("OnAnimationHitEvent");
        Assert.Equal(2, hits.Count);

        Damage(tick: Sim.TotalTicks);
        Assert.Equal(3, hits.Count);
    }

    /// <summary>
    /// The early hit moment is used up by the first tick, so the second blow waits for its own.
    /// </summary>
    [Fact]
    public void A_hit_moment_that_comes_first_serves_one_blow()
    {
        Leader.OnFXProjectileDestroyed();
        Damage(tick: Sim.TotalTicks);
        Damage(tick: Sim.TotalTicks + 1);
        Assert.Single(hits);
    }

    /// <summary>
    /// Exactly 500 ms is not yet late; one tick more is.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void Damage_without_a_hit_moment_shows_after_half_a_second(int ticksOver, int shown)
    {
        Damage(tick: Sim.TotalTicks - Sim.MsToTicks(500) - ticksOver);
        Leader.CheckForLateHitEvents();
        Assert.Equal(shown, hits.Count);
    }

    [Fact]
    public void A_killed_unit_falls_once_dissolves_and_its_death_completes_even_from_the_pool()
    {
        var completed = Record(GameEventsConstants.ON_COMBAT_AGENT_DEATH_COMPLETE);
        int deaths = 0;
        Enemy.OnDieVisualAction = _ => deaths++;
        var body = Enemy.Get<Model>()!;

        Damage(Sim.TotalTicks, kills: true);
        Leader.OnAnimationHitEvent(null);
        // A second report of the same death, which must not make the unit fall again.
        Post(Enemy, SimEventTypes.VISUAL_DEATH);
        Frame(20);
        Assert.Equal(1, deaths);
        Assert.True(Enemy.AnimControl!.IsPlaying("an_chr_death"));

        // The object goes inactive here, so the completion must not depend on its own updates.
        Post(Enemy, SimEventTypes.DESTROY, false);
        Assert.False(Enemy.Object.Active);
        Assert.True(body.Enabled);
        Frame(150);
        Assert.Equal([Enemy.Agent], completed);
    }

    private void Damage(int tick, bool kills = false) => Post(Leader, SimEventTypes.ADJUST_HEALTH, new SimEvent.AdjustHealthInfo
    {
        tick = tick,
        amount = -10,
        maxHealth = 100,
        causedDeath = kills,
        sourceAgentID = Leader.Agent!.AgentID,
        targetAgentID = Enemy.Agent!.AgentID,
    });
}
