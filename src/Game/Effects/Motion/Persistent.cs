using Engine;

/// <summary>Keeps its object across scene loads.</summary>
public sealed class Persistent : Component
{
    protected override void OnCreate() => Object.Persist();
}
