using System.Numerics;

namespace Engine;

/// <summary>
/// A figure's joints during building, in the authored right-handed space: rest positions, positions after applying
/// proportions, and scale factors.
/// </summary>
internal sealed class Skeleton
{
    private readonly List<Joint> joints = [];
    private readonly Dictionary<string, int> byName = [];

    /// <param name="RestPosition">The neutral position.</param>
    /// <param name="FittedPosition">The same with the figure's proportions.</param>
    public sealed record Joint(string Name, int Parent, Vector3 RestPosition, Vector3 FittedPosition, Vector3 Fit, Quaternion Rotation, bool IsSocket);

    public Skeleton(Rig rig, IEnumerable<(string Name, string? Parent, Vector3 Position)> changes, Dictionary<string, Vector3> fit)
    {
        var definitions = rig.Joints.ToDictionary(joint => joint.Name, joint => (joint.Parent, joint.Position));
        foreach (var (name, parent, position) in changes)
        {
            if (parent is not null || definitions.ContainsKey(name))
            {
                definitions[name] = (parent ?? definitions[name].Parent, position);
                continue;
            }
            // A name without a side applies to both sides.
            if (!definitions.ContainsKey(name + "L"))
                throw new FormatException($"A new joint '{name}' needs a parent");
            definitions[name + "L"] = (definitions[name + "L"].Parent, position);
            definitions[name + "R"] = (definitions[name + "R"].Parent, RightHanded.Mirror(position));
        }
        foreach (string name in definitions.Keys)
            Place(name, definitions, fit);
        foreach (var socket in rig.Sockets)
        {
            var holder = joints[Find(socket.Joint)];
            Add(new(socket.Name, byName[socket.Joint], socket.Position, Moved(holder, socket.Position), Vector3.One, socket.Rotation, true));
        }
    }

    public IReadOnlyList<Joint> Joints => joints;

    /// <exception cref="FormatException">There is no such joint.</exception>
    public int Find(string name) =>
        byName.TryGetValue(name, out int joint) ? joint : throw new FormatException($"There is no joint '{name}'{Suggestions.Hint(name, byName.Keys)}");

    /// <summary>The joint itself, or those of both sides where the name has none.</summary>
    public (int Left, int Right) FindSides(string name) =>
        byName.TryGetValue(name, out int joint) ? (joint, joint)
        : byName.TryGetValue(name + "L", out int left) ? (left, byName[name + "R"])
        : (Find(name), 0);

    /// <summary>Applies the figure's proportions to a point bound to the joint.</summary>
    public static Vector3 Moved(Joint joint, Vector3 point) => joint.FittedPosition + joint.Fit * (point - joint.RestPosition);

    private int Place(string name, Dictionary<string, (string? Parent, Vector3 Position)> definitions, Dictionary<string, Vector3> fit)
    {
        if (byName.TryGetValue(name, out int known))
            return known;
        if (!definitions.TryGetValue(name, out var joint))
            throw new FormatException($"There is no joint '{name}'{Suggestions.Hint(name, definitions.Keys)}");
        int parent = joint.Parent is null ? -1 : Place(joint.Parent, definitions, fit);
        var placed = parent < 0 ? joint.Position : Moved(joints[parent], joint.Position);
        string bare = name[^1] is 'L' or 'R' ? name[..^1] : name;
        var thickness = fit.TryGetValue(name, out var own) || fit.TryGetValue(bare, out own) || fit.TryGetValue("all", out own) ? own : Vector3.One;
        return Add(new(name, parent, joint.Position, placed, thickness, Quaternion.Identity, false));
    }

    private int Add(Joint joint)
    {
        joints.Add(joint);
        return byName[joint.Name] = joints.Count - 1;
    }
}
