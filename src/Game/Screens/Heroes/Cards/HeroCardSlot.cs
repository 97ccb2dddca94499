using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A place on a screen that shows one hero's card.</summary>
public static class HeroCardSlot
{
    /// <summary>Fills the container with a card, or shows another hero on the card that is there already.</summary>
    public static void Show(ref UICharacterCardView? card, Transform? container, UICharacterCardView.Config? config)
    {
        if (config == null)
            return;
        if (card.Live() == null)
        {
            card = UIPrefabsManager.Load<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB);
            UIUtility.ExpandToParent(container, card?.Rect);
        }
        if (config.GetMercenaryData() != null)
            card?.Init(config);
    }
}
