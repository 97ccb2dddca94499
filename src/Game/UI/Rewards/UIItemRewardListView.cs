using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A list of reward cards. Pressing one shows its tooltip.</summary>
public sealed class UIItemRewardListView : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public bool HideItemCardBottomText;
        public bool HideItemCardTopText;
    }

    [Stored] private ScrollView? _ScrollView = null;

    /// <summary>The template of every card; empty: that of its kind of reward.</summary>
    [Stored] private string CardPath = "";

    /// <summary>More rewards stand in two lines of this height, as slots without names. 0 lets the player scroll.</summary>
    public float TwoLineHeight;
    public int LineLength;

    private IReadOnlyList<IConsumable> items = [];

    public Config? ListConfig { get; private set; }

    public void Init(List<IConsumable> items, Config? config)
    {
        (this.items, ListConfig) = (items, config);
        if (TwoLineHeight > 0 && items.Count > LineLength)
        {
            CardPath = Const.ITEM_SLOT_LARGE_PREFAB;
            _ScrollView?.LineCount = 2;
            Rect.SizeDelta = new(Rect.SizeDelta.X, TwoLineHeight);
        }
        _ScrollView.Live()?.SetDirty();
        Get<RewardEntrance>()?.Restart();
    }

    /// <summary>Shows rewards as the game data name them.</summary>
    public void Init(List<GamedataKeyValueStringInteger>? rewards, List<string>? talismans = null) =>
        Init([.. Consumables.GamedataToConsumables(rewards, Talisman.GetTalismanDrops(talismans), null).OfType<IConsumable>()], null);

    public int CellCount() => items.Count;

    public string GetCellPath(int index) => CardPath != "" ? CardPath : RewardCard.GetPath(items[index]);

    public void SetCell(int index, ScrollViewCell cell)
    {
        // Talismans have screens of their own.
        bool hasTooltip = items[index].ConsumableType() != Consumables.Types.TALISMAN;
        cell.Get<InventoryTabsController.IConsumableCard>()
            ?.SetItem(items[index], hasTooltip ? item => RewardTooltip.OpenBeside(cell, item) : null);
    }

    protected override void OnCreate()
    {
        if (_ScrollView.Live() is { } view)
            view.Delegate = this;
    }
}
