/*
 * Builds the paths of templates by joining a folder constant with a template's name. The compiler
 * does the joining, so a changed folder value reaches the paths below it at the next build. The
 * folders end in a slash, so the names start without one, and the paths carry no .prefab ending.
 * The constants say guild where the paths say clan, so a search has to try both words.
 */
namespace Brask.Sarvik;

// Templates of clans, chat, mail, news and help.
public static partial class Const
{
    /// <summary>
    /// Folder and template share a name, which makes the path Sarvik/11.0_Clans/11.0_Clans.
    /// </summary>
    public const string GUILD_MAIN_SCREEN_PREFAB = GUILDS_DIR + "11.0_Clans";
    public const string GUILD_EDIT_INFO_SCREEN_PREFAB = GUILDS_DIR + "11.1_EditClanInfo";
    public const string GUILD_INFO_POPUP_PREFAB = GUILDS_DIR + "11.0_ClanInfoPopup";
    public const string GUILD_CELL_DEFAULT_PREFAB = GUILDS_DIR + "ClanCell";
    public const string PLAYER_CELL_DEFAULT_PREFAB = GUILDS_DIR + "PlayerListCell";
    public const string SELECT_LOCATION_POPUP_PREFAB = GUILDS_DIR + "11.1.2_SelectRegion";
    public const string SELECT_LOCATION_CELL_PREFAB = GUILDS_DIR + "RegionCell";
    public const string GUILD_BANNER_PREFAB = GUILDS_DIR + "ClanBanner";
    public const string PLAYER_INFO_POPUP_PREFAB = GUILDS_DIR + "11.0_PlayerInfo";
    public const string PLAYER_INFO_MERCENARY_CELL_PREFAB = GUILDS_DIR + "PlayerInfoMercenaryCell";
    public const string PLAYER_INFO_STAT_PREFAB = GUILDS_DIR + "PlayerInfoStatWidget";
    public const string GUILDS_BADGE_CELL_PREFAB = GUILDS_DIR + "ClanBannerIconCell";
    public const string GUILDS_SELECT_BADGE_POPUP_PREFAB = GUILDS_DIR + "11.0_SelectBadge";
    public const string GUILDS_COLOR_BUTTON_PREFAB = GUILDS_DIR + "ColorButton";
    public const string GUILD_SET_RANK_POPUP_PREFAB = GUILDS_DIR + "11.5.1_SetRank";
    public const string GUILD_KICK_LEAVE_POPUP_PREFAB = GUILDS_DIR + "11.5.2_KickLeave";

    /// <summary>
    /// Lies in the folder of the tabs, as Sarvik/11.0_Clans/ClanTabs/11.0_ClanInfo.
    /// GUILD_INFO_POPUP_PREFAB is a different template with a similar name.
    /// </summary>
    public const string GUILD_INFO_PREFAB = GUILD_TABS_DIR + "11.0_ClanInfo";

    /// <summary>
    /// Joining counts as positive here, and being kicked or leaving as negative.
    /// </summary>
    public const string GUILD_FEED_CELL_POSITIVE_NOTIFICATION_PREFAB = GUILD_FEED_CELL_DIR + "ClanFeedJoinCell";
    public const string GUILD_FEED_CELL_NEGATIVE_NOTIFICATION_PREFAB = GUILD_FEED_CELL_DIR + "ClanFeedKickedLeftCell";
    public const string GUILD_FEED_CELL_JOIN_REQUEST_PREFAB = GUILD_FEED_CELL_DIR + "ClanFeedRequestJoinCell";
    public const string GUILD_FEED_CELL_HELP_REQUEST_PREFAB = GUILD_FEED_CELL_DIR + "ClanFeedHelpCell";
    public const string GUILD_FEED_CELL_PLAYER_ACTION_PREFAB = GUILD_FEED_CELL_DIR + "ClanFeedFoundCell";
    /// <summary>
    /// A template's path like its neighbours, though the constant lacks their _PREFAB ending.
    /// </summary>
    public const string GUILD_FEED_CELL_PLAYER_LEVEL_UP = GUILD_FEED_CELL_DIR + "ClanFeedLevelUp";

    public const string CHAT_SCREEN_PREFAB = CHAT_DIR + "15.0_GlobalChat";
    public const string CHAT_COMBAT_SCREEN_PREFAB = CHAT_DIR + "15.0_GlobalChatCombat";
    /// <summary>
    /// The base cell is the template with Debug in its name, separate from the cells for the local
    /// user and for other users.
    /// </summary>
    public const string CHAT_CELL_BASE_PREFAB = CHAT_DIR + "DebugChatCell";
    public const string CHAT_CELL_LOCAL_USER_PREFAB = CHAT_DIR + "ChatCellPlayer";
    public const string CHAT_CELL_USER_PREFAB = CHAT_DIR + "ChatCell";
    /// <summary>
    /// Positive and negative notices give the same path, so a visible difference between them has
    /// to come from what fills the cell and not from the choice of template.
    /// </summary>
    public const string CHAT_CELL_NOTIFICATION_POSITIVE_PREFAB = CHAT_DIR + "ChatNotificationCell";
    public const string CHAT_CELL_NOTIFICATION_NEGATIVE_PREFAB = CHAT_DIR + "ChatNotificationCell";
    public const string CHAT_CELL_NEW_MESSAGE_PREFAB = CHAT_DIR + "ChatNotificationNewMessages";
    public const string BLOCKED_PLAYERS_WINDOW_PREFAB = CHAT_DIR + "15.5_BlockedUsers";
    public const string BLOCKED_PLAYERS_CELL_PREFAB = CHAT_DIR + "BlockCell";

    public const string MAILBOX_SCREEN_PREFAB = MAILBOX_DIR + "16.0_Mailbox";
    public const string MAILBOX_CELL_PREFAB = MAILBOX_DIR + "MailCell";
    public const string MAIL_MESSAGE_SCREEN_PREFAB = MAILBOX_DIR + "16.1_MailboxMessage";

    public const string NEWS_POPUP_PREFAB = NEWS_DIR + "9.0_MOTD";

    /// <summary>
    /// The ending _V2 belongs to the template's name and has to stay in the path.
    /// </summary>
    public const string HELP_WINDOW_PREFAB = HELP_DIR + "24.0_Help_V2";
    public const string HELP_CATEGORY_SIDE_BUTTON = HELP_DIR + "HelpBtnSideNav";
    public const string HELP_TAB_PREFAB = HELP_DIR + "HelpTab";
    public const string HELP_SECTION_PREFAB = HELP_DIR + "HelpSection";
}
