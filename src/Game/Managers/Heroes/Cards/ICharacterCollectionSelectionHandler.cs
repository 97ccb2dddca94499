using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>Takes over the clicks on the roster's cards.</summary>
public interface ICharacterCollectionSelectionHandler
{
    void OnCharacterCollectionSelectionClick(CardCollectionController window, UICharacterCardView card);
}
