/*
 * Fills one line with a clan's name, tag and banner, taken from the clan itself or from a player's
 * data. Texts are set at once, while the banner is loaded on the first request and then redrawn
 * for later clans.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A clan's name, tag and banner in one line.</summary>
public sealed class GuildInfoWidget : UIComponentBase
{
    [Stored] private Label? _Name = null;
    [Stored] private Label? _Tag = null;
    [Stored] private Transform? _BannerContainer = null;

    private GuildBannerController? banner;
    private GuildBannerController.Config? bannerConfig;

    public void Init(Guild guild)
    {
        SetInfo(guild.Name, guild.Tag);
        SetBanner(GuildBannerController.GetBannerConfigFromGuild(guild));
    }

    /// <summary>
    /// Null leaves the line as it was. A player's data supplies no tag here, so the tag is emptied.
    /// </summary>
    public void Init(UserInfo? userInfo)
    {
        if (userInfo == null)
            return;
        SetInfo(userInfo.GuildName, "");
        SetBanner(GuildBannerController.GetBannerFromUserInfo(userInfo));
    }

    public void SetInfo(string? name, string tag)
    {
        _Name.SafeSetText(string.IsNullOrEmpty(name) ? LocalizeText("ID_NO_GUILD") : name);
        _Tag.SafeSetText(tag);
    }

    public void SetBanner(GuildBannerController.Config config)
    {
        // An earlier configuration means that loading has already been requested, so a second
        // banner is never loaded. If clan B follows clan A during loading, ShowBanner gets null
        // and draws nothing yet; when the load ends, it draws B from bannerConfig.
        bool isRequested = bannerConfig != null;
        bannerConfig = config;
        if (isRequested)
            ShowBanner(banner);
        else if (_BannerContainer != null)
            GuildBannerController.LoadGuildBannerAsync(_BannerContainer, config, ShowBanner);
    }

    /// <summary>A list may have given the line another clan while its banner was loading.</summary>
    private void ShowBanner(GuildBannerController? loaded)
    {
        // A failed or destroyed banner becomes null here, so the redraw is skipped.
        banner = loaded.Live();
        if (bannerConfig != null)
            banner?.Init(bannerConfig);
    }
}
