namespace Brask.Sarvik.UI;

/// <summary>A player or a clan in the ranking of a contest.</summary>
public sealed class QuestLeaderboardListCell : LeaderboardListBaseCell
{
    public new sealed class Config : LeaderboardListBaseCell.Config
    {
        /// <summary>Set for a clan's row.</summary>
        public string GuildId = "";

        public Config() => ScoreFormat = "{0:N0}";
    }

    public override void OnClick()
    {
        if (_config is Config { GuildId: { Length: > 0 } guildId })
            WindowsManager.Open<GuildInfoPopupController>(Const.GUILD_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(guildId, inCombat: false);
        else
            base.OnClick();
    }

    protected override void InternalInit(LeaderboardListBaseCell.Config config)
    {
        base.InternalInit(config);
        ShowSubName(config is not Config { GuildId: not "" });
    }
}
