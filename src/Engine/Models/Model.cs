using System.Numerics;

namespace Engine;

/// <summary>Shows a figure. Its joints and sockets are ordinary objects below it, found by their names.</summary>
public sealed partial class Model : Renderer
{
    private static readonly UniformName erode = "erode";

    private Figure? source;
    private bool awakened;
    private string? pose;
    private Transform[] joints = [];
    private Vector4[] rows = [];

    public Figure? Source
    {
        get => source;
        set
        {
            source = value;
            Build();
        }
    }

    /// <summary>Shows the hero's awakened form.</summary>
    public bool Awakened
    {
        get => awakened;
        set
        {
            awakened = value;
            Build();
        }
    }

    /// <summary>The pose while no animation plays. Defaults to the figure's; "neutral" is the bind pose.</summary>
    public string? Pose
    {
        get => pose;
        set
        {
            pose = value;
            ResetPose();
        }
    }

    /// <summary>Draws a blob shadow, if the figure has one.</summary>
    public bool HasShadow { get; set; } = true;

    /// <summary>The tones of the effects that belong to this model; by default its figure's affinity.</summary>
    [NotStored]
    public string? Tones { get => field ?? Figure?.Notes.GetValueOrDefault("affinity"); set; }

    /// <summary>The shadow shrinks as the figure dissolves.</summary>
    internal float ShadowRadius => HasShadow && Figure is { } figure ? figure.ShadowRadius * (1 - (Overrides().Find(erode)?.X ?? 0)) : 0;

    /// <summary>The displayed figure: the source or its awakened form.</summary>
    public Figure? Figure { get; private set; }

    /// <summary>In the order of the figure's list.</summary>
    public IReadOnlyList<Transform> Joints => joints;

    /// <summary>The bounds of the current pose.</summary>
    public override Bounds Bounds
    {
        get
        {
            if (Figure is not { } figure)
                return new(Transform.WorldPosition, Transform.WorldPosition);
            var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
            var scale = Vector3.Abs(Transform.WorldScale);
            float largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
            for (int i = 0; i < joints.Length; i++)
            {
                if (figure.JointRadii[i] == 0)
                    continue;
                var reach = new Vector3(figure.JointRadii[i] * largest);
                min = Vector3.Min(min, joints[i].WorldPosition - reach);
                max = Vector3.Max(max, joints[i].WorldPosition + reach);
            }
            return new(min, max);
        }
    }

    private protected override ReadOnlySpan<Vector4> JointRows
    {
        get
        {
            var toJoint = Figure!.InverseBindPose;
            for (int i = 0; i < joints.Length; i++)
            {
                var toWorld = toJoint[i] * joints[i].ToWorld;
                rows[i * 3] = new(toWorld.M11, toWorld.M21, toWorld.M31, toWorld.M41);
                rows[i * 3 + 1] = new(toWorld.M12, toWorld.M22, toWorld.M32, toWorld.M42);
                rows[i * 3 + 2] = new(toWorld.M13, toWorld.M23, toWorld.M33, toWorld.M43);
            }
            return rows;
        }
    }

    internal override IMesh? MeshFor(Camera camera) => Figure?.Mesh;

    protected override void OnEnable()
    {
        base.OnEnable();
        GroundShadows.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        GroundShadows.Remove(this);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var model = (Model)copy;
        model.source = source;
        model.awakened = awakened;
        model.pose = pose;
        model.Figure = Figure;
        model.HasShadow = HasShadow;
        // The joints were copied with the tree.
        model.joints = [.. joints.Select(copier.Find)];
        model.rows = new Vector4[rows.Length];
    }
}
