/*
 * Shows one revive potion in the list of the potion window. Init fills the inherited item widget
 * and takes the selection from the parent window, which owns it; a click only reports this cell
 * back to the parent.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A revive potion to choose: how much health it brings, and how many the player has.</summary>
public sealed class CombatHudRevivePotionCell : ItemInfoWidget
{
    [Stored] private SceneObject? _Dimmer = null;
    [Stored] private SceneObject? _SelectedOverlay = null;
    private Config? _config;

    public void Init(Config config)
    {
        _config = config;
        // Calls the base class's Init with its own Config type, not this method again.
        Init(new ItemInfoWidget.Config
        {
            IconPath = config.Item.GetIcon(fullPath: true),
            TopText = LocalizeText("ID_REVIVE_PERCENT_TEXT", Gamedata.RevivePotions.FindByPK(config.Item.ID)?.HealthPercent),
            BottomText = LocalizeText("ID_ITEM_QUANTITY_TEXT", config.Quantity),
            ItemId = config.Item.ID,
            IsInteractible = config.Quantity > 0,
            OnClick = () => config.ParentWindow.OnPotionSelected(this),
        });
        // The counterpart of IsInteractible: at quantity 0 the cell is dimmed and takes no click.
        _Dimmer.SafeSetActive(config.Quantity < 1);
        SetSelectedOverlay(config.ParentWindow.IsPotionSelected(config.Item.ID));
    }

    /// <summary>
    /// Null until Init has run.
    /// </summary>
    public string? GetPotionId() => _config?.Item.ID;

    public void SetSelectedOverlay(bool selected) => _SelectedOverlay.SafeSetActive(selected);

    public new sealed record Config(ItemData Item, int Quantity, CombatHudRevivePotionWindowController ParentWindow);
}
