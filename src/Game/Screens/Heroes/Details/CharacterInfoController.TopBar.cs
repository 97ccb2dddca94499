/*
 * Sets up the top bar, which the screens share, for the hero in front, and puts it back when the
 * window is destroyed. SetupTopBar writes title, might, padlock and sale button, and runs again
 * after an upgrade. ReleaseTopBar undoes the hidden widgets, the disabled look and the padlock's
 * callback.
 */
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// The top bar: name, might, lock and sale.
public sealed partial class CharacterInfoController
{
    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        // The hero is read at the tap, so the sale concerns the one shown by then.
        UseTopBarButton(WidgetType.SellButton, () => HeroSale.Start(_userMercenary, Const.DISENCHANT_MERCENARY_PREFAB));
        SetupTopBar();
    }

    public void SetTopBarMight()
    {
        if (!IsIdol && _userMercenary != null)
            _topBar.Live()?.SetWidgetText(WidgetType.Might, GameCurrency.FormatCurrencyValue(MightUtility.GetMight(_userMercenary, null)));
    }

    protected override void OnDestroy()
    {
        ReleaseTopBar();
        // An upgrade that was under way has hidden the bar, which all screens share.
        SetTopBarVisible(true);
        base.OnDestroy();
    }

    private void SetupTopBar()
    {
        if (_userMercenary is not { } hero || _topBar.Live() is not { } topBar)
            return;
        topBar.SetWidgetText(WidgetType.Title, LocalizeText(_mercData?.LocalizationName ?? ""));
        // Set for both cases, since the shared bar may come in either state.
        topBar.GetWidgetInstance<Component>(WidgetType.Might).SafeSetActive(!IsIdol);
        SetTopBarMight();
        if (topBar.GetWidgetInstance<TopBarLockController>(WidgetType.LockButton) is { } padlock)
        {
            padlock.Object.Active = _isOwner && !IsIdol;
            padlock.SetLock(hero.Locked);
            padlock.RegisterOnChange(OnLockChanged);
        }
        if (topBar.GetWidgetInstance<ButtonBaseController>(WidgetType.SellButton) is { } sell)
        {
            sell.Object.Active = _isOwner;
            sell.LooksDisabled = !HeroSale.IsAllowed(hero);
        }
    }

    /// <summary>The next screen gets these widgets as this one leaves them.</summary>
    private void ReleaseTopBar()
    {
        if (_topBar.Live() is not { } topBar)
            return;
        // Without this the padlock would go on calling a window that is gone.
        topBar.GetWidgetInstance<TopBarLockController>(WidgetType.LockButton, checkCached: true)?.RegisterOnChange(null);
        topBar.GetWidgetInstance<ButtonBaseController>(WidgetType.SellButton, checkCached: true)?.LooksDisabled = false;
        foreach (var type in (WidgetType[])[WidgetType.Might, WidgetType.LockButton, WidgetType.SellButton])
            topBar.GetWidgetInstance<Component>(type, checkCached: true).SafeSetActive(true);
    }

    private void OnLockChanged(bool locked)
    {
        // Only a real change marks the hero as changed; a report of the state it already has is
        // dropped.
        if (_userMercenary is { } hero && hero.Locked != locked)
            (hero.Locked, hero.HasChanged) = (locked, true);
    }
}
