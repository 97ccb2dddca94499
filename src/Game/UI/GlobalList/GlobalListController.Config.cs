namespace Brask.Sarvik.UI;

// What a screen asks of the list.
public sealed partial class GlobalListController
{
    public enum ClickType
    {
        /// <summary>A click selects.</summary>
        ListOnly = 0,

        /// <summary>The entry handles its own clicks.</summary>
        ObjectOnly = 1,

        /// <summary>A click selects the entry and then runs its own action.</summary>
        Both = 2,
    }

    public sealed class ObjectConfig
    {
        /// <summary>The asset path of the entry.</summary>
        public string ObjPrefab = "";

        /// <summary>Handed to the entry.</summary>
        public object? ObjConfig;
    }

    public sealed class Config
    {
        /// <summary>One for each entry, in their order.</summary>
        public List<ObjectConfig>? ObjConfigs;

        /// <summary>Selected from the start, where several can be.</summary>
        public List<string>? EquippedIds;

        public ClickType ClickEvent;
        public IGlobalListListener? Callback;
        public bool IsMultipleSelect;

        /// <summary>How many can be selected at once, where several can be.</summary>
        public int MaxSlots;
    }
}
