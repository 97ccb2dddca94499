using System.Numerics;

namespace Engine;

/// <summary>
/// A place from which a picture may be taken. While it is on and has the highest priority, the <see cref="CameraBrain"/>
/// shows its view. A body on the same object moves it.
/// </summary>
public class VirtualCamera : Component
{
    private readonly List<CameraCorrection> corrections = [];
    private int lastRound = -1;

    public int Priority { get; set; }

    /// <summary>From the lower to the upper edge of the picture, in degrees.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>What its body goes along with. A <see cref="TargetGroup"/> on that object is framed as a whole.</summary>
    public Transform? Follow { get; set; }

    /// <summary>What it turns to, unless its body needs the direction that it has.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>Where it stands, with all corrections.</summary>
    public CameraPose Pose { get; private set; }

    /// <summary>Counts up each time one is switched on.</summary>
    internal int EnableOrder { get; private set; }

    /// <summary>Moves on, once a frame. One that was not looked through for a while is in its place at once.</summary>
    /// <param name="aspect">The width of the picture in heights.</param>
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

    /// <summary>Where it stands before the corrections.</summary>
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
        (camera.Priority, camera.FieldOfView) = (Priority, FieldOfView);
        (camera.Follow, camera.LookAt) = (copier.Value(Follow), copier.Value(LookAt));
    }

    protected override void OnEnable() => EnableOrder = VirtualCameras.Add(this);

    protected override void OnDisable() => VirtualCameras.Remove(this);
}
