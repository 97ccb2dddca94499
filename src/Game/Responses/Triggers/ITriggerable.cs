namespace Brask.Pellam.TriggerSystem;

public interface ITriggerable
{
    /// <summary>Called after it has acted.</summary>
    Action<TriggerParams>? OnTriggerSuccess { get; set; }

    void Trigger(TriggerParams triggerParams);
}
