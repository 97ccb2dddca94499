using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>In the party window: the level's enemies, who comes along against them, and how hard they will be for the party.</summary>
public sealed class CampaignEnemyInfoWidget : UIComponentBase, IPartySelectionWidgetObject
{
    public sealed class Config
    {
        public ChapterLevelData? LevelData;

        /// <summary>Where the borrowed hero was chosen.</summary>
        public SupportMercenaryWidgetController? Support;
    }

    [Stored] private Label? _EnemyMightText = null;
    [Stored] private CharacterInfoWidgetList? _EnemyPartyWidget = null;
    [Stored] private SceneObject? _SupportHero = null;
    [Stored] private Label? _SupportHeroName = null;

    /// <summary>From too hard to easy.</summary>
    [Stored] private List<SceneObject> _DifficultyIndicators = [];

    private Config? _config;

    public void InitPartyManagementWidgetObject(object? config, Action loadCompleted)
    {
        if (config is not Config shown)
        {
            LogManager.LogError("Config is not the right type; returning.", LogChannel.UI);
            return;
        }
        Init(shown);
        // The clan's heroes may still be on their way.
        shown.Support?.OnChosen = ShowSupport;
        loadCompleted();
    }

    public void RefreshWidget() => Init(_config);

    public void Init(Config? config)
    {
        if (config?.LevelData is not { } level)
            return;
        _config = config;
        _EnemyPartyWidget?.ShowEnemies(level);
        _EnemyMightText?.Text = $"{Const.INLINE_ICON_MIGHT}{MightUtility.CalculateRecommendedMight(level, forceCalc: false):N0}";
        var party = ServiceLocator.Require<CharacterCardContextProvider>().PartyProvider?.GetCurrentParty(includeEmpty: false) ?? [];
        ShowSupport();
        SetDifficulty(GetDifficultyBand(
            MightUtility.GetMight([.. party.OfType<UserMercenary>()]),
            level.RecommendedMight,
            Gamedata.Constants.GetIntListConstant(Const.ENEMY_DIFFICULTY_RANGES) ?? []));
    }

    /// <param name="bounds">The bands' upper bounds, in percent of the recommended might.</param>
    /// <returns>The number of bounds that the party reaches.</returns>
    public static int GetDifficultyBand(int partyMight, int recommendedMight, IReadOnlyList<int> bounds)
    {
        double percent = 100.0 * partyMight / Math.Max(1, recommendedMight);
        return bounds.TakeWhile(bound => percent >= bound).Count();
    }

    public void SetDifficulty(int difficulty)
    {
        foreach (var (index, indicator) in _DifficultyIndicators.Index())
            indicator.Active = index == difficulty;
    }

    private void ShowSupport()
    {
        string? name = _config?.Support?.GetSupportMercenaryName();
        _SupportHero.SafeSetActive(name != null);
        _SupportHeroName.SafeSetText(name ?? "");
    }

    protected override void OnCreate() => Listen(GameEventsConstants.ON_PARTY_UPDATED, RefreshWidget);
}
