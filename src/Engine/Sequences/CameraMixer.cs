/*
 * Blends a track's camera shots into one pose. OnFrame only registers the mixer with the bound
 * CameraBrain; the pose and Weight are worked out when FindPose is called, and OnStop withdraws
 * the registration.
 */
namespace Engine;

internal sealed class CameraMixer(Director? director) : TrackMixer
{
    private CameraBrain? brain;

    /// <summary>The total weight of its shots.</summary>
    public float Weight { get; private set; }

    /// <summary>The blended pose of its shots and the camera with the highest weight; null between shots.</summary>
    public CameraPose? FindPose(float aspect, out VirtualCamera? heaviest)
    {
        CameraPose? pose = null;
        (Weight, heaviest) = (0, null);
        float max = 0;
        for (int i = 0; i < Inputs.Count; i++)
        {
            var shot = (CameraShot)Inputs[i];
            if (shot.Weight <= 0 || director?.GetReference<VirtualCamera>(shot.Camera) is not { } camera)
                continue;
            camera.Update(aspect);
            Weight += shot.Weight;
            // A running weighted mean: each shot is mixed in by its part of the weight so far.
            // Weights 0.2 and 0.6 give 0.6 / 0.8 = 0.75 for the second, a ratio of 1 to 3.
            pose = pose is { } before ? CameraPose.Lerp(before, camera.Pose, shot.Weight / Weight) : camera.Pose;
            if (shot.Weight > max)
                (max, heaviest) = (shot.Weight, camera);
        }
        return pose;
    }

    protected internal override void OnFrame(object? bound)
    {
        var newBrain = bound as CameraBrain ?? (bound as SceneObject ?? (bound as Component)?.Object)?.Get<CameraBrain>();
        if (newBrain != brain)
            OnStop();
        brain = newBrain;
        if (brain is not null)
            brain.SequenceMixer = this;
    }

    protected internal override void OnStop()
    {
        // Another mixer may have registered since; its entry must stay.
        if (brain?.SequenceMixer == this)
            brain.SequenceMixer = null;
        brain = null;
    }
}
