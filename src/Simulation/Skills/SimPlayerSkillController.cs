namespace Brask.Simulation;

/// <summary>Holds the attacker's castle talents in a siege. They change nothing in the battle.</summary>
public sealed class SimPlayerSkillController : ISimEventListener
{
    public void Init(SimSystem sim, List<SimInputCreator.TalentInput> playerTalents) => throw new NotImplementedException();

    public void OnSimEvent(SimEvent e)
    {
    }
}
