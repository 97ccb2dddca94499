using System.Numerics;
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

    /// <summary>Lets the detail stand out. Icons keep their colours.</summary>
    [Stored] private Color _ShapeColor = Color.White;

    private Config _config = new();

    public string GetIconId() => _config.IconId;

    public void Init(Config config)
    {
        _config = config;
        Get<Control>()?.Enabled = config.onClickBadge != null;
        bool isShape = config.IconType == GuildBannerIconSelectionController.Type.Shape;
        _Icon.Sprite = UIPrefabsManager.LoadSprite(Const.GUILDS_ICONS_DIR
            + (isShape ? "Shape/" + GuildBannerController.GetShapeImageName(config.IconId) : "Icon/" + config.IconId));
        _Icon.Color = isShape ? _ShapeColor : Color.White;

        // Icons fill only the middle of their sprites.
        _Icon.Rect.LocalScale = Vector3.One * (isShape ? 1 : 1.7f);
        _SecondaryIcon.Object.Active = isShape;
        if (isShape)
            _SecondaryIcon.Sprite = UIPrefabsManager.LoadSprite(Const.GUILDS_ICONS_DIR + "Detail/" + config.IconId);
    }

    [Handler]
    public void OnClickBadge() => _config.onClickBadge?.Invoke(_config.IconId);
}
