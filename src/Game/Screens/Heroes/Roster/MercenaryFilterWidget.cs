/*
 * Shows one group of filter options and sizes itself to fit them. Init loads an option widget for
 * each row of the type and works out the width; after that the filter screen sets the ticks and
 * reads them back.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A group of filter options, as wide as its columns.</summary>
public sealed class MercenaryFilterWidget : UIComponentBase
{
    [Stored] private Label _FilterName = null!;
    [Stored] private Grid _FilterOptionContainer = null!;

    /// <summary>Beside the options.</summary>
    [Stored] private float _WidthPadding = 0;
    private readonly List<MercenaryFilterOptionWidget> _options = [];

    public void Init(MercenaryFilterTypeData type)
    {
        _FilterName.Text = LocalizeText(type.LocName);
        // Options are added to those already there, so Init is meant to run once for each widget.
        foreach (var row in Gamedata.MercenaryFilter.FindMultipleByPK(type.Id).OrderBy(row => row.Order))
        {
            if (UIPrefabsManager.Load<MercenaryFilterOptionWidget>(Const.CARD_COLLECTION_FILTER_OPTION) is not { } option)
                continue;
            option.Object.SetParent(_FilterOptionContainer.Object);
            option.Init(row);
            _options.Add(option);
        }

        Vector2 cell = _FilterOptionContainer.CellSize + _FilterOptionContainer.Spacing;
        // The last row needs no spacing below it, hence the extra Spacing.Y. With a height of 320,
        // cells 50 high and spacing 10, 330 / 60 gives 5 rows. At least 1 keeps the next line from
        // dividing by zero.
        int rows = Math.Max(1, (int)((_FilterOptionContainer.Rect.Size.Y + _FilterOptionContainer.Spacing.Y) / cell.Y));
        // Rounds up: 12 options in 5 rows make (12 + 4) / 5 = 3 columns. An empty group still gets
        // the width of one.
        int columns = Math.Max(1, (_options.Count + rows - 1) / rows);
        Rect.SizeDelta = Rect.SizeDelta with { X = _WidthPadding + columns * cell.X };
    }

    public List<string> GetSelectedOptions() => [.. _options.Where(option => option.IsSelected).Select(option => option.Value)];

    /// <summary>
    /// Options missing from the list are unticked, and values without an option are ignored.
    /// </summary>
    public void SetSelectedOptions(List<string> values) => _options.ForEach(option => option.SetCheckMark(values.Contains(option.Value)));

    public void SetAllOptions(bool isTicked) => _options.ForEach(option => option.SetCheckMark(isTicked));
}
