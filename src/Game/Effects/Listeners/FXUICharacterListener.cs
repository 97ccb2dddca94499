/*
 * Maps the upgrade name in an effect's CharacterUpdate message to a game event and rebroadcasts it
 * through GameEventsManager.
 */
using Brask.Events;
using Engine;

/// <summary>Tells the hero-upgrade screens when to open their summaries.</summary>
public sealed class FXUICharacterListener : FXMessageListener
{
    [Handler]
    public void CharacterUpdate(string upgrade)
    {
        // The match is exact and case-sensitive; other names give null and are dropped silently.
        string? gameEvent = upgrade switch
        {
            "awaken" => GameEventsConstants.ON_FX_CHARACTER_AWAKEN,
            "evolve" => GameEventsConstants.ON_FX_CHARACTER_EVOLVE,
            "enhance" => GameEventsConstants.ON_FX_CHARACTER_ENHANCE,
            _ => null,
        };
        if (gameEvent != null)
            GameEventsManager.Instance.BroadcastMessage(gameEvent);
    }
}
