using Brask.Pellam.ExecutorSystem;
using Brask.Simulation;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>Runs the action on its object at every simulation event of one type.</summary>
public sealed class SimEventTriggerListener : SimEventListenerComponent
{
    public SimEventTypes simEvent;

    protected override SimEventTypes EventType => simEvent;

    public override void OnSimEvent(SimEvent e) => Executor.Instance?.Execute(new() { id = Object.Name }, Get<IExecutableDataProvider>()?.GetData());
}
