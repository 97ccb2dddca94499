using System.Numerics;
using Brask.Pellam;
using Engine;

/// <summary>A point on a target that may move. Once the target is gone, the point stays where it was.</summary>
public sealed class FXTargetPositionCalculator(
    Transform? source, Transform? target, FXTargetPositionCalculator.TargetBone boneType, Vector3 offset, float radius)
{
    public enum TargetBone
    {
        /// <summary>The target's child "target", usually at its chest.</summary>
        Target = 0,

        /// <summary>The ground below the target.</summary>
        Root = 1,

        Center = 2,

        /// <summary>Beside the child "target", on the source's side.</summary>
        Radius = 3,

        FxRoot = 4,
    }

    private readonly Transform? radiusBone = boneType == TargetBone.Radius ? FindBone(target, "target") : null;
    private Vector3 lastPosition;

    public Transform? SourceObject => source;

    public TargetBone TargetBoneType => boneType;

    public Vector3 Offset => offset;

    public Transform? TargetObject { get; } = boneType switch
    {
        TargetBone.FxRoot => FindBone(target, "fx_Root"),
        TargetBone.Target => FindBone(target, "target"),
        _ => target,
    };

    public Vector3 CalculatePosition()
    {
        if (TargetObject is not { Object.Destroyed: false } aimed)
            return lastPosition;
        if (radiusBone != null)
            return lastPosition = source is { Object.Destroyed: false } ? GetPointOnRadius(radiusBone, source) : lastPosition;
        var position = boneType == TargetBone.Root ? aimed.WorldPosition with { Y = 0 } : aimed.WorldPosition;
        return lastPosition = position + aimed.VectorToWorld(offset);
    }

    /// <summary>The child of that name, else the object itself.</summary>
    internal static Transform? FindBone(Transform? root, string name) =>
        root == null ? null : Utils.FindSceneObject(name, root.Object, findInactive: false, useCache: true)?.Transform ?? root;

    private Vector3 GetPointOnRadius(Transform bone, Transform from)
    {
        var direction = (from.WorldPosition - bone.WorldPosition) with { Y = 0 };
        return direction == Vector3.Zero ? bone.WorldPosition : bone.WorldPosition + Vector3.Normalize(direction) * radius;
    }
}
