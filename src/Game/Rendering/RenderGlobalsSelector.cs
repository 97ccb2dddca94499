using Engine;

namespace Brask;

/// <summary>Switches between the lighting of the hub's views.</summary>
public sealed class RenderGlobalsSelector : Component
{
    public static RenderGlobalsSelector? Instance => null;

    public RenderGlobals? GetById(string id) => null;

    public void SetActiveGlobals(string desiredId, bool setActiveScene) { }
}
