using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Plays one skill without a unit: an attack talent in a siege.</summary>
public sealed class CombatSkillActor : CombatActor
{
    public CombatSkill? Skill { get; private set; }

    public override void Init()
    {
        base.Init();
        Skill = Get<CombatSkill>();
        Skill?.Init(this, CurrentBattle.Manager?.EventReceiver, suffix: "", isDeathSkill: false);
    }

    /// <summary>Plays all effects of the skill at the party leader.</summary>
    public void Run()
    {
        if (CurrentBattle.Sim?.AgentController.GetLeaderAgentForTeam(SimAgentController.PLAYER_TEAM) is { } leader
            && CurrentBattle.FindActor(leader.AgentID) is { } leaderActor)
            Transform.WorldPosition = leaderActor.Transform.WorldPosition;
        Skill?.ECSet.ForEach(ec => ec.Run(this, null, null));
    }

    public override void UpdateTicks(float dt) => Skill?.UpdateTick(dt, standardUpdate: false, alwaysUpdate: false);
}
