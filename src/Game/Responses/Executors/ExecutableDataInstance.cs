using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>One execution request: whom the action is about.</summary>
public class ExecutableDataInstance
{
    public string id = "";

    /// <summary>What the instance activation modes read. A trigger sets it on enter and clears it on leave.</summary>
    public bool isActive;

    public SceneObject? target;
    public SceneObject? source;

    public override string ToString() => $"[ExecutableDataInstance id={id}]";
}
