using Brask.Gameplay.Combat;
using Brask.Simulation;

namespace Brask.Sarvik.DevTools;

/// <summary>Lets the leader of a running battle cast a skill at foes who stand ready for it. It cheats, so the battle can't be replayed.</summary>
public static class SkillStage
{
    private const int Health = 1_000_000;

    /// <summary>Lines up both sides, makes them too healthy to die and casts the leader's used skill of that index.</summary>
    public static void Cast(CombatGameManager battle, int skillIndex)
    {
        var leader = battle.ActorManager.LeaderActor!.MercReg!;
        var skill = leader.SkillLoadout.GetSkillData(skillIndex)!;
        int distance = Math.Clamp(skill.MaxRange.IntValue * 2 / 3, 160, 450);
        var (east, start) = (new FIntVector2(1, 0), new FIntVector2(-distance / 2, 0));
        LineUp(battle, SimAgentController.PLAYER_TEAM, start, east);
        LineUp(battle, SimAgentController.OPPONENT_TEAM, start + east * distance, east * -1);
        leader.Mana = leader.ManaMax = Math.Max(leader.ManaMax, skill.Data.ManaCost);
        var aim = skill.Data.AutoTargetType == SimPropertyEffectData.TargetTypes.ENEMY && skill.Data.CastStyle != SimSkillData.CastStyles.SELF
            ? start + east * distance
            : start;
        battle.AddSimSystemCommand(new SimCommand_UseSkill(battle.Sim.TotalTicks, aim, east, leader.AgentID, skillIndex, castImmediate: true));
    }

    private static void LineUp(CombatGameManager battle, int team, FIntVector2 front, FIntVector2 facing)
    {
        var units = battle.ActorManager.GetAllActorsByTeam(team).OrderByDescending(actor => actor.IsLeader);
        foreach (var (row, actor) in units.Index())
        {
            var unit = actor.MercReg!;
            unit.SetPositionAndFacing(front - facing * (row * 60) + new FIntVector2(0, row == 0 ? 0 : row % 2 * 260 - 130), facing);
            var position = unit.GetPosition();
            battle.EventReceiver.BroadcastEvent(new(actor.Agent, SimEventTypes.TELEPORT, new SimEvent.MoveInfo { position = position, destination = position }));
            (unit.HealthMax, unit.Health) = (Health, Health / 2);
        }
    }
}
