namespace Brask.Sarvik.UI;

public partial class MercenaryFilterScreenController
{
    /// <summary>How a list of heroes is searched, filtered and sorted.</summary>
    public sealed class FilterConfig
    {
        /// <summary>A part of the hero's name.</summary>
        public string SearchParameter = "";

        /// <summary>A <see cref="Brask.Client.Model.UserMercenarySort.SortOrder"/>.</summary>
        public int OrderDirection;

        /// <summary>A <see cref="Brask.Client.Model.UserMercenarySort.SortOptions"/>.</summary>
        public int OrderSelection;

        /// <summary>The chosen values by group. A group without any has no entry.</summary>
        public Dictionary<string, List<string>> FilterSelections = [];

        /// <summary>Whether it keeps any hero out.</summary>
        public bool IsActive => SearchParameter.Length > 0 || FilterSelections.Count > 0;

        public FilterConfig Clone() => new()
        {
            SearchParameter = string.IsNullOrWhiteSpace(SearchParameter) ? "" : SearchParameter,
            OrderDirection = OrderDirection,
            OrderSelection = OrderSelection,
            FilterSelections = new(FilterSelections),
        };
    }
}
