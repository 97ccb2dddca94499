/*
 * Runs the clan search: the form is read into _config, turned into a query and sent through
 * GuildManager, and the answer fills the list. OnCreate loads the limits from the game data before
 * it sets up the selectors, which take their ranges from them. Search remembers its query in
 * lastQuery, and on pages with _ShowRecommended it is repeated when the page is enabled or
 * returned to, or when the player's clan requests change. The form's widgets may be absent, and
 * then defaults stand in for them.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Finds clans by name, tag and further filters. A page may have the list without the form.</summary>
public sealed class GuildSearchController : UIComponentBase
{
    /// <summary>What the form says.</summary>
    public sealed class SearchConfig
    {
        public string? Name = "";
        public string? Tag = "";

        /// <summary>Null for any.</summary>
        public string? Region = "INTL";
        public int MinMembers = 1;
        public int MaxMembers = 50;
        public int MinPoints;
        public int MaxPoints = 5000;
        public int MinLevel = 1;
        public int MaxLevel = 10;

        /// <summary>0 for any, otherwise one more than the <see cref="GuildTypes"/>.</summary>
        public int JoinType;
        public bool CanJoin;

        /// <summary>
        /// Has to run before SetUpForm, which reads MaxMembers and MaxLevel as limits. The
        /// constants fall back to 50 and 5000 if the game data lacks them.
        /// </summary>
        public void SetDefaults(GamedataWrapper gamedata)
        {
            MaxMembers = gamedata.Constants.GetIntConstant(Const.DATA_GUILD_MAX_MEMBERS, 50);
            MaxPoints = gamedata.Constants.GetIntConstant("guild_requirements_max_trophies", 5000);
            MaxLevel = gamedata.PlayerExperience.GetMaxLevel();
        }
    }

    private readonly SearchConfig _config = new();

    [Stored] private GuildsListController _GuildsList = null!;
    [Stored] private TextInputController? _NameInput = null;
    [Stored] private TextInputController? _TagInput = null;
    [Stored] private SceneObject? _AdvancedSearch = null;
    [Stored] private Label? _RegionText = null;
    [Stored] private ArrowNumberSelectorController? _MinMembers = null;
    [Stored] private ArrowNumberSelectorController? _MaxMembers = null;
    [Stored] private ArrowNumberSelectorController? _MinLevel = null;
    [Stored] private ArrowListSelectorController? _JoinType = null;
    [Stored] private ArrowListSelectorController? _CanJoin = null;

    /// <summary>The page opens with the clans that the server recommends.</summary>
    [Stored] private bool _ShowRecommended = false;

    /// <summary>
    /// The choice from the location popup, kept here because the form has just a label for it.
    /// ReadForm takes its ID, and null means any region.
    /// </summary>
    private LocalizationData? _region;
    /// <summary>
    /// Empty until the player searches, so the first automatic search carries no filters. Later
    /// repeats use the player's own query.
    /// </summary>
    private SearchGuildQuery lastQuery = new();
    /// <summary>
    /// Set by each answer and read by OnWindowReturn. Without it, closing an error message would
    /// search again, fail again and show the next message, without end.
    /// </summary>
    private bool hasFailed;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    [Handler]
    public void OnClickSearchGuilds()
    {
        ReadForm();
        _AdvancedSearch.SafeSetActive(false);
        Search(
            new()
            {
                Name = _config.Name,
                Tag = _config.Tag,
                Region = _config.Region,
                MinMembers = _config.MinMembers,
                MaxMembers = _config.MaxMembers,
                MinInfluence = _config.MinPoints,
                MinCastleLevel = _config.MinLevel,
                GuildType = _config.JoinType == 0 ? null : (GuildTypes)(_config.JoinType - 1),
            },
            tellIfNothingFound: true);
    }

    [Handler]
    public void OnClickExpandAdvancedSearch() => _AdvancedSearch.SafeSetActive(true);

    [Handler]
    public void OnClickCloseAdvancedSearch() => _AdvancedSearch.SafeSetActive(false);

    [Handler]
    public void OnBrowseLocation() => WindowsManager.Open<LocationSelectionController>(Const.SELECT_LOCATION_POPUP_PREFAB, UILayer.POPUP)?.Init(SetRegion, anyOption: true);

    /// <summary>After an error only the player searches again: closing its message also leads back to this page.</summary>
    public void OnWindowReturn()
    {
        if (!hasFailed)
            SearchAgain();
    }

    protected override void OnCreate()
    {
        _config.SetDefaults(Gamedata);
        SetUpForm();
        // The list tells at which clans the player has asked.
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, RefreshOutside);
        Listen(GameEventsConstants.ON_GUILD_JOIN_ANSWERED, RefreshOutside);
    }

    // The page is kept while the player looks at others, and clans change.
    protected override void OnEnable()
    {
        _AdvancedSearch.SafeSetActive(false);
        SearchAgain();
    }

    private void SearchAgain()
    {
        // Pages that don't open with recommended clans search only when the player presses the
        // button.
        if (_ShowRecommended)
            Search(lastQuery, tellIfNothingFound: false);
    }

    private void RefreshOutside()
    {
        // A hidden page searches anyway once it is enabled, and a player who is now in a clan no
        // longer needs the list.
        if (IsActive && Clan.CurrentGuild == null)
            SearchAgain();
    }

    private void SetUpForm()
    {
        // The two ranges are shifted by one so that each value has a partner. With a limit of 50
        // the minimum runs from 0 to 49 and the maximum from 1 to 50.
        int max = _config.MaxMembers;
        _MinMembers?.Init(0, max - 1, 0, () => KeepRange(pushMax: true));
        _MaxMembers?.Init(1, max, max, () => KeepRange(pushMax: false));
        _MinLevel?.Init(0, _config.MaxLevel, 0, null);
        _CanJoin?.Init([LocalizeText("ID_BUTTON_YES"), LocalizeText("ID_BUTTON_NO")], 0);
        _JoinType?.Init([LocalizeText("ID_GLOBAL_ANY"), LocalizeText("ID_GUILD_TYPE_OPEN"), LocalizeText("ID_GUILD_TYPE_ASK_TO_JOIN")], 0);
        SetRegion(null);
    }

    /// <summary>The minimum stays below the maximum: whichever was changed pushes the other.</summary>
    private void KeepRange(bool pushMax)
    {
        // Moving the minimum to 20 with the maximum at 20 pushes the maximum to 21; lowering the
        // maximum to 20 with the minimum at 20 pushes the minimum to 19. The shifted ranges leave
        // room for that at both ends. Should SetSelection call back into this method, the order is
        // right by then and it returns here.
        if (_MinMembers is not { } min || _MaxMembers is not { } max || min.GetCurrentAmount() < max.GetCurrentAmount())
            return;
        if (pushMax)
            max.SetSelection(min.GetCurrentAmount() + 1);
        else
            min.SetSelection(max.GetCurrentAmount() - 1);
    }

    private void SetRegion(LocalizationData? region)
    {
        _region = region;
        _RegionText.SafeSetText(LocalizeText(region?.Text ?? "ID_GLOBAL_ANY"));
    }

    private void ReadForm()
    {
        _config.Name = Read(_NameInput);
        _config.Tag = Read(_TagInput);
        _config.Region = _region?.ID;
        (_config.MinMembers, _config.MaxMembers) = (_MinMembers?.GetCurrentAmount() ?? 1, _MaxMembers?.GetCurrentAmount() ?? 50);
        (_config.MinLevel, _config.JoinType) = (_MinLevel?.GetCurrentAmount() ?? 1, _JoinType?.GetCurrentIndex() ?? 0);
        _config.CanJoin = _CanJoin?.GetCurrentIndex() == 0;

        // An empty field gives null rather than an empty string, as does a field the page doesn't
        // have.
        static string? Read(TextInputController? field) => field?.GetCurrentText() is { Length: > 0 } text ? text : null;
    }

    private void Search(SearchGuildQuery query, bool tellIfNothingFound)
    {
        // Kept before the answer is known, so a repeat after a failure asks for the same thing.
        lastQuery = query;
        Clan.SearchGuild(query, (error, guilds) =>
        {
            hasFailed = error != null;
            // The answer can arrive after the page is gone, when its list may no longer be
            // touched.
            if (Destroyed)
                return;
            // An error, a null answer and an empty one all clear the list, so old results don't
            // stay beside a new query.
            _GuildsList.Init(guilds is { Count: > 0 } ? new() { PlayersGuild = Clan.CurrentGuild, GuildsList = guilds } : null);
            // Only a search the player started reports that nothing was found; automatic repeats
            // stay quiet, and an error is not taken for an empty result.
            if (error == null && guilds is not { Count: > 0 } && tellIfNothingFound)
                GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_GUILD_NONE_FOUND"));
        });
    }
}
