namespace Brask.Sarvik.UI;

/// <summary>Shows the experience that the player has gained.</summary>
public sealed class PlayerXPNotifier : BaseNotifier
{
    public sealed class Config : BaseConfig
    {
        public int OldLevel;
        public int NewLevel;
        public int OldXp;
        public int NewXp;
    }
}
