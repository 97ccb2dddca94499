/*
 * Shows a button with the number of active boosts and opens a tooltip that lists them. Enabling
 * the widget hides it and asks ModifiersManager for the boosts; the answer goes through
 * ShowBoosts, which rebuilds the cell configurations and reveals the button. The two events heard
 * from OnCreate on lead to later fetches, and only Refresh lets a fetch open the tooltip.
 * _modifierConfigs holds what was shown last, both for the tooltip and for telling which boosts
 * have ended.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Counts the active boosts and opens their list. The list also opens by itself when a boost ends.</summary>
public sealed class TopBarBoostButtonWidget : UIComponentBase
{
    [Stored] private SceneObject? _InactiveState = null;
    [Stored] private SceneObject? _NumberBackground = null;
    [Stored] private Label? _BoostNumberText = null;
    [Stored] private Button _Button = null!;
    [Stored] private OpacityGroup? _CanvasGroup = null;

    private List<TopbarBoostWidgetCell.Config> _modifierConfigs = [];

    [Handler]
    public void OnClick()
    {
        // Blocks a second press while the tooltip is open. The OnCloseTooltip callback below lifts
        // the block when the tooltip is destroyed.
        _Button.Interactable = false;
        var list = new BoostsTooltipWidget.Config
        {
            Configs = _modifierConfigs,
            OnCloseTooltip = () => _Button.Interactable = true,
            OriginalPosition = Transform.LocalPosition,
        };
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new() { ObjPrefab = Const.TOPBAR_BOOST_TOOL_TIP_PREFAB, ObjConfig = list, CloseOnTooltipTap = false },
            Transform.WorldPosition,
            UILayer.DIALOGUE,
            GlobalTooltipManager.TooltipPivot.TOPLEFT);
    }

    public void Refresh() => FetchBoosts(openIfEnded: true);

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_GLOBAL_MODIFIERS_UPDATED, Refresh);
        Listen(GameEventsConstants.USER_STATS_UPDATED, OnStatsUpdated);
    }

    protected override void OnEnable()
    {
        // Hides an old count until the answer arrives. If the fetch fails, the button stays
        // hidden.
        SetShown(false);
        FetchBoosts(openIfEnded: false);
    }

    private void OnStatsUpdated()
    {
        if (IsActive && ServiceLocator.Require<ModifiersManager>().IsOutdated)
            FetchBoosts(openIfEnded: false);
    }

    private void FetchBoosts(bool openIfEnded)
    {
        var manager = ServiceLocator.Require<ModifiersManager>();
        manager.GetModifiers(error =>
        {
            // The bar may have dropped the button while the answer was under way.
            if (error != null || this.Live() is not { IsActive: true })
                return;
            // Must run before ShowBoosts replaces the old list. If A and B were shown and the
            // manager now lists only B, this is true; before the first answer the list is empty,
            // so it is false.
            bool hasEnded = _modifierConfigs.Exists(shown => !manager.IsListed(shown.Modifier));
            ShowBoosts(manager.Modifiers);
            // Comes after ShowBoosts so that the tooltip gets the new list, and so that
            // SetShown(true) can't undo the disabling in OnClick.
            if (openIfEnded && hasEnded)
                OnClick();
        });
    }

    private void ShowBoosts(IEnumerable<IModifier> boosts)
    {
        _modifierConfigs = [.. boosts.Select(boost => new TopbarBoostWidgetCell.Config { Modifier = boost })];
        _InactiveState.SafeSetActive(_modifierConfigs.Count == 0);
        _NumberBackground.SafeSetActive(_modifierConfigs.Count > 0);
        _BoostNumberText.SafeSetText($"{_modifierConfigs.Count}");
        SetShown(true);
    }

    private void SetShown(bool isShown)
    {
        _CanvasGroup?.Alpha = isShown ? 1 : 0;
        _Button.Interactable = isShown;
    }
}
