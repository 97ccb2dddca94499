using System.Numerics;
using Brask.Client;
using Brask.Pellam.Services;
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

    // So that it touches the card with its side.
    private const float TOOLTIP_WIDTH = 315;

    [Stored] private ScrollView? _ScrollView = null;

    private IReadOnlyList<IConsumable> items = [];

    public Config? ListConfig { get; private set; }

    public void Init(List<IConsumable> items, Config? config)
    {
        (this.items, ListConfig) = (items, config);
        _ScrollView.Live()?.SetDirty();
    }

    public int CellCount() => items.Count;

    public string GetCellPath(int index) => items[index].GetCardPath(fullPath: true);

    public void SetCell(int index, ScrollViewCell cell)
    {
        // Talismans have screens of their own.
        bool hasTooltip = items[index].ConsumableType() != Consumables.Types.TALISMAN;
        cell.Get<InventoryTabsController.IConsumableCard>()
            ?.SetItem(items[index], hasTooltip ? item => ShowTooltip(cell, item) : null);
    }

    protected override void OnCreate()
    {
        if (_ScrollView.Live() is { } view)
            view.Delegate = this;
    }

    private void ShowTooltip(ScrollViewCell cell, IConsumable? item)
    {
        if (item == null)
            return;
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new()
            {
                ObjPrefab = Const.REWARD_ITEM_TOOLTIP_PREFAB,
                ObjConfig = new RewardItemTooltipWidget.Config
                {
                    HeaderText = LocalizeText(item.GetLocalizedName()),
                    BodyText = LocalizeText(item.GetLocalizedDescription()),
                },
            },
            GetPlaceBeside(cell),
            UILayer.DIALOGUE,
            GlobalTooltipManager.TooltipPivot.CENTER);
    }

    /// <summary>On the side that faces the middle of the screen.</summary>
    private static Vector3 GetPlaceBeside(ScrollViewCell cell)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        cell.UIRect.WorldCorners(corners);
        var (lowerLeft, upperRight) = (corners[0], corners[2]);
        var place = cell.Transform.WorldPosition;
        float way = TOOLTIP_WIDTH / 2 * cell.Transform.WorldScale.X;
        bool isLeft = WindowsManager.WorldToUIScreen(place).X < Screen.Width / 2f;
        return new(isLeft ? upperRight.X + way : lowerLeft.X - way, (lowerLeft.Y + upperRight.Y) / 2, place.Z);
    }
}
