namespace Brask.Sarvik.UI;

/// <summary>Celebrates the player's new level.</summary>
public sealed class PlayerLevelUpNotifier : BaseNotifier
{
    public sealed class Config : BaseConfig
    {
        public int OldLevel;
        public int NewLevel;
    }
}
