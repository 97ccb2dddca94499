using System.Numerics;

namespace Engine;

/// <summary>
/// A viewpoint that the <see cref="CameraBrain"/> shows while it is enabled and has the highest priority. A body on the
/// same object moves it.
/// </summary>
public class VirtualCamera : Component
{
    private readonly List<CameraCorrection> corrections = [];
    private int lastRound = -1;

    public int Priority { get; set; }

    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>The target that its body follows. A <see cref="TargetGroup"/> on that object is framed as a whole.</summary>
    public Transform? Follow { get; set; }

    /// <summary>The target it turns to, unless its body keeps the direction.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>The pose after all corrections.</summary>
    public CameraPose Pose { get; private set; }

    /// <summary>Its position in the order of enabling.</summary>
    internal int EnableOrder { get; private set; }

    /// <summary>Updates once per frame. A camera that hasn't been live for a while snaps into place.</summary>
    /// <param name="aspect">Width divided by height.</param>
    internal void Update(float aspect)
    {
        int round = VirtualCameras.Round;
        if (lastRound == round)
            return;
        bool jumps = lastRound != round - 1;
        lastRound = round;
        var pose = Place(aspect, jumps);
        GetAll(corrections);
        foreach (var correction in corrections)
            if (correction.Enabled)
                pose = Correct(pose, correction);
        Pose = pose;
    }

    private static CameraPose Correct(CameraPose pose, CameraCorrection correction)
    {
        try
        {
            return correction.Correct(pose);
        }
        catch (Exception error)
        {
            Log.Error($"{correction}: Correct failed", error);
            return pose;
        }
    }

    /// <summary>Computes the pose before corrections.</summary>
    private protected virtual CameraPose Place(float aspect, bool jumps)
    {
        Vector3? subject = null;
        var body = Get<CameraBody>();
        if (body is { Enabled: true } && Follow.Live() is { } target)
        {
            body.Follow(this, target, aspect, jumps);
            subject = target.WorldPosition;
        }
        if (body is not { KeepsDirection: true } && LookAt.Live() is { } seen)
        {
            subject = seen.WorldPosition;
            Transform.LookAt(seen.WorldPosition);
        }
        return new(Transform.WorldPosition, Transform.WorldRotation, FieldOfView, subject);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var camera = (VirtualCamera)copy;
        camera.Priority = Priority;
        camera.FieldOfView = FieldOfView;
        camera.Follow = copier.Value(Follow);
        camera.LookAt = copier.Value(LookAt);
    }

    protected override void OnEnable() => EnableOrder = VirtualCameras.Add(this);

    protected override void OnDisable() => VirtualCameras.Remove(this);
}
