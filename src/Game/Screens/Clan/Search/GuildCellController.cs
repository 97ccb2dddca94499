using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A clan in a list. A click opens it.</summary>
public sealed class GuildCellController : ScrollViewCell
{
    public sealed class Config
    {
        public Guild? Guild;
    }

    [Stored] private GuildInfoWidget _GuildInfo = null!;
    [Stored] private Label _MemberCount = null!;
    [Stored] private Label _JoinType = null!;

    /// <summary>By <see cref="GuildTypes"/>, a tick and a lock; the last is for a player who waits for an answer.</summary>
    [Stored] private List<SceneObject> _JoinTypeIcons = [];

    private Guild? _guild;

    public void Init(Config config)
    {
        if ((_guild = config.Guild) is not { } guild)
            return;
        _GuildInfo.Init(guild);
        _MemberCount.Text = $"{guild.TotalUsers}/{Gamedata.Constants.FindByPK(Const.DATA_GUILD_MAX_MEMBERS)?.Value}";
        bool isLevelTooLow = guild.MinCastleLevel > (ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 1);
        _JoinType.Text = guild.HasAsked ? LocalizeText("ID_CLAN_KNOCKED")
            : isLevelTooLow ? LocalizeText("ID_PERK_LEVEL", guild.MinCastleLevel)
            : LocalizeText($"ID_GUILD_TYPE_{guild.GuildType}");
        int icon = guild.HasAsked ? _JoinTypeIcons.Count - 1 : (int)(isLevelTooLow ? GuildTypes.ASK_TO_JOIN : guild.GuildType);
        for (int i = 0; i < _JoinTypeIcons.Count; i++)
            _JoinTypeIcons[i].Active = i == icon;
    }

    /// <summary>The popup reads the clan anew: it may have changed or closed since the search.</summary>
    [Handler]
    public void OnClickGuild()
    {
        if (_guild != null)
            WindowsManager.Open<GuildInfoPopupController>(Const.GUILD_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(_guild.Id, inCombat: false);
    }
}
