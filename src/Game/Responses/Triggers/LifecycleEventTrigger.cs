/*
 * Routes each lifecycle hook through ExecuteAt, which calls Execute only for the moment chosen in
 * Event. Execute is public and, when called directly, skips that check.
 */
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Pellam.TriggerSystem;

/// <summary>Runs the first action on its object at one moment of its life.</summary>
public sealed class LifecycleEventTrigger : Component
{
    /// <summary>
    /// Created is 0 and thus the default.
    /// </summary>
    public ExecuteEvent Event;

    public void Execute()
    {
        // An object without an action is passed over silently, while a missing executor is logged.
        if (Get<IExecutableDataProvider>() is not { } provider)
            return;
        if (Executor.Instance is { } executor)
            executor.Execute(new() { id = Object.Name }, provider.GetData());
        else
            LogManager.LogError("Executor Instance does not exists! This=" + this);
    }

    protected override void OnCreate() => ExecuteAt(ExecuteEvent.Created);

    protected override void OnStart() => ExecuteAt(ExecuteEvent.Started);

    protected override void OnEnable() => ExecuteAt(ExecuteEvent.Enabled);

    protected override void OnDisable() => ExecuteAt(ExecuteEvent.Disabled);

    protected override void OnFrame() => ExecuteAt(ExecuteEvent.EveryFrame);

    private void ExecuteAt(ExecuteEvent moment)
    {
        // Once the app is quitting, no hook runs the action, not even OnDisable.
        if (Event == moment && !App.Quitting)
            Execute();
    }
}
