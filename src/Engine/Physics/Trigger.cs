namespace Engine;

/// <summary>
/// A volume that tells the components of its object when a moving collider enters or leaves it: those that are
/// <see cref="ITriggerEnter"/> or <see cref="ITriggerExit"/>.
/// </summary>
public sealed class Trigger : Collider
{
    private readonly List<Collider> inside = [];

    internal bool IsEmpty => inside.Count == 0;

    /// <summary>Runs in step 4, and once more after the trigger was disabled.</summary>
    internal void UpdateContacts(List<Collider> moving)
    {
        for (int i = inside.Count - 1; i >= 0; i--)
        {
            var other = inside[i];
            if (Overlaps(other))
                continue;
            inside.RemoveAt(i);
            Notify(other, entered: false);
        }
        foreach (var other in moving)
        {
            if (inside.Contains(other) || !Overlaps(other))
                continue;
            inside.Add(other);
            Notify(other, entered: true);
        }
    }

    private bool Overlaps(Collider other) =>
        IsActive && other is { IsActive: true, Moving: true } && other != this && WorldShape.Overlap(WorldShape, other.WorldShape);

    private void Notify(Collider other, bool entered)
    {
        foreach (var component in Object.Components)
        {
            if (!component.IsActive)
                continue;
            try
            {
                if (entered)
                    (component as ITriggerEnter)?.OnTriggerEnter(other);
                else
                    (component as ITriggerExit)?.OnTriggerExit(other);
            }
            catch (Exception error)
            {
                Log.Error($"{component}: a trigger callback failed", error);
            }
        }
    }
}
