/*
 * Fills a clan template from one Guild. Init writes the plain fields at once, while the leader's
 * name, the online count and the banner come later through callbacks. The methods share _guild,
 * the clan shown last: the two text callbacks compare it with the clan they asked for and drop an
 * outdated answer, and the banner callback reads it to draw the newest clan. Labels and containers
 * are optional, so a missing one is skipped, and its request is saved too.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Describes a clan. Each template picks the parts that it shows.</summary>
public sealed class GuildInfoGroupController : UIComponentBase
{
    private const int DEFAULT_MAX_MEMBERS = 30;

    [Stored] private Label? _GuildName = null;
    [Stored] private Label? _GuildTag = null;
    [Stored] private Label? _Description = null;
    [Stored] private Label? _LeaderName = null;
    [Stored] private Transform? _BannerContainer = null;
    [Stored] private Label? _Score = null;
    [Stored] private Label? _JoinType = null;
    [Stored] private Label? _RequiredTrophies = null;
    [Stored] private Label? _RequiredLevel = null;
    [Stored] private Label? _Region = null;
    [Stored] private Label? _Members = null;
    [Stored] private Label? _CreationDate = null;
    [Stored] private Label? _OnlineMembers = null;

    /// <summary>The line in which <see cref="_OnlineMembers"/> stands.</summary>
    [Stored] private SceneObject? _OnlineInfo = null;

    private Guild? _guild;
    private GuildBannerController? _banner;
    /// <summary>
    /// Set before the load starts and not cleared afterwards, so calling Init again while the
    /// banner is loading does not add a second one.
    /// </summary>
    private bool _isBannerRequested;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    public void Init(Guild guild)
    {
        // Must come before the Show methods: ShowBanner reads this field, and the callbacks
        // compare against it.
        _guild = guild;
        _GuildName.SafeSetText(guild.Name);
        _GuildTag.SafeSetText(guild.Tag);
        _Description.SafeSetText(guild.Message);
        _Score.SafeSetText(GameCurrency.FormatCurrencyValue(guild.Influence));
        // The value of GuildType becomes part of the text key, so a new type needs a text of its
        // own.
        _JoinType.SafeSetText(LocalizeText($"ID_GUILD_TYPE_{guild.GuildType}"));
        _Region.SafeSetText(guild.GetLocalizedRegion());
        // With 12 members and a limit of 30 this reads "12/30".
        _Members.SafeSetText($"{guild.TotalUsers}/{Gamedata.Constants.GetIntConstant(Const.DATA_GUILD_MAX_MEMBERS, DEFAULT_MAX_MEMBERS)}");
        _RequiredTrophies.SafeSetText(GameCurrency.FormatCurrencyValue(guild.MinInfluence));
        _RequiredLevel.SafeSetText($"{guild.MinCastleLevel}");
        _CreationDate.SafeSetText(guild.Created.ToString("d", ServiceLocator.Require<ICultureProvider>().GetCultureInfo()));
        ShowLeader(guild);
        ShowOnlineMembers(guild);
        ShowBanner();
    }

    private void ShowLeader(Guild guild)
    {
        // Cleared first, so that the previous clan's leader does not stand here during the
        // request, or when the clan names no leader.
        _LeaderName.SafeSetText("");
        if (_LeaderName == null || guild.Leader.Length == 0)
            return;
        Clan.GetGuildFeedUsersInfo([guild.Leader], (Client.ResponseError? _, List<UserInfo>? found) =>
        {
            // The error is not looked at: a null or empty list fails the pattern and the label
            // stays empty.
            if (_guild == guild && found is [var leader, ..])
                _LeaderName.SafeSetText(User.GetDisplayName(leader.Nickname) ?? "");
        });
    }

    /// <summary>Only one's own clan tells who is there.</summary>
    private void ShowOnlineMembers(Guild guild)
    {
        // Without a clan the left side is null, so a clan with an id does not count as the
        // player's own.
        bool isOwn = Clan.CurrentGuild?.Id == guild.Id;
        _OnlineInfo.SafeSetActive(isOwn);
        _OnlineMembers.SafeSetText("");
        if (_OnlineMembers == null || !isOwn)
            return;
        Clan.GetOnlineGuildMemberCount(count =>
        {
            if (_guild == guild)
                _OnlineMembers.SafeSetText(LocalizeText("ID_ONLINE_COUNT_FORMAT", count, guild.TotalUsers));
        });
    }

    private void ShowBanner()
    {
        // A live banner is only given the new clan's look. Otherwise one is loaded, unless a load
        // was already requested; then the callback below picks up the current _guild.
        if (_banner.Live() is { } banner)
        {
            banner.Init(GuildBannerController.GetBannerConfigFromGuild(_guild!));
        }
        else if (_BannerContainer != null && !_isBannerRequested)
        {
            _isBannerRequested = true;
            GuildBannerController.LoadGuildBannerAsync(_BannerContainer, GuildBannerController.GetBannerConfigFromGuild(_guild!), loaded =>
            {
                // Another clan may have come while the banner was loading.
                _banner = loaded;
                _banner.Live()?.Init(GuildBannerController.GetBannerConfigFromGuild(_guild!));
            });
        }
    }
}
