using Engine;

namespace Brask.Pellam.TriggerSystem;

/// <summary>What a trigger reports. Subclasses add what their source knows.</summary>
public class TriggerParams
{
    public enum Status
    {
        Enter = 0,
        Leave = 1,
    }

    public Status status;
    public SceneObject? target;

    public override string ToString() => $"[TriggerParams] target={target}, status={status}";
}
