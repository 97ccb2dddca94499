using Brask.Client;
using Brask.Client.Model;
using Engine;
using static Brask.Sarvik.UI.GuildBannerEditController;

namespace Brask.Sarvik.UI;

/// <summary>Draws a clan's banner from three tinted layers: shape, detail and icon.</summary>
public sealed class GuildBannerController : UIComponentBase
{
    /// <summary>Compared by value; <c>with</c> copies it.</summary>
    public sealed record Config
    {
        public string? IconImage;

        /// <summary>Always equal to <see cref="BackgroundImage"/>, which is the one that is drawn.</summary>
        public string? ForegroundImage;
        public string? BackgroundImage;
        public Color IconColor;
        public Color PrimaryColor;
        public Color SecondayColor;
    }

    private static readonly Color blue = new(0, 0, 1), red = new(1, 0, 0);

    [Stored] private Image? _Icon = null;
    [Stored] private Image? _Banner = null;
    [Stored] private Image? _Detail = null;

    public static string? GetDefaultGuildIcon() => GameConstants.GetString(Const.GUILD_ICON_DEFAULT);

    public static string? GetDefaultGuildBanner() => GameConstants.GetString(Const.GUILD_BANNER_DEFAULT);

    /// <summary>The banner of a clan that is about to be founded.</summary>
    public static Config GetDefaultBannerConfig() => new()
    {
        IconImage = GetDefaultGuildIcon(),
        ForegroundImage = GetDefaultGuildBanner(),
        BackgroundImage = GetDefaultGuildBanner(),
        IconColor = GetDefaultColor(ColorArea.Icon),
        PrimaryColor = GetDefaultColor(ColorArea.Shape),
        SecondayColor = GetDefaultColor(ColorArea.Detail),
    };

    public static Config GetBannerConfigFromGuild(Guild guild) =>
        Parse(guild.Icon, guild.IconShape, guild.IconColor, guild.PrimaryColor, guild.SecondaryColor);

    public static Config GetBannerFromUserInfo(UserInfo user) =>
        Parse(user.GuildIcon, user.GuildBanner, user.GuildIconColor, user.GuildPrimaryColor, user.GuildSecondaryColor);

    /// <summary>Shape ids of four parts, such as "guild_bg_flag_2", share the image of "guild_bg_flag" and differ in their detail.</summary>
    public static string GetShapeImageName(string shapeId) => shapeId.Count('_') >= 3 ? shapeId[..^2] : shapeId;

    /// <param name="callback">Always called; the banner is null or destroyed if the load failed or the container is gone.</param>
    public static void LoadGuildBannerAsync(Transform container, Config config, Action<GuildBannerController?>? callback = null) =>
        UIPrefabsManager.LoadAsync<GuildBannerController>(Const.GUILD_BANNER_PREFAB, instantiate: true, banner =>
        {
            if (container.Object.Live() == null)
            {
                banner?.Object.DestroyNow();
            }
            else if (banner != null)
            {
                banner.Init(config);
                UIUtility.ExpandToParent(container, banner.Rect);
            }
            callback?.Invoke(banner);
        });

    /// <summary>A sprite that can't be loaded leaves the layer invisible.</summary>
    public static void SetSprite(Image? image, string path, Color color)
    {
        if (image == null)
            return;
        image.Sprite = UIPrefabsManager.LoadSprite(path);
        image.Color = color.WithAlpha(image.Sprite != null ? 1 : 0);
    }

    public void Init(Config config)
    {
        string icon = string.IsNullOrEmpty(config.IconImage) ? Const.GUILD_ICON_NONE : config.IconImage;
        string shape = string.IsNullOrEmpty(config.BackgroundImage) ? Const.GUILD_BANNER_NONE : config.BackgroundImage;
        SetSprite(_Icon, Const.GUILDS_ICONS_DIR + "Icon/" + icon, config.IconColor);
        SetSprite(_Banner, Const.GUILDS_ICONS_DIR + "Shape/" + GetShapeImageName(shape), config.PrimaryColor);
        SetSprite(_Detail, Const.GUILDS_ICONS_DIR + "Detail/" + shape, config.SecondayColor);
    }

    private static Color GetDefaultColor(ColorArea area) =>
        ColorUtil.HexToEngineColor(UIColorsHelper.GetBannerColorsForArea(area)?.FirstOrDefault(), Color.White);

    private static Config Parse(string icon, string shape, string iconColor, string primaryColor, string secondaryColor) => new()
    {
        IconImage = icon,
        ForegroundImage = shape,
        BackgroundImage = shape,
        IconColor = ColorUtil.HexToEngineColor(iconColor, Color.White),
        PrimaryColor = ColorUtil.HexToEngineColor(primaryColor, blue),
        SecondayColor = ColorUtil.HexToEngineColor(secondaryColor, red),
    };
}
