using System.Numerics;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The bubble under a top bar counter: header, text and an optional button. It is as high as its content.</summary>
public abstract class TopBarTooltipBase<TConfig> : UIComponentBase, ITooltipObject where TConfig : TopBarTooltipSource
{
    /// <summary>From the counter's centre to the bubble's upper edge.</summary>
    public Vector2 TooltipOffset;

    [Stored] protected ButtonBaseController? _Button;
    [Stored] private Label? _HeaderText = null;
    [Stored] private Label? _BodyText = null;
    [Stored] private UIRect? _Arrow = null;

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        if (config is TConfig own)
            Init(own);
        GetOrAdd<CopyRectComponent>().CopyRect(loadCompleted);
    }

    public Vector2 GetOffsetVector() => TooltipOffset - new Vector2(0, Rect.Size.Y / 2);

    public UIRect GetTooltipRectTransform() => Rect;

    /// <summary>Keeps the arrow on the counter when the screen's edge has pushed the bubble aside.</summary>
    public void PositionTooltipAfterLoad()
    {
        if (_Arrow != null && ServiceLocator.Get<ITooltipProvider>() is GlobalTooltipManager manager)
            _Arrow.Position = _Arrow.Position with { X = manager.GetXOffset() };
    }

    public virtual void Init(TConfig config)
    {
        SetHeaderText(config.HeaderTextLocId);
        SetBodyText(config.BodyTextLocId);
    }

    public void SetHeaderText(string id) => _HeaderText.SafeSetText(LocalizeText(id));

    public void SetBodyText(string id) => _BodyText.SafeSetText(LocalizeText(id));

    /// <summary>The button is disabled on screens that keep the player in place.</summary>
    protected void SetButton(bool isShown, string textId, ButtonState state)
    {
        _Button.SafeSetActive(isShown);
        if (!isShown)
            return;
        _Button?.SetText(LocalizeText(textId));
        _Button?.SetState(TopBarMainMenuButton.IsNavigationLocked ? ButtonState.DISABLED : state);
    }
}
