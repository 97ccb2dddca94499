/*
 * Lists the moments at which a LifecycleEventTrigger can run its action.
 */
namespace Brask.Pellam.TriggerSystem;

public enum ExecuteEvent
{
    Created = 0,
    Started = 1,
    Enabled = 2,
    Disabled = 3,
    EveryFrame = 4,
}
