namespace Brask.Simulation;

/// <summary>
/// The attacker's castle talents in a siege. They change nothing in the battle: the skills that the player fires arrive as commands.
/// </summary>
public sealed class SimPlayerSkillController : ISimEventListener
{
    public void Init(SimSystem sim, List<SimInputCreator.TalentInput> playerTalents)
    {
    }

    public void OnSimEvent(SimEvent e)
    {
    }
}
