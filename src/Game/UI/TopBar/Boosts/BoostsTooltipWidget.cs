/*
 * Fills a tooltip with one cell for each boost configuration it is given, or with a title and
 * description when there are none. InitTooltipObject adds the cells, sizes the box from their
 * heights and then reports that loading is complete. The stored configuration is kept after that
 * because its callback tells the opener when this object is destroyed.
 */
using System.Numerics;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The list of active boosts. It shrinks to fit one or two, and scrolls with more.</summary>
public sealed class BoostsTooltipWidget : UIComponentBase, ITooltipObject, ITooltipTapArea
{
    public sealed class Config
    {
        public List<TopbarBoostWidgetCell.Config>? Configs;
        public Action? OnCloseTooltip;
        public Vector3 OriginalPosition;
    }

    private const int MAX_CELLS_WITHOUT_SCROLLING = 2;

    public float BottomPadding = 5;
    public float MarginBetweenCells = 5;
    public float OneLineDescriptionCellHeight = 85;
    public float TwoLineDescriptionCellHeight = 85;
    public float ThreeLineDescriptionCellHeight = 95;
    public float FourLineDescriptionCellHeight = 109;
    public float NoModifiersTooltipHeight = 100;

    /// <summary>How much narrower the tooltip is without boosts.</summary>
    public float NoModifiersTooltipWidth = 100;

    [Stored] private SceneObject _Parent = null!;
    [Stored] private ScrollArea _ScrollRect = null!;
    [Stored] private Label? _TitleText = null;
    [Stored] private Label? _DescriptionText = null;
    [Stored] private UIRect? _Arrow = null;
    [Stored] private Vector2 _TooltipOffset = default;

    private Config? _config;

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        // A null or a configuration of another class counts as an empty list of boosts.
        _config = config as Config;
        var boosts = _config?.Configs ?? [];
        _TitleText.SafeSetActive(boosts.Count == 0);
        _DescriptionText.SafeSetActive(boosts.Count == 0);

        // Margins lie only between cells. With the default values, two cells of one line give 85 +
        // 85 + 5 * (2 - 1) = 175, and the bottom padding below makes 180.
        float height = boosts.Count == 0 ? NoModifiersTooltipHeight : boosts.Sum(AddCell) + MarginBetweenCells * (boosts.Count - 1);
        // With three or more cells neither the box nor the scroll area is touched, so the box
        // keeps its own size and the cells scroll inside it.
        if (boosts.Count <= MAX_CELLS_WITHOUT_SCROLLING)
        {
            _ScrollRect.Enabled = false;
            Rect.SizeDelta = new(Rect.Size.X - (boosts.Count == 0 ? NoModifiersTooltipWidth : 0), BottomPadding + height);
        }
        loadCompleted();
    }

    public Vector2 GetOffsetVector() => _TooltipOffset;

    public UIRect GetTooltipRectTransform() => Rect;

    public UIRect GetRectTransformForTap() => Rect;

    public void PositionTooltipAfterLoad()
    {
        // The tooltip's own offset is taken off again so that the arrow follows the manager's
        // offset alone. With another provider the arrow stays where it is.
        if (_Arrow != null && ServiceLocator.Get<ITooltipProvider>() is GlobalTooltipManager manager)
            _Arrow.Position = _Arrow.Position with { X = manager.GetXOffset() - _TooltipOffset.X };
    }

    public float GetHeightByLineCount(int lines) => lines switch
    {
        2 => TwoLineDescriptionCellHeight,
        3 => ThreeLineDescriptionCellHeight,
        4 => FourLineDescriptionCellHeight,
        _ => OneLineDescriptionCellHeight,
    };

    /// <summary>
    /// Tied to destruction rather than to the close button, so the opener is told however the
    /// tooltip goes away.
    /// </summary>
    protected override void OnDestroy() => _config?.OnCloseTooltip?.Invoke();

    [Handler]
    private void OnClickClose() => ServiceLocator.Require<ITooltipProvider>().CloseTooltip();

    /// <returns>The cell's height.</returns>
    private float AddCell(TopbarBoostWidgetCell.Config boost)
    {
        if (UIPrefabsManager.Load<TopbarBoostWidgetCell>(Const.TOPBAR_BOOST_CELL_PREFAB) is not { } cell)
            return 0;
        cell.Object.SetParent(_Parent);
        // Init must come before the height is set, because the line count is read from the
        // description it fills in.
        cell.Init(boost);
        cell.Rect.SizeDelta = cell.Rect.SizeDelta with { Y = GetHeightByLineCount(cell.DescriptionLineCount) };
        return cell.Rect.Size.Y;
    }
}
