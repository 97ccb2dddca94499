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

    /// <summary>Plays all effects of the skill where the simulation has dropped it: a running leader is drawn up to a metre behind.</summary>
    public void Run()
    {
        if (Agent is { } agent)
            Transform.WorldPosition = EngineSimMathUtils.ToVector3SimToWorld(agent.Registers.GetPosition());
        Skill?.ECSet.ForEach(ec => ec.Run(this, null, null));
    }

    public override void UpdateTicks(float dt) => Skill?.UpdateTick(dt, standardUpdate: false, alwaysUpdate: false);
}
