using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>A feature that keeps track of the party window that is open for it.</summary>
public interface IPartyManagementProvider
{
    void SetPartyManagementWindow(PartyManagementWindowController? window);

    PartyManagementWindowController? GetPartyManagementWindow();
}
