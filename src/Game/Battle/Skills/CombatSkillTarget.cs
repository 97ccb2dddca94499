using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>An invisible object that gives the effects of a skill their position. It can follow a persistent skill's agent.</summary>
public sealed class CombatSkillTarget : Component
{
    public CombatLerpController LerpController { get; private set; } = null!;
    public CombatSkill? Skill { get; private set; }

    /// <summary>The persistent-skill agent that it follows.</summary>
    public SimAgent? Agent { get; set; }

    /// <summary>The skill use that it is reserved for.</summary>
    public SimEvent.SkillInfo? Info { get; private set; }

    public bool TargettedForMove { get; private set; }

    public bool IsAvailable => Agent == null && Info == null;

    public void Init(CombatSkill skill)
    {
        Skill = skill;
        LerpController = GetOrAdd<CombatLerpController>();
    }

    public void SetPosition(Vector3 position) => Transform.WorldPosition = position;

    public void SetSkillInfo(SimEvent.SkillInfo? info) => Info = info;

    public void SetTargetForMove() => TargettedForMove = true;

    public void Reset() => (TargettedForMove, Agent, Info) = (false, null, null);
}
