using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A hero's card above the hero's name.</summary>
public sealed class UICharacterCardNameContainerView : UICharacterCardContainerView
{
    [Stored] private string _CardPrefab = Const.CHARACTER_CARD_PREFAB_FILE;

    protected override string CardPath => Const.CARDS_DIR + _CardPrefab;
}
