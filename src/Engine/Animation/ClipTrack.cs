namespace Engine;

/// <summary>A curve that animates one float.</summary>
/// <param name="Path">The path from the player's object; empty for that object itself.</param>
/// <param name="Field">
/// A member of the transform, the object or a component, or part of one, such as "Position.y". If several components have
/// it, the first is used unless a class is named: "OpacityGroup.Alpha".
/// </param>
public sealed record ClipTrack(string Path, string Field, Curve Curve)
{
    /// <summary>Resolves the target in that tree; null if the path or field doesn't exist.</summary>
    internal AnimatableFloat? FindTarget(SceneObject root)
    {
        if (root.Child(Path) is not { } target)
            return null;
        if (AnimatableMember.Find(target.Transform.GetType(), Field) is { } placement)
            return placement.On(target.Transform);
        if (AnimatableMember.Find(typeof(SceneObject), Field) is { } own)
            return own.On(target);
        for (int i = 0; i < target.Components.Count; i++)
        {
            var type = target.Components[i].GetType();
            string field = Field.StartsWith(type.Name + ".", StringComparison.Ordinal) ? Field[(type.Name.Length + 1)..] : Field;
            if (AnimatableMember.Find(type, field) is { } member)
                return member.On(target.Components[i]);
        }
        return null;
    }
}
