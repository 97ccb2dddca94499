using System.Numerics;

namespace Engine;

/// <summary>A skinned mesh with its joints and poses, built from a recipe and shared by all models that show it.</summary>
public sealed class Figure
{
    private const string NEUTRAL = "neutral";

    /// <summary>The shadow's size relative to the body.</summary>
    private const float SHADOW_SCALE = 0.1f;

    private readonly FigureRecipe recipe;
    private FigureMoves? moves;

    internal Figure(FigureRecipe recipe, Skeleton skeleton, FigureMesh built)
    {
        this.recipe = recipe;
        Mesh = built.Mesh;
        JointRadii = built.JointRadii;
        Joints = [.. skeleton.Joints.Select(joint => Relative(joint, skeleton.Joints))];
        InverseBindPose = [.. skeleton.Joints.Select(Inverse)];
        IsInked = recipe.Ink;
        Height = built.Height;
        ShadowRadius = recipe.IsScenery ? 0 : built.Breadth + SHADOW_SCALE;
        Scale = recipe.ScaleOf(skeleton);
    }

    public string Id => recipe.Id;

    /// <summary>Joints and sockets, each after its parent.</summary>
    public IReadOnlyList<FigureJoint> Joints { get; }

    /// <summary>The factor that scales rig-sized moves to this figure.</summary>
    public float Scale { get; }

    /// <summary>From the ground to the top of its head or hat in the neutral pose, ignoring what it holds.</summary>
    public float Height { get; }

    /// <summary>The recipe's text metadata: name, class, affinity and so on.</summary>
    public IReadOnlyDictionary<string, string> Notes => recipe.Notes;

    public IEnumerable<string> Poses => recipe.Poses.Keys;

    public Mesh Mesh { get; }

    /// <summary>The hero's awakened form, or this figure if it has none.</summary>
    public Figure Awakened => field ??= recipe.Awakened?.Build() ?? this;

    /// <summary>Its clips by name.</summary>
    public IReadOnlyDictionary<string, Clip> Moves => (moves ??= new(Id, recipe.Bundle)).Clips;

    /// <summary>The transforms from mesh space to each joint's space.</summary>
    internal Matrix4x4[] InverseBindPose { get; }

    internal float[] JointRadii { get; }

    internal bool IsInked { get; }

    /// <summary>The radius of its blob shadow; 0 for scenery.</summary>
    internal float ShadowRadius { get; }

    /// <exception cref="FormatException">There is no such pose.</exception>
    internal FigurePose? GetPose(string? name)
    {
        name ??= recipe.Pose;
        if (name is null or NEUTRAL)
            return null;
        return recipe.Poses.GetValueOrDefault(name) ?? throw new FormatException($"{Id} has no pose '{name}'{Suggestions.HintOrAll(name, [.. Poses, NEUTRAL])}");
    }

    private static Matrix4x4 Inverse(Skeleton.Joint joint) =>
        Matrix4x4.CreateTranslation(-RightHanded.Mirror(joint.FittedPosition))
        * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(RightHanded.Mirror(joint.Rotation)));

    private static FigureJoint Relative(Skeleton.Joint joint, IReadOnlyList<Skeleton.Joint> all)
    {
        var position = joint.Parent < 0 ? joint.FittedPosition : joint.FittedPosition - all[joint.Parent].FittedPosition;
        return new(joint.Name, joint.Parent, RightHanded.Mirror(position), RightHanded.Mirror(joint.Rotation));
    }
}
