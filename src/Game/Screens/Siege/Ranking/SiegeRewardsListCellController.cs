/*
 * Fills one row of the league list from a config that SiegeRewardsListController builds: name,
 * required influence, rank limit, icon and season rewards. The row works nothing out about the
 * player, because the controller has already decided whether it is highlighted.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A siege league: what it takes to be in it, and what it pays at the season's end.</summary>
public sealed class SiegeRewardsListCellController : ScrollViewCell
{
    public sealed class Config
    {
        public required CastleSiegeRankingsData RankingData;

        /// <summary>It is the player's league.</summary>
        public bool Highlight;
    }

    private const string TEXT_FORMAT_RANKED = "ID_GLOBAL_RANK_FORMAT";

    [Stored] private Image? LeagueIcon = null;
    [Stored] private Label HeaderText = null!;
    [Stored] private Label TrophyText = null!;
    [Stored] private Label RankText = null!;
    [Stored] private UIItemRewardListView ItemRewardListView = null!;
    [Stored] private SceneObject Highlight = null!;

    public void Init(Config config)
    {
        var league = config.RankingData;
        HeaderText.Text = LocalizeText(league.Name);
        TrophyText.Text = $"{Const.INLINE_ICON_TROPHY}{league.InfluenceRequired}";
        // A limit below 1 counts as none and empties the text, so a league with 0 shows only its
        // influence, while one with 100 also shows the formatted rank.
        RankText.Text = league.RankLimit < 1 ? "" : LocalizeText(TEXT_FORMAT_RANKED, league.RankLimit);
        LeagueIcon?.Sprite = UIPrefabsManager.LoadSprite(Const.SIEGE_LEAGUE_ICONS_DIR + league.Icon);
        Highlight.Active = config.Highlight;
        ItemRewardListView.Init(league.SeasonRewards);
    }
}
