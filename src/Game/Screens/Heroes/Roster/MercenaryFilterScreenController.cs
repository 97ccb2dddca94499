/*
 * Lets the player edit a copy of a list's filter settings and hands the result to OnConfirm. Init
 * clones the previous settings into _settings, then fills the search field, the sort selectors and
 * the filter groups from them. The selectors write to _settings as soon as they change, while the
 * search text and ticks stay in their widgets until ClickedConfirm collects them. Closing without
 * confirming thus leaves the caller's settings as they were.
 */
using System.Globalization;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks how a list of heroes is to be searched, filtered and sorted.</summary>
public sealed partial class MercenaryFilterScreenController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>"collection" or "codex": decides which filters and sort keys there are.</summary>
        public string Screen = "";
        public FilterConfig PreviousConfig = new();
        public Action<FilterConfig>? OnConfirm;
    }

    [Stored] private TextInputController? _SearchInputField = null;
    [Stored] private ArrowListSelectorController? _SortOrderController = null;
    [Stored] private ArrowListSelectorController? _SortTypeController = null;
    [Stored] private SceneObject _FilterContainer = null!;

    /// <summary>
    /// The filter groups on show by type id, in display order. ClickedConfirm reads the ticks from
    /// them.
    /// </summary>
    private readonly OrderedDictionary<string, MercenaryFilterWidget> _groups = [];
    private Config _config = new();
    private FilterConfig _settings = new();

    public WindowConfig WinConfig => _config;

    [SampleScreen(Player = "Veteran")]
    public static void HeroFilter()
    {
        var filter = HeroListFilter.Create();
        filter.FilterSelections = new() { ["affinity"] = ["fire", "wind"], ["class"] = ["warrior", "archer"] };
        HeroListFilter.Open(filter, _ => { });
    }

    public void Configure(WindowConfig? config)
    {
        if (config is Config filter)
            Init(filter);
    }

    public void Init(Config config)
    {
        _config = config;
        // The clone has a dictionary of its own but shares the lists of values in it. That is
        // enough, because ClickedConfirm puts in a new dictionary with new lists and doesn't
        // change the old ones.
        _settings = config.PreviousConfig.Clone();
        _SearchInputField?.SetCurrentText(_settings.SearchParameter);
        // OrderDirection serves as the index of the option shown, so the two options have to stand
        // in the order of the enum's numbers.
        _SortOrderController?.Init(
            [MakeOption("ID_SORT_ASCENDING", UserMercenarySort.SortOrder.ASCENDING), MakeOption("ID_SORT_DESCENDING", UserMercenarySort.SortOrder.DESCENDING)],
            _settings.OrderDirection,
            (chosen, _) => _settings.OrderDirection = Parse(chosen.Value));
        ShowSortKeys();
        ShowGroups();
    }

    [Handler]
    public void ClickedSelectAll() => SetAllOptions(true);

    [Handler]
    public void ClickedDeselectAll()
    {
        // Removes what keeps heroes out, the search text and the ticks. The sort key and direction
        // stay.
        _SearchInputField?.ClearText();
        SetAllOptions(false);
    }

    [Handler]
    public void ClickedConfirm()
    {
        // A second tap while the window is closing must not call OnConfirm again.
        if (IsClosing)
            return;
        _settings.SearchParameter = _SearchInputField?.GetCurrentText() ?? "";
        // With fire and wind ticked under affinity and nothing under class, the result has the
        // single entry affinity: fire, wind. Groups without ticks are dropped because IsActive
        // counts entries, and an empty one would make the filter look active.
        _settings.FilterSelections = _groups
            .Select(group => KeyValuePair.Create(group.Key, group.Value.GetSelectedOptions()))
            .Where(group => group.Value.Count > 0)
            .ToDictionary();
        // The receiver gets a copy, in which a search text of nothing but blanks has become empty.
        _config.OnConfirm?.Invoke(_settings.Clone());
        Close();
    }

    /// <summary>
    /// Reads numbers in the culture in which MakeOption writes them. Text that isn't a number
    /// counts as 0.
    /// </summary>
    private static int Parse(string value) => int.TryParse(value, CultureInfo.InvariantCulture, out int number) ? number : 0;

    private ArrowListSelectorController.Config MakeOption(string text, UserMercenarySort.SortOrder order) =>
        new() { Text = LocalizeText(text), Value = ((int)order).ToString(CultureInfo.InvariantCulture) };

    // A key that this screen doesn't offer stays until the player chooses another.
    private void ShowSortKeys()
    {
        var keys = Gamedata.MercenarySort.Items
            .Where(key => key.UsedIn.Contains(_config.Screen))
            .OrderBy(key => key.Order)
            .Select(key => new ArrowListSelectorController.Config { Text = LocalizeText(key.LocName), Value = key.Value })
            .ToList();
        // Compared as text, so the values in the game data have to be written as plain numbers, 3
        // and not 03.
        string present = _settings.OrderSelection.ToString(CultureInfo.InvariantCulture);
        // FindIndex gives -1 for a key that isn't offered, so the selector has to cope with that
        // index.
        _SortTypeController?.Init(keys, keys.FindIndex(key => key.Value == present), (chosen, _) => _settings.OrderSelection = Parse(chosen.Value));
    }

    private void ShowGroups()
    {
        // Init may run more than once. Without this the old groups would stay in the container
        // beside the new ones.
        foreach (var group in _groups.Values)
            group.Object.Destroy();
        _groups.Clear();
        foreach (var type in Gamedata.MercenaryFilterType.Items.Where(type => type.UsedIn.Contains(_config.Screen)).OrderBy(type => type.Order))
        {
            if (UIPrefabsManager.Load<MercenaryFilterWidget>(Const.CARD_COLLECTION_FILTER_GROUP) is not { } group)
                continue;
            group.Object.SetParent(_FilterContainer);
            group.Init(type);
            // Comes after Init, which creates the options to be ticked. A type without an entry
            // gets an empty list, which unticks them all.
            group.SetSelectedOptions(_settings.FilterSelections.GetValueOrDefault(type.Id, []));
            _groups[type.Id] = group;
        }
    }

    private void SetAllOptions(bool isTicked)
    {
        foreach (var group in _groups.Values)
            group.SetAllOptions(isTicked);
    }
}
