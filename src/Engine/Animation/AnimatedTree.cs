namespace Engine;

/// <summary>
/// Blends clips on one object tree. Each frame, clips are added with their weights and the result is applied. A clip's
/// targets are resolved the first time it is added.
/// </summary>
/// <param name="model">The model in the tree, if any. It supplies the joints' rest poses.</param>
internal sealed class AnimatedTree(SceneObject root, Model? model)
{
    private readonly Dictionary<Clip, ClipTargets> targetsByClip = [];
    private readonly Dictionary<string, AnimatedJoint?> jointsByName = [];
    private readonly Dictionary<(string Path, string Field), AnimatedNumber?> numbersByField = [];
    private readonly List<AnimatedJoint> joints = [];
    private readonly List<AnimatedNumber> numbers = [];

    /// <param name="Joints">In the order of the clip's tracks; null where the tree has no such joint.</param>
    private sealed record ClipTargets(AnimatedJoint?[] Joints, AnimatedNumber?[] Numbers);

    /// <param name="time">In seconds.</param>
    public void Add(Clip clip, float time, float share)
    {
        if (share <= 0)
            return;
        var targets = TargetsOf(clip);
        for (int i = 0; i < targets.Joints.Length; i++)
            targets.Joints[i]?.Add(clip.Joints[i], time, share);
        for (int i = 0; i < targets.Numbers.Length; i++)
            targets.Numbers[i]?.Add(clip.Tracks[i].Curve.At(time), share);
    }

    /// <summary>Moves the clip's joints as far as the clips added before leave them at rest.</summary>
    public void AddToResting(Clip clip, float time)
    {
        var targets = TargetsOf(clip);
        for (int i = 0; i < targets.Joints.Length; i++)
            targets.Joints[i]?.AddToResting(clip.Joints[i], time);
    }

    /// <summary>Applies the blend. Targets that no clip animates in this frame return to their original values.</summary>
    public void Apply()
    {
        foreach (var joint in joints)
            joint.Apply();
        foreach (var number in numbers)
            number.Apply();
    }

    /// <summary>Blends over the current pose by the accumulated weight.</summary>
    public void ApplyOnTop()
    {
        foreach (var joint in joints)
            joint.ApplyOnTop();
        foreach (var number in numbers)
            number.ApplyOnTop();
    }

    private ClipTargets TargetsOf(Clip clip)
    {
        if (!targetsByClip.TryGetValue(clip, out var targets))
            targetsByClip[clip] = targets = new([.. clip.Joints.Select(track => Find(track.Joint))], [.. clip.Tracks.Select(Find)]);
        return targets;
    }

    private AnimatedJoint? Find(string joint)
    {
        if (!jointsByName.TryGetValue(joint, out var found))
        {
            jointsByName[joint] = found = model?.Figure is { } figure ? FindIn(figure, joint) : FindBelow(joint);
            if (found is not null)
                joints.Add(found);
        }
        return found;
    }

    private AnimatedJoint? FindIn(Figure figure, string name)
    {
        for (int i = 0; i < figure.Joints.Count; i++)
            if (figure.Joints[i].Name == name)
                return new(model!.Joints[i], figure.Joints[i].Position, figure.Scale);
        return null;
    }

    private AnimatedJoint? FindBelow(string name) => root.FindDescendant(name, inactive: true)?.Transform is { } joint
        ? new(joint, joint.LocalPosition, scale: 1)
        : null;

    private AnimatedNumber? Find(ClipTrack track)
    {
        if (!numbersByField.TryGetValue((track.Path, track.Field), out var found))
        {
            numbersByField[(track.Path, track.Field)] = found = track.FindTarget(root) is { } target ? new(target) : null;
            if (found is not null)
                numbers.Add(found);
        }
        return found;
    }
}
