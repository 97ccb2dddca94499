/*
 * Writes the player's points and up to two ranks into labels, hiding the container of a rank whose
 * text is empty. The caller decides which ranks apply and passes finished texts.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The player's points in a contest, with his and his clan's ranks.</summary>
public sealed class QuestInfoLeaderboardsWidget : UIComponentBase
{
    public sealed class Config
    {
        public int TotalPoints;

        /// <summary>Empty: not shown. So is an empty <see cref="GuildRank"/>.</summary>
        public string GlobalRank = "";
        public string GuildRank = "";
    }

    /// <summary>
    /// These may be null, as a layout need not have them all; hence the Safe calls and the null
    /// check below.
    /// </summary>
    [Stored] private Label? TotalPointsText = null;
    [Stored] private SceneObject? GlobalRankContainer = null;
    [Stored] private Label? GlobalRankText = null;
    [Stored] private SceneObject? GuildRankContainer = null;
    [Stored] private Label? GuildRankText = null;

    public void Init(Config config)
    {
        TotalPointsText.SafeSetText($"{config.TotalPoints}");
        GlobalRankContainer.SafeSetActive(config.GlobalRank != "");
        GlobalRankText.SafeSetText(LocalizeText("ID_QUEST_INFO_LEADERBOARD_GLOBAL_RANK", config.GlobalRank));
        GuildRankContainer.SafeSetActive(config.GuildRank != "");
        GuildRankText.SafeSetText(LocalizeText("ID_QUEST_INFO_LEADERBOARD_GUILD_RANK", config.GuildRank));
        // Without a global rank, the clan rank stands alone and is aligned left.
        if (config.GlobalRank == "" && GuildRankText != null)
            GuildRankText.Align = Align.Left;
    }
}
