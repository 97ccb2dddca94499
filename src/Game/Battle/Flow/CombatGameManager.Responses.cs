/*
 * Connects this battle's events to the handlers that carry out responses. StartResponses, called
 * while the sub-systems are created, fills an executor with one handler per data type and gives it
 * to a first responder fed by simulation and game events. StopResponses undoes this at teardown.
 */
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.FirstResponder;

namespace Brask.Gameplay.Combat;

// The executor's handlers and the first responder of this battle.
public sealed partial class CombatGameManager
{
    /// <summary>Null until the battle has been set up.</summary>
    public Executor? Executor { get; private set; }

    /// <inheritdoc cref="Executor"/>
    public FirstResponder? FirstResponder { get; private set; }

    /// <summary>
    /// EventReceiver must already exist, because the simulation's inputter is built on it.
    /// </summary>
    private void StartResponses()
    {
        Executor = Executor.Create();
        Executor.AddExecutable(new ECExecutor(), typeof(ECExecutorData));
        Executor.AddExecutable(new TransformExecutor(), typeof(TransformExecutorData));
        Executor.AddExecutable(new ActivationExecutor(), typeof(ActivationExecutorData));
        Executor.AddExecutable(new MoveExecutor(), typeof(MoveExecutorData));
        Executor.AddExecutable(new HUDExecutor(), typeof(HUDExecutorData));
        Executor.AddExecutable(new TalentCalloutExecutor(), typeof(TalentCalloutExecutorData));
        Executor.AddExecutable(new TimelineExecutor(), typeof(TimelineExecutorData));

        FirstResponder = new(new BundleAssetDataLoader(), Executor);
        FirstResponder.AddEventInputter(new SimEventInputter(EventReceiver));
        FirstResponder.AddEventInputter(new GameEventInputter());
        FirstResponder.LoadData();
        FirstResponder.Start();
    }

    /// <summary>
    /// Both are null when the battle is left before its set-up got this far. The responder uses the
    /// executor, so it stops first.
    /// </summary>
    private void StopResponses()
    {
        FirstResponder?.Stop();
        Executor?.CleanUp();
    }
}
