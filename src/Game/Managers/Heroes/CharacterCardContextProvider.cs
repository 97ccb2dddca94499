namespace Brask.Sarvik.Managers;

/// <summary>Says whose party the hero cards show.</summary>
public sealed class CharacterCardContextProvider
{
    public void ResetContext() { }

    public void SetPartyProvider(PartyManager provider) { }
}
