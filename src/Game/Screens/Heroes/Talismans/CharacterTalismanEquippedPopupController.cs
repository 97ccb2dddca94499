/*
 * Shows a hero's card, the worn talismans and the price of taking them off, and offers three ways
 * out. Init gathers the hero and the talismans and builds the view. Cancel just closes, accept
 * tells the caller and closes, and unequip first asks the server. The talismans found in Init
 * serve for the price, the layout and the request alike.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Warns that a hero wears talismans, and can take them off before the caller goes on.</summary>
public sealed class CharacterTalismanEquippedPopupController : SarvikWindowController
{
    public sealed class Config
    {
        /// <summary>The card that the player has chosen.</summary>
        public UICharacterCardView? MercenaryCard;

        /// <summary>Shown when there is no <see cref="MercenaryCard"/>.</summary>
        public UICharacterCardView.Config? CardConfig;

        /// <summary>The player goes on, talismans and all.</summary>
        public Func<UICharacterCardView?, bool>? OnClickAccept;

        /// <summary>The talismans have been taken off.</summary>
        public Func<UICharacterCardView?, bool>? OnClickUnEquip;
    }

    [Stored] private Transform _CardContainer = null!;
    [Stored] private Transform _TalismanLayoutContainer = null!;
    [Stored] private Label _UnEquipCostText = null!;
    [Stored] private ButtonBaseController _UnEquipButton = null!;
    [Stored] private UICharacterCardView? _card;

    private Config _config = new();
    private Dictionary<int, Talisman> _equippedTalismans = [];
    private TalismanLayoutWidget? _activeLayout;

    /// <summary>
    /// The callbacks get the caller's own card if there is one, otherwise the copy shown here,
    /// which may be null.
    /// </summary>
    private UICharacterCardView? ChosenCard => _config.MercenaryCard ?? _card;

    public void Init(Config config)
    {
        _config = config;
        // The chosen card's settings come before CardConfig, and the hero is looked for in the
        // same order.
        var shown = config.MercenaryCard?.CardConfig ?? config.CardConfig;
        ShowCard(shown);
        var hero = config.MercenaryCard?.UserMercenary ?? shown?.UserMercenary;
        // Must be set before the layout is loaded, because the layout's completion reads it.
        _equippedTalismans = WornTalismans.BySlot(hero);
        _UnEquipCostText.Text = TalismanPrices.Format(TalismanPrices.GetUnequipCost(_equippedTalismans.Values));
        LoadLayout(hero);
    }

    [Handler]
    public void OnClickCancel() => Close();

    [Handler]
    public void OnClickAccept()
    {
        // The callback's result is ignored: the popup closes either way.
        _config.OnClickAccept?.Invoke(ChosenCard);
        Close();
    }

    [Handler]
    public void OnClickUnequip()
    {
        // Disabled while the request runs, so that a second tap doesn't send it again. Success
        // tells the caller and closes; failure enables the button and leaves the popup open for
        // another try.
        _UnEquipButton.SetState(ButtonState.DISABLED);
        CallServer<TalismanListResponse>(
            done => ServiceLocator.Require<TalismanManager>().UnequipAll([.. _equippedTalismans.Values.Select(talisman => talisman.Id)], done),
            _ =>
            {
                _UnEquipButton.SetState(ButtonState.ACTIVE);
                _config.OnClickUnEquip?.Invoke(ChosenCard);
                Close();
            },
            _ => _UnEquipButton.SetState(ButtonState.ACTIVE));
    }

    private void ShowCard(UICharacterCardView.Config? shown)
    {
        // Without mercenary data the card isn't touched, but Init still goes on to the price and
        // the layout.
        if (shown?.GetMercenaryData() == null)
            return;
        // Its own settings: the caller's card goes on writing into those it was given.
        HeroCardSlot.Show(ref _card, _CardContainer, new()
        {
            UserMercenary = shown.UserMercenary,
            MercenaryData = shown.MercenaryData,
            MercenaryStatusProvider = shown.MercenaryStatusProvider,
            IsInteractible = false,
        });
    }

    private void LoadLayout(UserMercenary? hero)
    {
        // The earlier layout goes first, so that calling Init again doesn't leave two in the
        // container.
        _activeLayout.Live()?.Object.Destroy();
        _activeLayout = null;
        TalismanLayoutWidget.Load(_TalismanLayoutContainer, layout =>
        {
            _activeLayout = layout;
            layout.ShowHero(hero);
            // The talismans are placed in OnCompleteLoad, once the layout reports that it has
            // loaded. The popup only displays them, so the layout takes no input.
            layout.Init(new()
            {
                IsInteractible = false,
                OnCompleteLoad = _ =>
                {
                    foreach (var (slot, talisman) in _equippedTalismans)
                        layout.SetSelectedTalisman(slot, talisman, null);
                },
            });
        });
    }
}
