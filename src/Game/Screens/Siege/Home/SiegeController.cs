/*
 * Fills the siege home from the siege manager and the player's stats, and hands over to the search
 * for an opponent. OnCreate subscribes to events, OnStart draws the page once with Init and then
 * resumes a waiting search. Later events run Init again or redraw just the talents or the party,
 * so these methods have to bear repetition. The refresh widget comes from outside through
 * SetRefreshWidget and may be missing whenever Init runs.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The first page of the siege home: the player's league and party, and the way to the next castle.</summary>
public sealed partial class SiegeController : UIComponentBase
{
    [Stored] private Label InfluenceText = null!;
    [Stored] private Label GloryText = null!;
    [Stored] private Label LeagueName = null!;
    [Stored] private Label RankText = null!;
    [Stored] private ButtonBaseController FindOpponentButton = null!;
    [Stored] private UICharacterPartyView CharacterPartyView = null!;
    [Stored] private UISiegeAttackSkillsController SiegeSkillsController = null!;
    [Stored] private Image? LeagueIcon = null;
    [Stored] private TimerWidgetController Timer = null!;

    private TopBarRefreshWidgetController? refreshWidget;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>
    /// Init needs the stats to be loaded: the null check is waived here, unlike in Season.
    /// </summary>
    private static UserStat PlayerStat => ServiceLocator.Require<IUserStatProvider>().UserStat!;

    private static double Now => ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    /// <summary>
    /// While no time of ranking is known, RankTime isn't above 0 and the present moment stands in.
    /// </summary>
    private static double LastRefresh => Sieges.RankTime > 0 ? Sieges.RankTime : Now;

    /// <summary>
    /// Both prices come from the game data, with 1 energy and 500 coins passed as defaults.
    /// </summary>
    private int EnergyPrice => Gamedata.Constants.GetIntConstant("siege_energy_cost", 1);

    private int CoinPrice => Gamedata.Constants.GetIntConstant("siege_find_opponent_cost", 500);

    /// <param name="onClickRefresh">Asks the server for the current ranks.</param>
    public void SetRefreshWidget(TopBarRefreshWidgetController? widget, Action onClickRefresh)
    {
        refreshWidget = widget;
        widget?.Init(LastRefresh, LocalizeText("ID_SIEGE_RANKINGS_UPDATED"), onClickRefresh);
    }

    [Handler]
    public void OnChangePartyClick() => PartyManagementMode.ShowPartyMode(new());

    [Handler]
    public void OnClickLeagueIcon() => WindowsManager.Open(Const.SIEGE_REWARDS_POPUP_PREFAB, UILayer.POPUP);

    /// <summary>
    /// A new season or siege state touches the whole page, whereas talents and party have a cheaper
    /// redraw of their own.
    /// </summary>
    protected override void OnCreate()
    {
        Listen(SiegeManager.SEASON_END_EVENT_ID, Init);
        Listen(SiegeManager.SIEGE_UPDATED_EVENT_ID, Init);
        Listen(SiegeManager.SIEGE_TALENTS_UPDATED_EVENT_ID, RefreshTalentWidget);
        Listen(GameEventsConstants.ON_PARTY_UPDATED, ShowParty);
    }

    protected override void OnStart()
    {
        Init();
        // Follows Init, so that the opponent's window opens over a page that is already filled.
        ResumeSearch();
    }

    private void Init()
    {
        GloryText.Text = GameCurrency.GetFormattedUserCurrency(GameCurrency.Type.PvpCurrency, includeIcon: true);
        InfluenceText.Text = Const.INLINE_ICON_TROPHY + GameCurrency.FormatCurrencyValue(PlayerStat.Influences);
        SetLeague();
        ShowParty();
        SiegeSkillsController.Initialize();
        Timer.Init(Sieges.SeasonEndTime, null, LocalizeText("ID_POD_FLOOR_INFO_TIME_TEXT_FORMAT"));
        // The widget belongs to the top bar and may be gone or not yet set; the page is drawn
        // regardless.
        refreshWidget.Live()?.UpdateLastRefreshed(LastRefresh);
    }

    private void ShowParty() => CharacterPartyView.Init(levelData: null);

    private void RefreshTalentWidget() => SiegeSkillsController.RefreshWidget();

    private void SetLeague()
    {
        int rank = Sieges.Rank;
        // A rank of 0 means none, so the label is hidden, though its text is still set.
        RankText.Object.Active = rank > 0;
        RankText.Text = LocalizeText("ID_GLOBAL_CURRENT_RANK_FORMAT", rank);
        // When no league fits influence and rank, the former icon and name stay.
        if (Gamedata.CastleSiegeRankings.GetLeagueForScores(PlayerStat.Influences, rank) is not { } league)
            return;
        LeagueIcon?.Sprite = UIPrefabsManager.LoadSprite(Const.SIEGE_LEAGUE_ICONS_DIR + league.Icon);
        LeagueName.Text = LocalizeText(league.Name);
    }
}
