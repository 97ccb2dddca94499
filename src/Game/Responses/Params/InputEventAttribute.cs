using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

/// <summary>Says which event's rule parameters a class declares.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InputEventAttribute(Type inputterType, int eventId) : Attribute
{
    /// <summary>The parameters that every event of that source has.</summary>
    public InputEventAttribute(Type inputterType) : this(inputterType, 0) => IsBase = true;

    public InputEventAttribute(Type inputterType, string eventName) : this(inputterType, SimUtils.GetStableHashCode(eventName)) =>
        EventName = eventName;

    public Type InputterType => inputterType;

    public int EventId => eventId;

    public string EventName { get; } = "";

    public bool IsBase { get; }
}
