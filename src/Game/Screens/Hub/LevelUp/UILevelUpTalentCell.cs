/*
 * Fills one cell from text ids and an icon name, which LevelUpCells looks up in the folder of
 * talent icons.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A newly unlocked castle talent.</summary>
public sealed class UILevelUpTalentCell : UIComponentBase
{
    /// <summary>Title and description are text ids.</summary>
    public sealed record CellElement(string CellIcon, string CellTitle, string CellDesc);

    public const string LEVEL_UP_TALENT_UNLOCK_TITLE_LOC_KEY = "ID_LEVEL_UP_POPUP_TALENT_UNLOCK_TITLE";

    [Stored] private Label _Title = null!;
    [Stored] private Label _Description = null!;
    [Stored] private Image _Icon = null!;

    public void Initialize(CellElement talent)
    {
        // Two lookups are nested here: the inner one translates the talent's name, and the outer
        // one sets that name into the translated title.
        _Title.Text = LocalizeText(LEVEL_UP_TALENT_UNLOCK_TITLE_LOC_KEY, LocalizeText(talent.CellTitle));
        _Description.Text = LocalizeText(talent.CellDesc);
        _Icon.Sprite = LevelUpCells.LoadIcon(LevelUpCells.TALENT_ICONS_DIR + talent.CellIcon);
    }
}
