/*
 * Shows one upgrade in one of two layouts, chosen by its type. A raised maximum level gets the
 * talent's name and a row that compares the old and new level, while a slot or an extra talent
 * gets a header and a description with the name set into them. Initialize switches the unused half
 * off.
 */
using Engine;
using static Brask.Sarvik.UI.UILevelUpCastleUpgradesView;

namespace Brask.Sarvik.UI;

/// <summary>One upgrade of the castle: a higher talent level, a further copy of a talent, or a new slot.</summary>
public sealed class UILevelUpCastleUpgradesCell : UIComponentBase
{
    // Some ids are named for the opposite place, and the texts are written to fit where they are shown.
    public const string COMPARISON_WIDGET_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_MAX_LEVEL";
    public const string MAX_LEVEL_INCREASE_HEADER_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_EXTRA_TALENT_HEADER";
    public const string MAX_LEVEL_INCREASE_DESC_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_EXTRA_TALENT_DESC";
    public const string NEW_TALENT_SLOT_HEADER_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_NEW_SLOT_DESC";
    public const string NEW_SLOT_DESC_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_NEW_SLOT_HEADER";
    public const string NEW_MERCENARY_SLOT_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_NEW_SLOT_HEADER";
    public const string NEW_MERCENARY_SLOT_DESC_LOC_KEY = "ID_LEVEL_UP_POPUP_MERCENARY_NEW_SLOT_DESC";

    [Stored] private Image _Icon = null!;
    [Stored] private Label _Title = null!;
    [Stored] private Label _Description = null!;
    [Stored] private SceneObject _Comparison = null!;

    public void Initialize(UpgradeCellData upgrade)
    {
        bool isSlot = upgrade.UpgradeType == UpgradeType.NewSlot;
        bool isLevel = upgrade.UpgradeType == UpgradeType.MaxLevelIncrease;
        string name = LocalizeText(upgrade.CellTitle);
        // Slots show the icon of a castle section and the other types that of a talent, so the
        // type decides the folder in which CellIcon is looked up.
        _Icon.Sprite = LevelUpCells.LoadIcon((isSlot ? LevelUpCells.SECTION_ICONS_DIR : LevelUpCells.TALENT_ICONS_DIR) + upgrade.CellIcon);
        _Comparison.Active = isLevel;
        _Description.Object.Active = !isLevel;
        if (isLevel)
        {
            _Title.Text = name;
            // The widget arrives through the callback, which puts it in place and starts its
            // animation.
            MightSummaryComparisonWidget.CreateComparisonWidget(upgrade.PreviousLevel, upgrade.NewLevel, COMPARISON_WIDGET_LOC_KEY, ShowComparison);
            return;
        }

        // The mercenary flag counts for slots alone. An ExtraTalent takes the first pair, although
        // those constants are named for a level increase, because real level increases have
        // returned above.
        var (header, description) =
            !isSlot ? (MAX_LEVEL_INCREASE_HEADER_LOC_KEY, MAX_LEVEL_INCREASE_DESC_LOC_KEY)
            : upgrade.IsMercenarySlot ? (NEW_MERCENARY_SLOT_LOC_KEY, NEW_MERCENARY_SLOT_DESC_LOC_KEY)
            : (NEW_TALENT_SLOT_HEADER_LOC_KEY, NEW_SLOT_DESC_LOC_KEY);
        _Title.Text = LocalizeText(header, name);
        _Description.Text = LocalizeText(description, name);
    }

    private void ShowComparison(SummaryComparisonWidget row)
    {
        row.Object.SetParent(_Comparison);
        row.SetContainerActive(true);
        row.AnimateIn();
    }
}
