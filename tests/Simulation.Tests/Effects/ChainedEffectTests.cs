namespace Brask.Tests.Effects;

public class ChainedEffectTests
{
    private static readonly SimPropertyEffectData reaction = new()
    {
        ID = "reaction",
        EffectType = SimPropertyEffectData.EffectTypes.BUFF,
        LifespanType = SimPropertyEffectData.Lifespan.FOREVER,
        Power = [1],
        ProcChance = [100],
        ChainPropEffectID = "chained",
    };

    private static readonly SimPropertyEffectData strike = Duels.Burst with
    {
        ID = "chained",
        Power = [50],
        HitTime = [0],
    };

    private static TestBattle CreateBattle(SimPropertyEffectData chained) =>
        Duels.Create(Duels.CreateData(Duels.Skill, Duels.Area, Duels.Burst).Add("chained", chained), (0, 2));

    private static void Give(SimMercAgentRegisters registers, SimPropertyEffectData effect) =>
        registers.PropEffects.PropertyEffectBuffs.Add(new(registers.Sim, registers.AgentID, effect, 1, 0, 0, 0));

    [Fact]
    public void Leech_heals_the_attacker_by_part_of_the_damage()
    {
        var battle = CreateBattle(strike with
        {
            EffectType = SimPropertyEffectData.EffectTypes.HEAL,
            TargetType = SimPropertyEffectData.TargetTypes.SELF,
        });
        var hero = battle.Get(Duels.Hero);
        hero.Health = 500;
        Give(hero, reaction with { TargetStatType = "LEECH_ON_DAMAGE" });

        battle.Cast(0, 200).Run(10);

        Assert.Equal((100, 550), (battle.DamageTo(0), hero.Health));
    }

    [Fact]
    public void Revenge_hits_back_and_a_debuff_can_cancel_it()
    {
        var battle = CreateBattle(strike);
        var foe = battle.Get(Duels.Foe);
        Give(foe, reaction with { TargetStatType = "DMG_REVENGE" });

        battle.Cast(0, 200).Run(10);
        Assert.Equal(950, battle.Get(Duels.Hero).Health);

        Give(foe, reaction with { TargetStatType = "DMG_REVENGE", EffectType = SimPropertyEffectData.EffectTypes.DEBUFF });
        battle.Cast(0, 200).Run(10);
        Assert.Equal(950, battle.Get(Duels.Hero).Health);
    }

    [Fact]
    public void Damage_adds_up_until_it_reaches_the_threshold()
    {
        var battle = CreateBattle(strike with { EffectType = SimPropertyEffectData.EffectTypes.HEAL, TargetType = SimPropertyEffectData.TargetTypes.SELF });
        var foe = battle.Get(Duels.Foe);
        Give(foe, reaction with { TargetStatType = "HEALTH_PERCENT_DELTA", Power = [25] });
        var effects = foe.PropEffects;
        foe.HealthMax = 1000;

        effects.HandlePreDamageApplied(-100, 0, null, null);
        effects.HandlePreDamageApplied(-100, 0, null, null);
        Assert.True(effects.HasBuffInstance("reaction"));
        effects.HandlePreDamageApplied(-60, 0, null, null);

        Assert.False(effects.HasBuffInstance("reaction"));
        Assert.Equal(0, effects.HealthDelta["reaction"]);
    }

    [Fact]
    public void Spoil_strikes_when_its_effect_ends()
    {
        var battle = CreateBattle(strike with { TargetType = SimPropertyEffectData.TargetTypes.SELF, EffectType = SimPropertyEffectData.EffectTypes.HEAL });
        var hero = battle.Get(Duels.Hero);
        hero.Health = 500;
        var foe = battle.Get(Duels.Foe);
        foe.PropEffects.PropertyEffectBuffs.Add(new(
            battle.Sim, Duels.Hero, reaction with { EffectType = SimPropertyEffectData.EffectTypes.DEBUFF, TargetStatType = "SPOIL" }, 1, 0, 0, 0));

        battle.Do(() => foe.ApplyKill(false));

        Assert.Equal(550, hero.Health);
    }

    [Fact]
    public void A_stolen_stat_reaches_the_thief()
    {
        var battle = CreateBattle(reaction with
        {
            ID = "chained",
            ChainPropEffectID = "",
            TargetStatType = "ATTACK",
            Power = [100],
            TargetType = SimPropertyEffectData.TargetTypes.SELF,
        });
        var steal = reaction with
        {
            ID = "steal",
            EffectType = SimPropertyEffectData.EffectTypes.DEBUFF,
            TargetStatType = "ATTACK",
            Power = [20],
        };

        battle.Get(Duels.Foe).PropEffects.AddPropertyEffect(steal, 1, battle.Get(Duels.Hero), null);
        battle.Run(3);

        Assert.Equal(20, battle.Get(Duels.Hero).PropEffects.GetStatBuffPowerAdjust("ATTACK"));
        Assert.Equal(-20, battle.Get(Duels.Foe).PropEffects.GetStatBuffPowerAdjust("ATTACK"));
    }
}
