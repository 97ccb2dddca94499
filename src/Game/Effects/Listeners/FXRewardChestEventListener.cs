using Engine;

/// <summary>Passes an effect's cues on to the reward chest on its object.</summary>
public sealed class FXRewardChestEventListener : FXMessageListener
{
    [Handler] public void TriggerChestOpened() => Object.Send("OnChestOpened");

    [Handler] public void TriggerChestFall() => Object.Send("OnChestFall");
}
