using Brask.Client.Model;
using Engine;
using FilterConfig = Brask.Sarvik.UI.MercenaryFilterScreenController.FilterConfig;

namespace Brask.Sarvik.UI;

/// <summary>What all lists of heroes share: the filter screen, the sort popup, and the sort key that the player chose last.</summary>
public static class HeroListFilter
{
    public const string SORT_OPTION = "cardCollectionController_sort_option";

    /// <summary>A filter that lets everybody pass, with the sort key that was chosen last.</summary>
    /// <param name="order">Descending puts the weakest first, for lists of heroes who will be used up.</param>
    public static FilterConfig Create(UserMercenarySort.SortOrder order = UserMercenarySort.SortOrder.ASCENDING) =>
        new() { OrderSelection = Prefs.GetInt(SORT_OPTION), OrderDirection = (int)order };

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
    /// <param name="remember">The other lists take the new key over.</param>
    public static void OpenSorting(FilterConfig filter, Action onChanged, bool remember = true) =>
        WindowsManager.Open<UISortController>(Const.CHARACTER_SORT_OPTIONS, UILayer.POPUP)?.Init(new UISortController.Config
        {
            Option = filter.OrderSelection,
            OnConfirm = option =>
            {
                if (option == filter.OrderSelection)
                    return;
                filter.OrderSelection = option;
                if (remember)
                    Remember(option);
                onChanged();
            },
        });

    /// <summary>Whether a screen that takes only some heroes lists this one. An empty list allows all.</summary>
    /// <param name="affinities">In lower case, as <paramref name="classes"/>.</param>
    public static bool IsAllowed(UserMercenary hero, List<string> evos, List<string> affinities, List<string> classes, List<string> races)
    {
        return Allows(evos, hero.EvoId)
            && hero.GetGameData() is { } data
            && Allows(affinities, data.Affinity.ToString().ToLowerInvariant())
            && Allows(classes, data.Class.ToString().ToLowerInvariant())
            && Allows(races, data.Race);

        static bool Allows(List<string> allowed, string value) => allowed.Count == 0 || allowed.Contains(value);
    }

    /// <returns>The heroes that pass, in the chosen order.</returns>
    public static List<UserMercenary> Apply(FilterConfig filter, List<UserMercenary> heroes)
    {
        List<UserMercenary> passed = [.. UserMercenarySort.FilterMercenaries(heroes, filter.SearchParameter, filter.FilterSelections)];
        passed.Sort(UserMercenarySort.SortWithOption<UserMercenary>(
            (UserMercenarySort.SortOptions)filter.OrderSelection, (UserMercenarySort.SortOrder)filter.OrderDirection));
        return passed;
    }

    private static void Remember(int sortOption)
    {
        Prefs.SetInt(SORT_OPTION, sortOption);
        Prefs.Save();
    }
}
