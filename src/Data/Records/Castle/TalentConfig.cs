namespace Brask.Sarvik.UI;

/// <summary>A talent as the castle's screens show it.</summary>
public static class TalentConfig
{
    public enum State
    {
        Locked = 0,
        Buy = 1,
        Available = 2,
    }
}
