using Brask.Events;
using Engine;

/// <summary>Tells the gacha screen how far its effect has played.</summary>
public sealed class FXGachaListener : FXMessageListener
{
    [Handler] public void SpawnCharacter() => GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GACHA_SPAWN_CHARACTER);

    [Handler] public void ShowSummary() => GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GACHA_SKIP_SUMMARY_EVENT);
}
