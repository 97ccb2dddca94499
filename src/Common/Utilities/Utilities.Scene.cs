/*
 * Small static helpers that forward to the engine or to Utils: they look up components, reparent
 * objects, set and test layers, and log with a date or an object's name and id. They keep no
 * state.
 */
using System.Numerics;
using Engine;

namespace Brask.Pellam;

// Shortcuts for scene objects.
public static partial class Utilities
{
    public static T? GetComponentInParents<T>(SceneObject target) where T : class => target.GetInParents<T>();

    /// <summary>Reparents the child and resets its local transform.</summary>
    public static void ParentSceneObject(SceneObject? parent, SceneObject? child)
    {
        // If either object is missing, nothing changes; the child isn't detached.
        if (parent == null || child == null)
            return;
        child.SetParent(parent);
        // Reset after the reparenting, because local values are relative to the new parent.
        child.Transform.LocalPosition = Vector3.Zero;
        child.Transform.LocalRotation = Quaternion.Identity;
    }

    public static void AssignHierarchyLayer(SceneObject? root, int layer) => Utils.SetLayerRecursive(root, layer);

    public static void AssignHierarchyLayer(SceneObject? root, string layerName) =>
        Utils.SetLayerRecursive(root, Layers.Get(layerName));

    /// <summary>
    /// Each layer is one bit of the mask: layer 3 matches a mask that contains 8.
    /// </summary>
    public static bool IsSceneObjectInLayers(SceneObject? target, int mask) =>
        target != null && (mask & (1 << target.Layer)) != 0;

    /// <summary>
    /// Engine.Log is written out because the plain name Log means this class's own method.
    /// </summary>
    public static void LogDate(string text) => Engine.Log.Info($"[{DateTime.Now}]- {text}");

    public static void LogDateWarning(string text) => Engine.Log.Warn($"[{DateTime.Now}]- {text}");

    public static void LogDateError(string text) => Engine.Log.Error($"[{DateTime.Now}]- {text}");

    public static void Log(SceneObject target, string text) => Engine.Log.Info($"{target.Name}({target.Id}): {text}");

    public static void LogError(SceneObject target, string text) =>
        Engine.Log.Error($"{target.Name}({target.Id}): {text}");
}
