namespace Brask.Simulation;

// Mana, and the choice of the next skill.
public partial class SimMercAgentRegisters
{
    public void AdjustMana(int gain) => throw new NotImplementedException();

    public void UseMana(SimSkillData skill) => throw new NotImplementedException();

    public int GetSkillRechargeTime(SimSkillData? skill) => throw new NotImplementedException();

    public int GetSkillRechargeTime(string skillId) => throw new NotImplementedException();

    public void UsedSpecialSkill() => throw new NotImplementedException();

    /// <summary>Draws a random number whenever a skill is available.</summary>
    public bool WantsToQueueSkill() => throw new NotImplementedException();

    /// <summary>The index of a skill that can be used now, drawn among all of them; -1 for none.</summary>
    public int FindAvailableSkill() => throw new NotImplementedException();

    public void EnemySkillIncoming(FIntVector2 position, int ms) => throw new NotImplementedException();
}
