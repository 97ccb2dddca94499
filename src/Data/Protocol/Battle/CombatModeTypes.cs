namespace Brask.Sarvik;

/// <summary>The kind of a battle. It selects the simulation's input, the completion request and the screens afterwards.</summary>
public enum CombatModeTypes
{
    NONE = 0,
    CAMPAIGN = 1,
    SIEGE = 2,
    TIMEDUNGEON = 3,
    TOWERDUNGEON = 4,
    COLISEUM_APVP = 5,
}
