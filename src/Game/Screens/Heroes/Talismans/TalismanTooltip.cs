using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>What a talisman card shows when it is tapped.</summary>
public sealed class TalismanTooltip : UIComponentBase
{
    public sealed class Config
    {
        public Talisman? Talisman;
    }
}
