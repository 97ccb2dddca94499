namespace Engine;

/// <summary>
/// All that clips have moved on one tree so far. In each frame clips are added with their shares, then their mix is
/// shown. What a clip moves is looked up when it is added for the first time.
/// </summary>
/// <param name="model">The figure within the tree, if there is one: its joints stand by nature as they were drawn.</param>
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
        if (!targetsByClip.TryGetValue(clip, out var places))
            targetsByClip[clip] = places = Find(clip);
        for (int i = 0; i < places.Joints.Length; i++)
            places.Joints[i]?.Add(clip.Joints[i], time, share);
        for (int i = 0; i < places.Numbers.Length; i++)
            places.Numbers[i]?.Add(clip.Tracks[i].Curve.At(time), share);
    }

    /// <summary>The mix; what no clip of this frame moves stands as it did before the first clip.</summary>
    public void Apply()
    {
        foreach (var joint in joints)
            joint.Apply();
        foreach (var number in numbers)
            number.Apply();
    }

    /// <summary>The mix over what is shown already, as far as it weighs.</summary>
    public void ApplyOnTop()
    {
        foreach (var joint in joints)
            joint.ApplyOnTop();
        foreach (var number in numbers)
            number.ApplyOnTop();
    }

    private ClipTargets Find(Clip clip) => new(
        [.. clip.Joints.Select(track => Find(track.Joint))],
        [.. clip.Tracks.Select(Find)]);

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
