using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public partial class PartyManagementWindowController
{
    public sealed class Config : WindowConfig
    {
        /// <summary>Shown beside the party, in this order.</summary>
        public List<WidgetConfig>? WidgetsConfigs;

        /// <summary>
        /// Without it there is no start button. It gets this window, which makes its calls: the opener may be gone if the
        /// player has looked at a hero meanwhile.
        /// </summary>
        public Action<PartyManagementWindowController>? StartButtonClicked;

        /// <summary>Translated by the caller.</summary>
        public string? StartButtonText;

        /// <summary>Where the list stands; 1 is its top.</summary>
        public float NormalizedPosition = 1;

        /// <summary>The player can choose among his saved parties.</summary>
        public bool MultipleParties;

        /// <inheritdoc cref="UICharacterPartyView.Config.OverrideRestrictionType"/>
        public bool OverrideRestrictionType;

        /// <summary>What a fight costs, as the top bar shows it. Null: it is free.</summary>
        public OverlayWidgetConfig.WidgetType? Energy = OverlayWidgetConfig.WidgetType.Keys;

        /// <summary>The top bar also shows the tower's keys, and gems.</summary>
        public bool IsPitOfDespair;
        public UICharacterPartyView.RestrictionType RestrictionType;

        /// <summary>Whether the party, given without its empty slots, may start.</summary>
        public Func<List<UserMercenary>, bool>? CheckValidParty;

        // Only these heroes are listed. An empty list allows all. Affinities and classes are in lower case.
        public List<string> AllowedEvos = [];
        public List<string> AllowedAffinities = [];
        public List<string> AllowedClasses = [];
        public List<string> AllowedRaces = [];

        /// <summary>Without it, everybody is listed, sorted as the player chose last.</summary>
        public MercenaryFilterScreenController.FilterConfig? FilterConfig;
    }

    public sealed class WidgetConfig
    {
        public string PrefabPath = "";

        /// <summary>What the widget's <see cref="IPartySelectionWidgetObject"/> is given.</summary>
        public object? PrefabConfig;
    }
}
