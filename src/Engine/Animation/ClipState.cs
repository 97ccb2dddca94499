namespace Engine;

/// <summary>How one player plays one of its clips.</summary>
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

    /// <summary>Where it is, in seconds. Set before it is played, it starts there.</summary>
    public float Time { get; set; }

    /// <summary>From 0, nothing moves, to 1, all follows the clip.</summary>
    public float Weight { get; set; } = 1;

    internal ClipState Copy() => new(Clip) { Wrap = Wrap, Speed = Speed, Time = Time, Weight = Weight };

    /// <summary>Finds what the clip moves: anew for every play, because the tree may have changed.</summary>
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
