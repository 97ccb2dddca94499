using Brask.Simulation;

namespace Brask.Gameplay.Combat;

public sealed class CombatActor : Actor
{
    public SimAgent Agent { get; } = null!;

    public CombatActorAnimator? Animator => null;

    public CombatSkillController? SkillController => null;

    public Action<CombatActor>? OnDieVisualAction { get; set; }
}
