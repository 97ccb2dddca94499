/*
 * Casts skills in small duels and checks what the battle shows of them: moves, damage, status
 * effects and pooled summons. EnterDuel puts the unit under test against a barrel, under manual
 * control. Cast then plays one skill to its end and yields a sentence for each fault, so that the
 * sweep over the units reports all of them in one failure.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik.DevTools;
using Brask.Simulation;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

public sealed class EverySkillTests : BattleTest
{
    // Half of the time after which damage is shown without its blow.
    private const int MaxDelayTicks = 8;

    private CombatActor Leader => Battle.ActorManager.LeaderActor!;

    [Fact]
    public void Every_used_skill_plays_its_move_shows_its_damage_in_time_and_ends()
    {
        List<string> faults = [];
        HashSet<string> cast = [];
        foreach (var unit in Gamedata.Mercenaries.Items)
        {
            // The index is taken before skills that an earlier unit has cast are dropped, because
            // it must stay the skill's place among the unit's usable ones. If the first of two was
            // cast before, the second keeps index 1.
            var skills = unit.SkillIDs.Select(id => Gamedata.Skills.FindByPK(id)!)
                .Where(skill => skill.Activation == SimSkillData.ActivationTypes.USE).Index().Where(skill => cast.Add(skill.Item.ID)).ToList();
            if (skills.Count > 0)
                EnterDuel(unit.ID);
            foreach (var (index, skill) in skills)
                faults.AddRange(Cast(index, skill).Select(fault => $"{skill.ID}: {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("keiro_fire", SimAgentController.OPPONENT_TEAM, -1)]
    [InlineData("ama_holy", SimAgentController.PLAYER_TEAM, 1)]
    public void A_dragged_skill_for_one_target_reaches_somebody(string hero, int team, int change)
    {
        EnterDuel(hero);
        SkillStage.Cast(Battle, 0);
        var target = Battle.ActorManager.GetAllActorsByTeam(team)[0].MercReg!;
        int before = target.Health;

        // The sign gives the direction: -1 is health lost by an enemy, 1 is health gained in the
        // party.
        Play(() => Math.Sign(target.Health - before) == change, maxSeconds: 4);
    }

    [Fact]
    public void A_status_shows_once_however_it_is_stacked_and_ends_with_its_last_buff()
    {
        EnterDuel("runa_fire");
        Battle.HoldSim(PauseReason.Cinematic);
        var effects = Leader.MercReg!.PropEffects;
        effects.AddBuff("ember_slash_burn", 1);
        effects.AddBuff("edge_ember", 1);

        // Two buffs show one effect, the one left after the first removal still shows it, and none
        // shows nothing. The held sim keeps the buffs from running out by themselves.
        foreach (int expected in (int[])[1, 1, 0])
        {
            Frame(120);
            Assert.Equal(expected, FXPoolManager.Instance!.GetActiveCount(CombatStatusEffects.GetEffectId("burn")));
            if (expected > 0)
                effects.PropertyEffectBuffs.RemoveAt(effects.PropertyEffectBuffs.Count - 1);
        }
    }

    [Fact]
    public void Summons_are_pooled_before_they_are_called()
    {
        EnterDuel("ulmar_awk_evil");
        Assert.True(Battle.ActorManager.Pool!.GetDespawnedCount("colleague_evil") >= 2);
    }

    private void EnterDuel(string unitId)
    {
        Enter(BenchBattles.Coliseum(TestRoster.Create(Gamedata, unitId), TestRoster.Create(Gamedata, "prop_barrel")), AutoControlStates.MANUAL);
        Play(() => Battle.ActorManager.LeaderActor != null && Battle.ActorManager.GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM).Count > 0);
    }

    private IEnumerable<string> Cast(int index, SimSkillData skill)
    {
        var (playedMove, longestDelay) = (false, 0);
        SkillStage.Cast(Battle, index);
        // A duration of 1000 ms with 2 intervals gives 4500 + 1000 * 3 = 7500 ms.
        int end = Sim.TotalTicks + Sim.MsToTicks(4500 + skill.Duration * (skill.Intervals + 1));
        // The condition doubles as an observer: each time Play asks it, it notes the running move
        // and the age of the pending damage. A look after the end would miss both.
        Play(() =>
        {
            playedMove |= Leader.SkillController!.HasMovesRunning() && Leader.SkillController.LastSkillUsed?.Object.Name == skill.AssetName;
            if (Leader.GetPendingDamageEvent() is { } damage && damage.skillID == skill.ID)
                longestDelay = Math.Max(longestDelay, Sim.TotalTicks - damage.tick);
            return Sim.TotalTicks >= end;
        });

        if (!playedMove)
            yield return "its move did not play";
        if (longestDelay > MaxDelayTicks)
            yield return $"its damage showed {longestDelay} ticks late";
        // The skill's time is over here, so an effect that is still active is a fault. The first
        // one found is named.
        if (Leader.Object.FindDescendant(skill.AssetName)!.Get<CombatSkill>()!.ECSet.Find(ec => ec.HasActiveFx()) is { } running)
            yield return $"{running.ECName} did not end";
    }
}
