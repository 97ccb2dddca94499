using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's parties.</summary>
public sealed class PartyManager
{
    public void UpdateParties(UserParties parties)
    {
    }
}
