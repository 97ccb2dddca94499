using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>Takes over the clicks on the single hero picker's cards.</summary>
public interface ISingleCharacterSelectionHandler
{
    void OnSingleCharacterSelectionClick(SingleCharacterSelectionController window, UICharacterCardView card);
}
