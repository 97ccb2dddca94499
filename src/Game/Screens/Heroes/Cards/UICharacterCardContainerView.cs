/*
 * Wraps a card that loads asynchronously, so the hero may change before there is a card to show
 * it. Init keeps the config and passes it to LoadCard, which fills the card at once or when the
 * load ends; both ways go through SetCardInfo. Refresh swaps the hero in the card's config and
 * takes the same path again. Subclasses choose the prefab and add the status.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card with the hero's name beside it. The card is loaded when the first hero arrives.</summary>
public abstract class UICharacterCardContainerView : UICharacterCardBaseView
{
    [Stored] private SceneObject _CardContainer = null!;
    [Stored] private Label? _NameText = null;

    /// <summary>The card inside; null until it has been loaded.</summary>
    protected UICharacterCardView? _card { get; private set; }

    protected virtual string CardPath => Const.CHARACTER_CARD_PREFAB;

    public override void Init(BaseCardConfig config)
    {
        base.Init(config);
        if (_config is not { } shown)
            return;
        // The card's Refresh looks at Parent and hands over to this container, so that name and
        // status change together with the card.
        shown.Parent = this;
        LoadCard(shown);
    }

    public override void Refresh(UserMercenary? mercenary)
    {
        if (_card?.CardConfig is not { } config)
            return;
        if (mercenary != null)
            ShowInstead(config, mercenary);
        Init(config);
    }

    public override void SetSelected(bool isSelected) => _card?.SetSelected(isSelected);

    public override void SetDisabledOverlay(bool isDisabled) => _card?.SetDisabledOverlay(isDisabled);

    public override void SetButtonInteractible(bool interactable) => _card?.SetButtonInteractible(interactable);

    protected virtual void ShowInstead(UICharacterCardView.Config config, UserMercenary mercenary) =>
        (config.UserMercenary, config.MercenaryData) = (mercenary, mercenary.GetGameData());

    /// <summary>Reads the hero's health, energy and rest, before the card is filled.</summary>
    protected virtual void RefreshStatus(UICharacterCardView card, UICharacterCardView.Config config) { }

    private void LoadCard(UICharacterCardView.Config config)
    {
        if (_card != null)
        {
            SetCardInfo(_card, config);
            return;
        }

        UIPrefabsManager.LoadAsync<UICharacterCardView>(CardPath, instantiate: true, card =>
        {
            if (card == null)
                return;
            // Two Init calls before the first load ends start two loads. The card that arrives
            // second is surplus, as is one that arrives after this container is gone.
            if (Destroyed || _card != null)
            {
                card.Object.Destroy();
                return;
            }

            UIUtility.ExpandToParent(_CardContainer.Transform, card.Rect);
            _card = card;
            // A list may have given this container another hero meanwhile.
            SetCardInfo(card, _config ?? config);
        });
    }

    private void SetCardInfo(UICharacterCardView card, UICharacterCardView.Config config)
    {
        if (config.GetMercenaryData() is not { } data)
            return;
        _NameText.SafeSetText(config.UserMercenary?.LocalizedCustomName ?? LocalizeText(data.LocalizationName));
        // This sets IsHealing, by which card.Init decides whether to show the shade and keep the
        // timer; the other way round, the card would be drawn from the old value.
        RefreshStatus(card, config);
        card.Init(config);
    }
}
