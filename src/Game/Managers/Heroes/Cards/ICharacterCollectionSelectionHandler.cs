using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>Takes over the clicks on the cards of the roster, or of a list on another screen, which has no such window.</summary>
public interface ICharacterCollectionSelectionHandler
{
    void OnCharacterCollectionSelectionClick(CardCollectionController? window, UICharacterCardView card);
}
