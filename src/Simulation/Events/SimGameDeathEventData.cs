/*
 * Holds the character type and team of a death for the event log.
 */
namespace Brask.Simulation;

public sealed class SimGameDeathEventData(string? characterType, int team)
{
    public string? CharacterType = characterType;
    public int Team = team;
}
