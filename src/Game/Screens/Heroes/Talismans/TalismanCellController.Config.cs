using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public sealed partial class TalismanCellController
{
    public sealed class Config
    {
        /// <summary>Without it the cell stays as it is.</summary>
        public Talisman? UserTalisman;

        public bool ShowMaxEvoSlots = true;
        public bool IsInteractible = true;

        /// <summary>The hero that is being equipped.</summary>
        public required UserMercenary UserMercenary;

        /// <summary>Takes the ids of talisman and hero: the slot is free.</summary>
        public Action<string, string>? OnEquipTalisman;

        /// <summary>Takes the ids of the talisman, of its wearer (empty for none) and of the hero, and the cost.</summary>
        public Action<string, string, string, int>? OnReplaceTalisman;

        /// <summary>Takes the talisman's id and the cost.</summary>
        public Action<string, int>? OnUnEquipTalisman;

        /// <summary>Takes the talisman's id.</summary>
        public Action<string>? OnUpgradeTalisman;
    }
}
