namespace Brask.Sarvik.Managers;

/// <summary>Names the level of a campaign, timed-dungeon or tower battle in requests.</summary>
public sealed class LevelInput
{
    public CombatModeTypes GameMode;
    public string? ID;
    public string Difficulty = "";
    public string Chapter = "";
    public int Level;
}
