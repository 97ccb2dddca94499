namespace Engine;

/// <summary>One player's playback settings for one clip.</summary>
public sealed class ClipState
{
    private readonly AnimatableFloat?[] targets;
    private readonly float[] before;
    private AnimatedTree? figure;

    internal ClipState(Clip clip)
    {
        Clip = clip;
        Wrap = clip.Wrap;
        targets = new AnimatableFloat?[clip.Tracks.Count];
        before = new float[clip.Tracks.Count];
    }

    public Clip Clip { get; }

    public ClipWrap Wrap { get; set; }

    /// <summary>Below 0 the clip runs backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The position in seconds. If set before playing, playback starts there.</summary>
    public float Time { get; set; }

    /// <summary>The blend weight, from 0 (no effect) to 1.</summary>
    public float Weight { get; set; } = 1;

    internal ClipState Copy() => new(Clip) { Wrap = Wrap, Speed = Speed, Time = Time, Weight = Weight };

    /// <summary>Resolves the clip's targets. Called for every playback, because the tree may have changed.</summary>
    internal void Bind(SceneObject root)
    {
        for (int i = 0; i < targets.Length; i++)
        {
            targets[i] = Clip.Tracks[i].FindTarget(root);
            before[i] = targets[i]?.Value ?? 0;
        }
        figure = Clip.Joints.Count > 0 ? new(root, root.GetInChildren<Model>(inactive: true)) : null;
    }

    internal void Apply() => Apply(Time, Weight);

    internal void Apply(float time, float weight)
    {
        for (int i = 0; i < targets.Length; i++)
        {
            if (targets[i] is not { } target)
                continue;
            float value = Clip.Tracks[i].Curve.At(time);
            target.Value = weight >= 1 ? value : before[i] + (value - before[i]) * weight;
        }
        figure?.Add(Clip, time, weight);
        figure?.Apply();
    }
}
