using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A shape with its detail, or an icon, in plain colours.</summary>
public sealed class GuildBannerIconSelectionCell : ScrollViewCell
{
    public sealed class Config
    {
        public GuildBannerIconSelectionController.Type IconType;
        public string IconId = "";

        /// <summary>Null for a cell that only shows the choice.</summary>
        public Action<string>? onClickBadge;
    }

    [Stored] private Image _Icon = null!;
    [Stored] private Image _SecondaryIcon = null!;

    private Config _config = new();

    public string GetIconId() => _config.IconId;

    public void Init(Config config)
    {
        _config = config;
        bool isShape = config.IconType == GuildBannerIconSelectionController.Type.Shape;
        _Icon.Sprite = UIPrefabsManager.LoadSprite(Const.GUILDS_ICONS_DIR
            + (isShape ? "Shape/" + GuildBannerController.GetShapeImageName(config.IconId) : "Icon/" + config.IconId));
        // Icons fill only the middle of their sprites.
        _Icon.Rect.LocalScale = System.Numerics.Vector3.One * (isShape ? 1 : 1.7f);
        _SecondaryIcon.Object.Active = isShape;
        if (isShape)
            _SecondaryIcon.Sprite = UIPrefabsManager.LoadSprite(Const.GUILDS_ICONS_DIR + "Detail/" + config.IconId);
    }

    [Handler]
    public void OnClickBadge() => _config.onClickBadge?.Invoke(_config.IconId);
}
