using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public sealed partial class UITalismanCardView
{
    public sealed class Config
    {
        public required Talisman UserTalisman;

        /// <summary>Shows all stars that a talisman can have, with its own filled; otherwise only its own.</summary>
        public bool ShowMaxEvoSlots = true;

        public bool IsInteractible = true;

        /// <summary>Replaces the tooltip. The result isn't used.</summary>
        public Func<UITalismanCardView, bool>? OnClick;
    }
}
