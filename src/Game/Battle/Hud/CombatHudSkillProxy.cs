/*
 * Ties an actor to the skill data of one cast; both are fixed at construction, so another actor or
 * skill needs a proxy of its own.
 */
using System.Numerics;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

/// <summary>The placement preview of one cast of a skill.</summary>
public sealed class CombatHudSkillProxy(CombatActor actor, SimSkillData skillData)
{
    public CombatActor Actor { get; } = actor;
    public SimSkillData SkillData { get; } = skillData;

    public void SimInit(SimAgent agent) { }

    public void BeginPlacement() { }

    public void UpdateWorldPlacement(Vector3 worldPosition, bool showPreview) { }

    public void CancelPlacement() { }

    public void Deactivate() { }

    public void SetVisibility(bool visible) { }

    public void LateUpdate() { }
}
