/*
 * Converts skills between the simulation's type, the client's type and the battle input by copying
 * id, level and equipped flag into a new object; created skills start at level 1.
 */
using Brask.Simulation;

namespace Brask.Client.Model;

/// <summary>A skill of an owned hero.</summary>
public sealed class MercenarySkill : SimMercenarySkill
{
    public static MercenarySkill GetMercenarySkillFromSim(SimMercenarySkill simSkill) =>
        new() { Id = simSkill.Id, Level = simSkill.Level, Equipped = simSkill.Equipped };

    public static MercenarySkill Create(string id, bool equipped) => new() { Id = id, Level = 1, Equipped = equipped };

    public SimMercenarySkillData ToInput() => new() { Id = Id, Level = Level, Equipped = Equipped };
}
