using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The card that tells which hero a popup is about.</summary>
public static class PopupHeroCard
{
    /// <summary>Fills the container with a card, or shows another hero on the card that is there already.</summary>
    public static void Show(ref UICharacterCardView? card, SceneObject container, UICharacterCardView.Config? config)
    {
        if (config == null)
            return;
        if (card.Live() == null)
        {
            card = UIPrefabsManager.Load<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB);
            UIUtility.ExpandToParent(container.Transform, card?.Rect);
        }
        if (config.GetMercenaryData() != null)
            card?.Init(config);
    }
}
