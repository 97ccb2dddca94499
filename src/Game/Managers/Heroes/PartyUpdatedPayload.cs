using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The payload of "ON_PARTY_UPDATED", without empty slots. Only the <see cref="PartyManager"/> sends one; other senders send null.</summary>
public sealed class PartyUpdatedPayload
{
    public List<UserMercenary> PreviousParty { get; init; } = [];
    public List<UserMercenary> CurrentParty { get; init; } = [];
}
