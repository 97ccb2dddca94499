using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's parties.</summary>
public sealed class PartyManager : IPartyProvider
{
    public List<UserMercenary?> GetMainParty(bool includeEmpty) => [];

    public void UpdateParties(UserParties parties)
    {
    }

    public List<UserMercenary?> GetCurrentParty(bool includeEmpty) => [];

    public bool IsPartyValid(out string message)
    {
        message = "";
        return true;
    }
}
