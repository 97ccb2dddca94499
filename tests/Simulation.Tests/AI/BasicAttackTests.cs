/*
 * Drives basic attacks in small duels and judges them by the events they raise. One test steers
 * the hero with system commands, each stamped with the current tick; the other lets the hero start
 * an attack and stuns it before the hit lands.
 */
namespace Brask.Tests.AI;

public class BasicAttackTests
{
    [Fact]
    public void The_player_holds_a_combo_as_long_as_he_likes()
    {
        var battle = Duels.Create((0, 1));
        battle.Sim.AddSystemCommand(new SimCommand_UseBasicAttack(battle.Sim.TotalTicks, Duels.Hero));
        // The first command and five loops, each sent after 18 ticks, make the six attacks
        // expected below. The combo finishes only once, after the cancel.
        for (int i = 0; i < 5; i++)
        {
            battle.Run(18);
            battle.Sim.AddSystemCommand(new SimCommand_LoopBasicAttack(battle.Sim.TotalTicks, Duels.Hero));
        }
        battle.Run(18);
        battle.Sim.AddSystemCommand(new SimCommand_CancelBasicAttack(battle.Sim.TotalTicks, Duels.Hero));
        battle.Run(60);

        Assert.Equal(6, battle.Count(SimEventTypes.ATTACK));
        Assert.Equal(1, battle.Count(SimEventTypes.FINISH_BASIC_ATTACK));
        Assert.False(battle.Get(Duels.Hero).UsingAttackSkill);
    }

    [Fact]
    public void A_stunned_attacker_aborts_its_combo_and_the_hits_still_to_come()
    {
        // The hit comes 300 ms into the swing, which leaves time for the stun to arrive first.
        var data = Duels.CreateData(Duels.Skill, Duels.Area, Duels.Burst).Add("dmg", Duels.Burst with { ID = "dmg", HitTime = [300], Interruptable = true });
        var battle = Duels.Create(data, (0, 1));
        battle.Sim.SetAutoControl(0, 1, 0);
        battle.RunUntil(() => battle.Get(Duels.Hero).UsingAttackSkill);

        battle.Do(() => battle.Get(Duels.Hero).PropEffects.AddPropertyEffect(
            Duels.Burst with
            {
                EffectType = SimPropertyEffectData.EffectTypes.DEBUFF,
                TargetStatType = "STUN",
                LifespanType = SimPropertyEffectData.Lifespan.DURATION,
                Duration = [990],
            }, 1, battle.Get(Duels.Foe), null));
        // Long enough to pass the moment of the hit, so zero damage means it was dropped and not
        // merely late.
        battle.Run(20);

        Assert.Equal(1, battle.Count(SimEventTypes.ABORT_BASIC_ATTACK));
        Assert.Equal(0, battle.DamageTo(0));
    }
}
