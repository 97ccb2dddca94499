/*
 * Shows the rank, league and rewards of a finished season from a ready-made config, and offers
 * ways on to the rankings and the mailbox. Init only displays: the caller decides beforehand
 * whether the reward letter is still waiting, and that choice drives the mailbox button and the
 * taken text.
 */
using Brask.Client;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The result of an ended siege season, or that the player stayed at home.</summary>
public sealed class SiegeSeasonEndWindowController : SarvikWindowController
{
    public sealed class Config
    {
        public int Ranking;

        /// <summary>The text id of the league's name.</summary>
        public string League = "";
        public string IconPath = "";
        public List<IConsumable> Rewards = [];

        /// <summary>The letter with the rewards is still in the mailbox.</summary>
        public bool IsLetterWaiting;
    }

    [Stored] private Label? RankingText = null;
    [Stored] private Label? LeagueText = null;
    [Stored] private UIItemRewardListView? RewardsList = null;
    [Stored] private Image? Image = null;
    [Stored] private SceneObject? MailboxButton = null;
    [Stored] private SceneObject? TakenText = null;

    public void Init(Config config)
    {
        RankingText.SafeSetText(LocalizeText("ID_RANK_POSITION_TEXT", RecordContext.Current.LocalizeOrdinal(config.Ranking)));
        LeagueText.SafeSetText(LocalizeText("ID_LEAGUE_RANKING_TEXT", LocalizeText(config.League)));
        // If no sprite loads for the path, the image keeps the one it has.
        Image?.Sprite = UIPrefabsManager.LoadSprite(config.IconPath) ?? Image.Sprite;
        RewardsList?.Init(config.Rewards, null);
        MailboxButton.SafeSetActive(config.IsLetterWaiting);
        // With a letter waiting, only the button shows. Without one, three rewards bring up the
        // text, and an empty list leaves both hidden.
        TakenText.SafeSetActive(!config.IsLetterWaiting && config.Rewards.Count > 0);
    }

    /// <summary>
    /// The part after the colon becomes "Previous", an enum name of the kind that
    /// SiegeLeaderboardListController.SetTabsWidget parses as its default tab.
    /// </summary>
    [Handler]
    public void GoToLeaderBoards() => SarvikFeatureNavigation.GoToFeature(
        SarvikFeatureNavigation.Feature.CastleSiege,
        $"{SiegeMainTabsController.TabName.Leaderboards}:{SiegeLeaderboardListController.RankingType.Previous}",
        closeAllWindows: true);

    [Handler]
    public void GoToMailbox() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Mailbox, null, closeAllWindows: true);
}
