using System.Globalization;
using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A list from which the player selects one or several entries.</summary>
public sealed partial class GlobalListController : Component, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    /// <summary>How many are selected, of how many.</summary>
    [Stored] private Label? _SlotCount = null;

    // The entry last set up for each cell index.
    private readonly Dictionary<int, IGlobalListObject> cardSlots = [];
    private List<string> selectedIds = [];
    private Config config = new();

    public ScrollView ScrollView => _ScrollView;

    public ScrollArea GetScrollRect() => _ScrollView.ScrollArea;

    public void Init(Config config)
    {
        this.config = config;
        _ScrollView.Delegate = this;
        cardSlots.Clear();
        selectedIds = config.IsMultipleSelect ? [.. config.EquippedIds ?? []] : [];
        ShowSlotCount();
        if (config.ObjConfigs == null)
            return;
        if (config.ObjConfigs.Count == 0)
            config.Callback?.NocardTrigger();
        _ScrollView.SetDirty();
    }

    public int CellCount() => config.ObjConfigs?.Count ?? 0;

    public string GetCellPath(int index) => config.ObjConfigs![index].ObjPrefab;

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (cell.Get<IGlobalListObject>() is not { } entry)
        {
            LogManager.LogError($"{GetCellPath(index)} has no IGlobalListObject", LogChannel.UI);
            return;
        }
        Forget(entry);
        cardSlots[index] = entry;
        entry.InitListObject(config.ObjConfigs![index].ObjConfig, index, GetClickCallback(entry), this);
        // The cell may have shown a selected entry before.
        if (selectedIds.Contains(entry.GetObjectId()))
            Tell(entry, isSelected: true, index);
        else
            entry.SetSelectedObject(false);
    }

    /// <returns>The entry of that cell.</returns>
    public IGlobalListObject? GetButtonById(int index) => cardSlots.GetValueOrDefault(index);

    /// <returns>The entry of that id while it is selected and in view.</returns>
    public IGlobalListObject? GetButtonByContentId(string id) =>
        selectedIds.Contains(id) ? cardSlots.Values.FirstOrDefault(entry => entry.GetObjectId() == id) : null;

    /// <summary>Moves the lower left corner of the list that far to the left and down.</summary>
    public void SetScrollViewOffset(Vector2 offset)
    {
        var rect = _ScrollView.Rect;
        rect.SizeDelta += offset;
        rect.Position -= offset * (Vector2.One - rect.Pivot);
    }

    public void SetScrollViewLineCount(int lineCount) => _ScrollView.LineCount = lineCount;

    public int GetScrollViewLineCount() => _ScrollView.LineCount;

    private Action<string, int>? GetClickCallback(IGlobalListObject entry) => config.ClickEvent switch
    {
        ClickType.ObjectOnly => null,
        ClickType.Both when entry.GetObjectClick() is { } click => OnSelected + click,
        _ => OnSelected,
    };

    /// <summary>Removes the mapping of a cell that is reused.</summary>
    private void Forget(IGlobalListObject entry)
    {
        foreach (var (index, old) in cardSlots)
        {
            if (old != entry)
                continue;
            cardSlots.Remove(index);
            return;
        }
    }

    private void ShowSlotCount()
    {
        if (config.IsMultipleSelect)
            _SlotCount.SafeSetText(string.Create(CultureInfo.InvariantCulture, $"{selectedIds.Count}/{config.MaxSlots}"));
    }
}
