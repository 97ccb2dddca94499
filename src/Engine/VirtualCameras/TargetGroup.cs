using System.Numerics;

namespace Engine;

/// <summary>Several targets that a virtual camera follows together. Its object is moved to their centre.</summary>
public sealed class TargetGroup : Component
{
    public List<GroupTarget> Targets { get; set; } = [];

    /// <summary>Moves to the weighted centre of its targets, if it has any.</summary>
    internal void Update()
    {
        var sum = Vector3.Zero;
        float weight = 0;
        foreach (var entry in Targets)
        {
            if (entry.Target.Live() is not { } target)
                continue;
            sum += target.WorldPosition * entry.Weight;
            weight += entry.Weight;
        }
        if (weight > 0)
            Transform.WorldPosition = sum / weight;
    }

    /// <summary>The half extents along that rotation's right and up axes.</summary>
    internal Vector2 HalfSize(Quaternion view)
    {
        var half = Vector2.Zero;
        float heaviest = 0;
        foreach (var entry in Targets)
            heaviest = MathF.Max(heaviest, entry.Weight);
        foreach (var entry in Targets)
        {
            if (entry.Target.Live() is not { } target || entry.Weight <= 0)
                continue;
            var offset = Vector3.Transform(target.WorldPosition - Transform.WorldPosition, Quaternion.Conjugate(view));
            // A target that is being faded out needs less and less room.
            half = Vector2.Max(half, (new Vector2(MathF.Abs(offset.X), MathF.Abs(offset.Y)) + new Vector2(entry.Radius)) * (entry.Weight / heaviest));
        }
        return half;
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((TargetGroup)copy).Targets = copier.Value(Targets);
    }

    protected override void OnEnable() => VirtualCameras.Add(this);

    protected override void OnDisable() => VirtualCameras.Remove(this);
}
