using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A free or locked slot. A tap hands on a card without a hero that knows the slot.</summary>
public sealed class UIEmptyCharacterCardView : UICharacterCardBaseView
{
    [Stored] private SceneObject? _SelectedOverlay = null;
    [Stored] private UICharacterCardView? _EmptyCard = null;

    public override void SetSelected(bool isSelected)
    {
        _SelectedOverlay.SafeSetActive(isSelected);
        _config?.IsSelected = isSelected;
    }

    [Handler]
    public void OnCardClick()
    {
        if (_EmptyCard == null || _config is not { OnClick: { } onClick } config)
            return;
        _EmptyCard.SetSlot(config.Slot);
        onClick(_EmptyCard);
    }
}
