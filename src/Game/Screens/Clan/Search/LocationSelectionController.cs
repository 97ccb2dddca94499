/*
 * Lists the regions of the game data and reports the chosen one to whoever opened the window. Init
 * stores the callback and builds the list, the scroll view asks for its cells, and each cell
 * returns its region to Select, which passes it on and closes the window.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose a region.</summary>
public sealed class LocationSelectionController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    private Action<LocalizationData?>? _onSelected;

    /// <summary>Null stands for any region.</summary>
    private List<LocalizationData?> _locations = [];

    [SampleScreen(Player = "Veteran")]
    public static void SelectRegion() =>
        WindowsManager.Open<LocationSelectionController>(Const.SELECT_LOCATION_POPUP_PREFAB, UILayer.POPUP)?.Init(null, anyOption: true);

    public void Init(Action<LocalizationData?>? onSelected, bool anyOption)
    {
        _onSelected = onSelected;
        // The entry for "any" comes first and only if asked for. With three regions the list then
        // has four cells, and cell 0 carries null.
        _locations = [.. anyOption ? [null] : Array.Empty<LocalizationData?>(), .. Gamedata.GuildLocations.Items];
        _ScrollView.SetDirty();
    }

    public int CellCount() => _locations.Count;

    public string GetCellPath(int index) => Const.SELECT_LOCATION_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => (cell as LocationCell)?.Init(_locations[index], Select);

    protected override void OnCreate()
    {
        base.OnCreate();
        _ScrollView.Delegate = this;
    }

    private void Select(LocalizationData? location)
    {
        // A second click while the window is closing would otherwise report another choice.
        if (IsClosing)
            return;
        _onSelected?.Invoke(location);
        Close();
    }
}
