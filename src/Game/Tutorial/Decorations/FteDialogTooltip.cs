using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Somebody says something about what the tutorial shows.</summary>
public sealed class FteDialogTooltip : UIComponentBase, ITooltipObject, ITooltipSurface
{
    private const string DefaultPortrait = Const.CHARACTER_ICONS_DIR + "icon_mercenary_default";

    // How near the tail comes to the corners of the box.
    private const float TailMargin = 80;

    // The box lies inside the tooltip's rectangle, so that it keeps clear of the screen's edge.
    private const float BoxMargin = 21;

    [Stored] private Vector2 _TooltipOffset = default;
    [Stored] private SceneObject _ImageContainer = null!;
    [Stored] private Image? _Presenter = null;
    [Stored] private SceneObject _TitleContainer = null!;
    [Stored] private Label _Title = null!;
    [Stored] private Label _Message = null!;
    [Stored] private UIRect Tail = null!;

    private UIRect? _rectTransform;
    private FteDialogConfig? _config;

    public void InitTooltipObject(object? config, Action loadCompleted) => Init(config as FteDialogConfig ?? new(), loadCompleted);

    public void Init(FteDialogConfig config, Action? onLoad)
    {
        _config = config;
        _TitleContainer.Active = config.Speaker != "";
        _Title.Text = LocalizeText(config.Speaker);
        _Message.Text = LocalizeText(config.Dialogue);
        SetImage(config.Image);
        onLoad?.Invoke();
    }

    public void SetImage(string path)
    {
        _ImageContainer.Active = path != "";
        if (path != "" && _Presenter is { } presenter)
            presenter.Sprite = UIPrefabsManager.LoadSpriteOrDefault(Const.CHARACTER_ICONS_DIR + path, DefaultPortrait);
    }

    public Vector2 GetOffsetVector() => _TooltipOffset + (_config == null ? Vector2.Zero : new(_config.XOffset, _config.YOffset));

    public UIRect GetTooltipRectTransform() => _rectTransform ??= Object.Rect!;

    /// <summary>The tail leaves the box on the side of the target, and the speaker looks there.</summary>
    public void PositionTooltipAfterLoad()
    {
        if (ServiceLocator.Get<ITooltipProvider>() is not GlobalTooltipManager tooltips)
            return;
        var toTarget = new Vector2(tooltips.GetXOffset(), tooltips.GetYOffset()) - GetOffsetVector();
        var room = GetTooltipRectTransform().Size / 2;
        float side = toTarget.Y < 0 ? -1 : 1;
        Tail.Position = new(Math.Clamp(toTarget.X, TailMargin - room.X, room.X - TailMargin), side * (room.Y - BoxMargin));
        Tail.LocalScale = new(toTarget.X < 0 ? -1 : 1, side, 1);
        // Portraits look to the left.
        _Presenter?.Transform.LocalScale = new(toTarget.X > _ImageContainer.Transform.LocalPosition.X ? -1 : 1, 1, 1);
    }
}
