/*
 * Places an instance relative to a parent object, with locked or world axes, an aim at a target or
 * the camera, a spin and an orbit. Initialize copies the placement into the component's own record
 * and restarts the clock; each late frame then calls Refresh, which advances the time and runs
 * TransformUpdate. Position must be set before rotation, because the aim is measured from the new
 * position, and because the camera push and the orbit are added to it.
 */
using System.Numerics;
using Brask.Pellam;
using Engine;

/// <summary>Keeps a track's instance at its place on the moving, animated target.</summary>
public class FXTransform : Component
{
    public enum TransformTarget
    {
        NONE = 0,
        CAMERAFACING = 1,
        TARGET = 2,
    }

    // transformInfo may be a track's record, which a later user of the pooled instance must not overwrite.
    private readonly FXTransformInfo ownInfo = new();
    private Vector3 initialPosition;
    private Quaternion lockRotation = Quaternion.Identity;
    private bool isReady;
    private bool hasInitialized;
    private Camera? mainCamera;

    /// <summary>
    /// Assigning null falls back to the component's own record, so readers need no null check.
    /// </summary>
    public FXTransformInfo transformInfo { get => field ?? ownInfo; set; }

    public float currentTime { get; private set; }

    public float normalizedTime { get; private set; }

    protected Transform? AimTarget => transformInfo.targetTransform is { Object.Destroyed: false } target ? target : null;

    public void Initialize(FXTransformInfo info)
    {
        Clear();
        ownInfo.SetInfo(info);
        transformInfo = ownInfo;
        (isReady, hasInitialized) = (true, false);
        // SetInfo does not copy the aim, so the mode is read from the argument.
        if (info.targetEnum == TransformTarget.CAMERAFACING)
            mainCamera = Camera.Main;
    }

    /// <summary>
    /// Restarts the clock only; the first position, which locked axes keep, stays until Initialize.
    /// </summary>
    public void Clear() => currentTime = normalizedTime = 0;

    /// <summary>Locked rotation axes keep the parent's present rotation from now on.</summary>
    public void CheckLock()
    {
        lockRotation = transformInfo.parentObject?.Transform.WorldRotation ?? Quaternion.Identity;
        Refresh();
    }

    public void Refresh()
    {
        if (!isReady)
            return;
        // A negative length, such as the default -1, counts as 0 and holds both times at 0. With
        // length 2, time 1.95 and a step of 0.1, the time stops at 2 and the normalized time at 1.
        float length = Math.Max(0, transformInfo.timeLength);
        currentTime = Math.Min(currentTime + Clock.Delta, length);
        normalizedTime = length > 0 ? currentTime / length : 0;
        if (transformInfo.parentObject is { } parent)
            TransformUpdate(parent.Transform);
    }

    protected override void OnLateFrame() => Refresh();

    protected override void OnDisable()
    {
        // An instance that is disabled before its first update is still placed once.
        if (!hasInitialized)
            Refresh();
    }

    protected virtual void TransformUpdate(Transform parent)
    {
        UpdatePosition(parent);
        UpdateRotationAndScale(parent, parent.WorldRotation);
    }

    protected void UpdatePosition(Transform parent)
    {
        var info = transformInfo;
        var local = info.position;
        if (info.use_position_multiplier)
            local += info.position_offset * info.position_multiplier.At(normalizedTime);
        var world = parent.PointToWorld(local);
        // Stored before the locks apply, so on the first update a locked axis equals its own
        // value.
        if (!hasInitialized)
            (initialPosition, hasInitialized) = (world, true);
        world = ReplaceAxes(world, initialPosition, info.lockXPosition, info.lockYPosition, info.lockZPosition);
        // World axes are replaced last and so win over locks. They take the plain position,
        // without the multiplied offset.
        Transform.WorldPosition = ReplaceAxes(world, info.position, info.worldXPosition, info.worldYPosition, info.worldZPosition);
    }

    protected void UpdateRotationAndScale(Transform parent, Quaternion parentRotation)
    {
        var info = transformInfo;
        // Aim runs before Spin, so the direction is measured from the position without the orbit.
        var aim = Aim();
        var local = Angles.FromEuler(info.rotation);
        if (info.useRotationVelocity)
            local *= Spin();
        bool ignoresParent = info.isWorld || info.targetEnum == TransformTarget.TARGET;
        // The local rotation acts first, then the parent's, then the aim.
        Transform.WorldRotation = ignoresParent ? aim * local : aim * ApplyRotationLocks(parentRotation) * local;
        Transform.LocalScale = info.inheritScale ? info.scale * parent.LocalScale : info.scale;
    }

    private static Vector3 ReplaceAxes(Vector3 value, Vector3 other, bool x, bool y, bool z) =>
        new(x ? other.X : value.X, y ? other.Y : value.Y, z ? other.Z : value.Z);

    private Quaternion ApplyRotationLocks(Quaternion rotation)
    {
        var info = transformInfo;
        // Without locks the rotation skips the conversion to Euler angles and back.
        if (!info.lockXRotation && !info.lockYRotation && !info.lockZRotation)
            return rotation;
        // With only Y locked, a rotation of (10, 20, 30) and a lock of (0, 90, 0) give (10, 90,
        // 30).
        return Angles.FromEuler(ReplaceAxes(
            Angles.ToEuler(rotation), Angles.ToEuler(lockRotation), info.lockXRotation, info.lockYRotation, info.lockZRotation));
    }

    /// <summary>The rotation towards the target or the camera. Also pushes the instance towards the camera.</summary>
    private Quaternion Aim()
    {
        bool facesCamera = transformInfo.targetEnum == TransformTarget.CAMERAFACING;
        var faced = facesCamera ? mainCamera.Live()?.Transform : transformInfo.targetEnum == TransformTarget.TARGET ? AimTarget : null;
        if (faced == null)
            return Quaternion.Identity;
        var direction = faced.WorldPosition - Transform.WorldPosition;
        if (Angles.LookAlong(direction) is not { } aim)
            return Quaternion.Identity;
        // Does not add up over the frames, since UpdatePosition sets the position anew each time.
        if (facesCamera)
            Transform.LocalPosition += Vector3.Normalize(direction) * transformInfo.camerafacing_offset;
        return aim;
    }

    /// <summary>Moves the instance along its orbit and returns its rotation about itself.</summary>
    private Quaternion Spin()
    {
        var info = transformInfo;
        // The multiplier scales the whole angle so far, not the present speed: 90 degrees a second
        // after 2 seconds gives 180 at a multiplier of 1, but 90 at 0.5, so a falling curve can
        // turn the orbit back.
        var orbit = Angles.FromEuler(info.rotation_velocity * info.rotation_velocity_multiplier.At(normalizedTime) * currentTime);
        Transform.LocalPosition += Vector3.Transform(info.rotation_offset * info.rotation_offset_multiplier.At(normalizedTime), orbit);
        return Angles.FromEuler(info.local_rotation_velocity * info.local_rotation_multiplier.At(normalizedTime) * currentTime);
    }
}
