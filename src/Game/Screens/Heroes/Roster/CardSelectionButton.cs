using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A slot for one hero. It reports taps with its number.</summary>
public sealed class CardSelectionButton : ScrollViewCell
{
    public sealed class Config
    {
        /// <summary>Gets the hero's card, or null for a tap beside it, and the slot's number.</summary>
        public Func<UICharacterCardView?, int, bool>? OnClicked;
        public bool IsInteractible = true;
        public int ButtonIndex;
    }

    [Stored] private SceneObject _CardContainer = null!;
    private Config _config = new();
    private UICharacterCardView? _card;

    public void Init(Config config)
    {
        _config = config;
        SetButtonInteractible(config.IsInteractible);
    }

    public void SetButtonInteractible(bool interactable) => Get<ButtonBaseController>()?.Interactable = interactable;

    /// <param name="hero">Null empties the slot.</param>
    public void InitCard(UserMercenary? hero, bool isPerfect, bool isCardInteractible)
    {
        _card.SafeSetActive(hero != null);
        if (hero != null)
            HeroCardSlot.Show(ref _card, _CardContainer.Transform, new()
            {
                UserMercenary = hero,
                IsInteractible = isCardInteractible,
                OnClick = card => _config.OnClicked?.Invoke(card, _config.ButtonIndex) ?? true,
            });
        _card?.SetPerfectEvoOverlay(isPerfect && hero != null);
    }

    [Handler]
    public void OnClicked() => _config.OnClicked?.Invoke(null, _config.ButtonIndex);
}
