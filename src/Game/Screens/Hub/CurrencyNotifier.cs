namespace Brask.Sarvik.UI;

/// <summary>Shows gains in soft, premium, arena and clan currency.</summary>
public sealed class CurrencyNotifier : BaseNotifier
{
    /// <summary>Tells the player that items have arrived.</summary>
    public static void AddInventoryNotification()
    {
    }

    public sealed class Config : BaseConfig
    {
        public int OldSc;
        public int NewSc;
        public int OldHc;
        public int NewHc;
        public int OldPc;
        public int NewPc;
        public int OldGc;
        public int NewGc;
    }
}
