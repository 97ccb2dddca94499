using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public sealed partial class TalismanSelectionController
{
    public sealed class Config : WindowConfig
    {
        /// <summary>With a list, even an empty one, the slot's talisman stays out of the list below it.</summary>
        public List<string>? ExcludedTalismans;

        /// <summary>The number of the slot to start with.</summary>
        public int SelectedSlot = 1;

        /// <summary>The hero that is being equipped.</summary>
        public UserMercenary? ActiveMercenary;

        public ITalismanSelectedListener? Callback;
        public bool IsMultipleSelect;
        public Action? OnWindowClosed;

        public override void AssignCallback() => Callback = FindWindow() as ITalismanSelectedListener;

        public override void ClearCallback() => Callback = null;
    }
}
