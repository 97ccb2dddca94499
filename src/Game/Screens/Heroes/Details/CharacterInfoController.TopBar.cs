using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// The top bar: name, might, lock and sale.
public sealed partial class CharacterInfoController
{
    private ButtonBaseController? _sellButton;

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        SetupTopBar();
    }

    public void SetTopBarMight()
    {
        if (!IsIdol && _userMercenary != null)
            _topBar.Live()?.SetWidgetText(WidgetType.Might, MightUtility.GetMight(_userMercenary, null));
    }

    protected override void OnDestroy()
    {
        ReleaseTopBar();
        // An upgrade that was under way has hidden the bar, which all screens share.
        SetTopBarVisible(true);
    }

    private void SetupTopBar()
    {
        if (_userMercenary is not { } hero || _topBar.Live() is not { } topBar)
            return;
        ReleaseTopBar();
        topBar.SetWidgetText(WidgetType.Title, LocalizeText(_mercData?.GetLocalizedName() ?? ""));
        topBar.GetWidgetInstance<Component>(WidgetType.Might).SafeSetActive(!IsIdol);
        SetTopBarMight();
        if (topBar.GetWidgetInstance<TopBarLockController>(WidgetType.LockButton) is { } padlock)
        {
            padlock.Object.Active = _isOwner && !IsIdol;
            padlock.SetLock(hero.Locked);
            padlock.RegisterOnChange(OnLockChanged);
        }
        _sellButton = topBar.GetWidgetInstance<ButtonBaseController>(WidgetType.SellButton);
        _sellButton.SafeSetActive(_isOwner);
        _sellButton?.onClick.Add(OnClickSell);
        _sellButton?.SetState(HeroSale.IsAllowed(hero) ? ButtonState.ACTIVE : ButtonState.DISABLED);
    }

    /// <summary>The widgets are shared with the other screens.</summary>
    private void ReleaseTopBar()
    {
        _sellButton.Live()?.onClick.Remove(OnClickSell);
        _sellButton = null;
        _topBar.Live()?.GetWidgetInstance<TopBarLockController>(WidgetType.LockButton, checkCached: true)?.RegisterOnChange(null);
    }

    private void OnLockChanged(bool locked)
    {
        if (_userMercenary is { } hero && hero.Locked != locked)
            (hero.Locked, hero.HasChanged) = (locked, true);
    }

    private void OnClickSell() => HeroSale.Start(_userMercenary, Const.DISENCHANT_MERCENARY_PREFAB);
}
