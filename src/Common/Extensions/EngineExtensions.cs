/*
 * Lets a scene object fetch or create a component by forwarding to GetOrAdd.
 */
using Engine;

namespace Brask.Pellam;

public static class EngineExtensions
{
    public static T GetOrAddComponent<T>(this SceneObject target) where T : Component, new() => target.GetOrAdd<T>();
}
