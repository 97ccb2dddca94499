/*
 * Checks how much health a single effect takes or gives, depending on stats, affinities and buffs.
 * The battle first runs 40 ticks so that hero 1000 and foe 2000 are there. Each test then writes
 * the values it needs straight into the agents, and most call Hit, which applies one effect from
 * the hero to the foe and returns the difference in health. No tick runs in between, so nothing
 * else can change the result.
 */
using static Brask.Simulation.SimPropertyEffectData;
using AffinityTypes = Brask.Simulation.SimMercenaryData.AffinityTypes;

namespace Brask.Tests.Registers;

public class DamageTests
{
    private readonly TestBattle battle = new TestBattle(SampleBattles.Smallest()).Run(40);

    private SimMercAgentRegisters Hero => battle.Get(1000);

    private SimMercAgentRegisters Foe => battle.Get(2000);

    /// <summary>
    /// DAMAGE_ATK gives attack * attack / defence: 200 * 200 / 400 is 100, and with defence 0 the
    /// result is 10 * 10 as if it were 1. DAMAGE puts the power in place of the attack: 100 * 100 /
    /// 400 is 25. DAMAGE_PERCENT takes 10% of the 1,000,000 health set by Hit. In the last row
    /// 50,000 squared no longer fits an int, yet 6,250 must come out.
    /// </summary>
    [Theory]
    [InlineData(EffectTypes.DAMAGE_ATK, 100, 200, 400, 100)]
    [InlineData(EffectTypes.DAMAGE, 100, 200, 400, 25)]
    [InlineData(EffectTypes.DAMAGE_DEF, 100, 200, 400, 25)]
    [InlineData(EffectTypes.DAMAGE_PERCENT, 10, 200, 400, 100_000)]
    [InlineData(EffectTypes.DAMAGE_ATK, 100, 10, 0, 100)]
    [InlineData(EffectTypes.DAMAGE_ATK, 100, 50_000, 400_000, 6_250)]
    public void Attack_meets_defence(EffectTypes type, int power, int attack, int defence, int damage)
    {
        Hero.StatsData.Attack = attack;
        Foe.StatsData.Defense = defence;

        Assert.Equal(damage, Hit(type, power));
    }

    /// <summary>
    /// The base is 100, as the equal pair shows; an advantage adds 20 and a disadvantage takes 20.
    /// HOLY and EVIL each have the advantage over the other, unlike FIRE and WATER.
    /// </summary>
    [Theory]
    [InlineData(EffectTypes.DAMAGE_ATK, AffinityTypes.FIRE, AffinityTypes.WIND, 120)]
    [InlineData(EffectTypes.DAMAGE_ATK, AffinityTypes.FIRE, AffinityTypes.WATER, 80)]
    [InlineData(EffectTypes.DAMAGE_AFFINITY, AffinityTypes.FIRE, AffinityTypes.WIND, 180)]
    [InlineData(EffectTypes.DAMAGE_ATK, AffinityTypes.HOLY, AffinityTypes.EVIL, 120)]
    [InlineData(EffectTypes.DAMAGE_ATK, AffinityTypes.EVIL, AffinityTypes.HOLY, 120)]
    [InlineData(EffectTypes.DAMAGE_ATK, AffinityTypes.FIRE, AffinityTypes.FIRE, 100)]
    public void Affinities_strengthen_and_weaken(EffectTypes type, AffinityTypes attacker, AffinityTypes target, int damage)
    {
        Hero.MercData = Hero.MercData with { Affinity = attacker };
        Foe.MercData = Foe.MercData with { Affinity = target };

        Assert.Equal(damage, Hit(type, 100));
    }

    [Fact]
    public void An_agent_that_endures_keeps_one_point_of_health()
    {
        // A blow of 100 would kill, so the loss stops at 29. Hit must keep this health; refilled
        // to a million, the foe would never come near death.
        Foe.Health = 30;
        AddBuff(Foe, STAT_TYPES_ENDURE, 1);

        Assert.Equal(29, Hit(EffectTypes.DAMAGE_ATK, 100, keepHealth: true));
        Assert.True(Foe.Active);
    }

    [Theory]
    [InlineData(0, 40)]
    [InlineData(100, 0)]
    [InlineData(-50, 40)]
    public void Healing_can_be_prevented(int prevention, int healed)
    {
        // Below the maximum, so that there is room for the 40 points. Hit returns a loss, which
        // makes healing negative, and a negative prevention must not increase it.
        Foe.Health = 100;
        if (prevention != 0)
            AddBuff(Foe, STAT_TYPES_PREVENT_HEAL, prevention);

        Assert.Equal(-healed, Hit(EffectTypes.HEAL, 40, keepHealth: true));
    }

    [Fact]
    public void The_killer_is_rewarded_with_mana_by_its_own_rank()
    {
        var sample = SampleBattles.Smallest();
        sample.GameData.Constant("mana_reward_base", "7").Constant("mana_reward_elite", "20");
        var rewarded = new TestBattle(sample).Run(40);
        var killer = rewarded.Get(1000);
        // The killer's type decides: an elite gets 20, not the base 7, whatever the victim is.
        killer.AIType = AITypes.ELITE;
        rewarded.Get(2000).AdjustHealth(new() { amount = -1000, sourceAgentID = 1000 });

        Assert.Equal(20, killer.Mana);
    }

    /// <summary>The foe's loss of health.</summary>
    private int Hit(EffectTypes type, int power, bool keepHealth = false)
    {
        // A million points let the foe survive the largest hit in these tests, so the loss is not
        // cut short by death.
        if (!keepHealth)
            Foe.Health = Foe.HealthMax = 1_000_000;
        int before = Foe.Health;
        Foe.ApplyPropertyEffectInstance(new(battle.Sim, 1000, new() { ID = "test", EffectType = type, Power = [power] }, 0, 0, 0, 0));
        return before - Foe.Health;
    }

    /// <summary>
    /// Puts the buff straight into the agent's list, past the usual application of effects; it
    /// lasts for good, so it cannot run out before the hit.
    /// </summary>
    private void AddBuff(SimMercAgentRegisters agent, string statType, int power) => agent.PropEffects.PropertyEffectBuffs.Add(new(
        battle.Sim, agent.AgentID,
        new() { ID = statType, EffectType = EffectTypes.BUFF, TargetStatType = statType, Power = [power], LifespanType = Lifespan.FOREVER },
        0, 0, 0, 0));
}
