namespace Engine;

/// <summary>
/// Drives the camera on its object from the virtual camera with the highest priority. Disabling it freezes the view.
/// </summary>
public sealed class CameraBrain : Component
{
    // The cameras being blended out, then the live one. Each is blended over those before it.
    private readonly List<(VirtualCamera Camera, float Part)> views = [];

    /// <summary>Seconds from one virtual camera to the next; 0 cuts.</summary>
    public float BlendTime { get; set; } = 1;

    /// <summary>The virtual camera that is shown or being blended in.</summary>
    public VirtualCamera? Live { get; private set; }

    public bool IsBlending => views.Count > 1;

    internal float Aspect => Get<Camera>()?.Aspect ?? 1;

    /// <summary>The sequence mixer that is blended over the view by its weight, or null.</summary>
    internal CameraMixer? SequenceMixer { get; set; }

    /// <summary>Step 10, after the virtual cameras have moved.</summary>
    internal void Show()
    {
        var first = VirtualCameras.FindLive();
        if (first is not null)
            BlendTo(first);
        float aspect = Aspect;
        CameraPose? shown = first is null ? null : Blend(aspect);
        Live = first;
        if (SequenceMixer?.FindPose(aspect, out var shot) is { } lead)
        {
            float weight = MathF.Min(SequenceMixer.Weight, 1);
            shown = shown is { } below ? CameraPose.Lerp(below, lead, weight) : lead;
            Live = weight >= 0.5f ? shot : Live;
        }
        if (shown is { } pose && Get<Camera>() is { } camera)
            (Transform.WorldPosition, Transform.WorldRotation, camera.FieldOfView) = (pose.Position, pose.Rotation, pose.FieldOfView);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((CameraBrain)copy).BlendTime = BlendTime;
    }

    protected override void OnEnable() => VirtualCameras.Add(this);

    protected override void OnDisable() => VirtualCameras.Remove(this);

    private void BlendTo(VirtualCamera first)
    {
        for (int i = 0; i < views.Count; i++)
            views[i] = views[i] with { Part = BlendTime > 0 ? MathF.Min(1, views[i].Part + Clock.Delta / BlendTime) : 1 };
        if (views.Count == 0 || views[^1].Camera != first)
            views.Add((first, views.Count == 0 || BlendTime <= 0 ? 1 : 0));
        int covered = views.FindLastIndex(static view => view.Part >= 1);
        if (covered > 0)
            views.RemoveRange(0, covered);
    }

    private CameraPose Blend(float aspect)
    {
        // A camera disabled meanwhile keeps following until it is blended out.
        views[0].Camera.Update(aspect);
        var pose = views[0].Camera.Pose;
        for (int i = 1; i < views.Count; i++)
        {
            views[i].Camera.Update(aspect);
            pose = CameraPose.Lerp(pose, views[i].Camera.Pose, Curve.Smooth.At(views[i].Part));
        }
        return pose;
    }
}
