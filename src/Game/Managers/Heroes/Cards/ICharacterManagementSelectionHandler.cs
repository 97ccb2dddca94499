using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>Takes over the clicks on the party window's cards.</summary>
public interface ICharacterManagementSelectionHandler
{
    void OnCharacterManagementSelectionClick(PartyManagementWindowController window, UICharacterCardView card);
}
