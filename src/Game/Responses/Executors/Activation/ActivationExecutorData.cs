/*
 * Describes what to switch and how. The mode decides whether target or targetComponent is used, so
 * the other may stay null.
 */
using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>Switches an object or a component on or off.</summary>
public record ActivationExecutorData : ExecutableData
{
    public enum Mode
    {
        SceneObject = 0,
        Component = 1,
    }

    public Mode mode;
    public SceneObject? target;
    public Component? targetComponent;
    /// <summary>
    /// Defaults to KeepAsIs, the enum's zero value.
    /// </summary>
    public ActivationModification modification;

    public override string ToString() => $"[ActivationExecutorData: target={target}; targetComponent={targetComponent}]";
}
