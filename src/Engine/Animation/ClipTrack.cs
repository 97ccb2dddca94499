namespace Engine;

/// <summary>One number that a clip moves.</summary>
/// <param name="Path">From the player's object down; empty for that object itself.</param>
/// <param name="Field">
/// A member of the transform, the object or a component, or a part of one such as "Position.y". Where several components
/// have it, the first one's, or that of the class named before it: "OpacityGroup.Alpha".
/// </param>
public sealed record ClipTrack(string Path, string Field, Curve Curve)
{
    /// <summary>What it moves on that tree; null where the path or the field leads nowhere.</summary>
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
