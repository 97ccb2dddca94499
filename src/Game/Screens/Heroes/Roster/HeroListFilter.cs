using Brask.Client.Model;
using Engine;
using FilterConfig = Brask.Sarvik.UI.MercenaryFilterScreenController.FilterConfig;

namespace Brask.Sarvik.UI;

/// <summary>What all lists of heroes share: the filter screen, the sort popup, and the sort key that the player chose last.</summary>
public static class HeroListFilter
{
    public const string SORT_OPTION = "cardCollectionController_sort_option";

    /// <summary>A filter that lets everybody pass, with the sort key that was chosen last.</summary>
    public static FilterConfig Create() => new() { OrderSelection = Prefs.GetInt(SORT_OPTION) };

    /// <summary>Asks for other settings.</summary>
    /// <param name="onConfirm">Gets a copy of its own.</param>
    public static void Open(FilterConfig present, Action<FilterConfig> onConfirm, string screen = "collection") =>
        WindowsManager.Open<MercenaryFilterScreenController>(Const.CARD_COLLECTION_FILTER_WINDOW, UILayer.POPUP)?.Configure(new MercenaryFilterScreenController.Config
        {
            Screen = screen,
            PreviousConfig = present,
            OnConfirm = chosen =>
            {
                Remember(chosen.OrderSelection);
                onConfirm(chosen.Clone());
            },
        });

    /// <summary>Asks for another sort key alone.</summary>
    /// <param name="onChanged">Not called when the player keeps the present one.</param>
    public static void OpenSorting(int present, Action<int> onChanged) =>
        WindowsManager.Open<UISortController>(Const.CHARACTER_SORT_OPTIONS, UILayer.POPUP)?.Init(new UISortController.Config
        {
            Option = present,
            OnConfirm = option =>
            {
                if (option != present)
                    onChanged(option);
            },
        });

    public static void Remember(int sortOption)
    {
        Prefs.SetInt(SORT_OPTION, sortOption);
        Prefs.Save();
    }

    /// <returns>The heroes that pass, in the chosen order.</returns>
    public static List<UserMercenary> Apply(FilterConfig filter, List<UserMercenary> heroes)
    {
        List<UserMercenary> passed = [.. UserMercenarySort.FilterMercenaries(heroes, filter.SearchParameter, filter.FilterSelections)];
        Sort(passed, filter.OrderSelection, (UserMercenarySort.SortOrder)filter.OrderDirection);
        return passed;
    }

    public static void Sort<T>(List<T> list, int option, UserMercenarySort.SortOrder order = UserMercenarySort.SortOrder.ASCENDING)
        where T : IMercenarySortable => list.Sort(UserMercenarySort.SortWithOption<T>((UserMercenarySort.SortOptions)option, order));
}
