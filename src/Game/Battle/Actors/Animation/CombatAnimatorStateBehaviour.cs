using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Reports to its subscribers when one state of an animation controller is entered, updated and left.</summary>
public sealed class CombatAnimatorStateBehaviour
{
    private readonly StateEvent _cachedEvent = new();
    private StateDel? _onEvent;

    /// <summary>Variants of a state, such as "an_chr_death 1", report under the name before the blank.</summary>
    public CombatAnimatorStateBehaviour(Animator animator, string stateName)
    {
        State = stateName.Split(' ')[0];
        animator.StateChangesOf(stateName).Add(OnReport);
    }

    public delegate void StateDel(StateEvent e);

    public enum StateEventTypes
    {
        ENTER,
        EXIT,
        MOVE,
        UPDATE,
        IK,
    }

    public string State { get; }

    /// <summary>A callback is subscribed once, however often it is registered.</summary>
    public void RegisterForEvents(StateDel d) => _onEvent = _onEvent - d + d;

    public void UnRegisterForEvents(StateDel d) => _onEvent -= d;

    public void Post(StateEventTypes type)
    {
        _cachedEvent.EventType = type;
        _onEvent?.Invoke(_cachedEvent);
    }

    private void OnReport(StateReport report) => Post(report.Change switch
    {
        StateChange.Enter => StateEventTypes.ENTER,
        StateChange.Exit => StateEventTypes.EXIT,
        _ => StateEventTypes.UPDATE,
    });

    public sealed class StateEvent
    {
        public StateEventTypes EventType { get; set; }
    }
}
