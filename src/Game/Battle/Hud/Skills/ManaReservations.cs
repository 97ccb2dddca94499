using Brask.Simulation;

namespace Brask.Sarvik.UI;

/// <summary>The mana of skills that the player has sent and the simulation has not cast yet: one reservation for each cast.</summary>
internal sealed class ManaReservations
{
    /// <summary>By then the simulation has carried out the command.</summary>
    private const int CommandTicks = 2;

    private readonly List<Reservation> reservations = [];

    /// <summary>The mana that the caster's other skills hold.</summary>
    public int GetReservedBeside(int agentId, string skillId) =>
        reservations.Where(held => held.Caster.AgentID == agentId && held.Skill.ID != skillId).Sum(held => held.Skill.ManaCost);

    public void Reserve(SimMercAgentRegisters caster, SimSkillData skill, int tick)
    {
        Release(caster.AgentID, skill.ID);
        reservations.Add(new(caster, skill, tick));
    }

    public void Release(int agentId, string? skillId) => reservations.RemoveAll(held => held.Caster.AgentID == agentId && held.Skill.ID == skillId);

    public void ReleaseAll(int agentId) => reservations.RemoveAll(held => held.Caster.AgentID == agentId);

    /// <summary>Releases the casts that the simulation has refused or dropped, which it does without an event.</summary>
    public void ReleaseVanished(int tick)
    {
        for (int i = reservations.Count - 1; i >= 0; i--)
            if (tick - reservations[i].Tick > CommandTicks && !IsWaiting(reservations[i].Caster, reservations[i].Skill.ID))
                reservations.RemoveAt(i);
    }

    private static bool IsWaiting(SimMercAgentRegisters caster, string skillId) =>
        caster.SkillLoadout.HasQueuedSkillsById(skillId) || caster.SkillLoadout.HasPendingSkillsById(skillId)
        || (caster.UsingSpecialSkill && caster.SkillLoadout.ActiveSkill?.SkillID == skillId);

    private readonly record struct Reservation(SimMercAgentRegisters Caster, SimSkillData Skill, int Tick);
}
