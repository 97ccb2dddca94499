namespace Engine;

/// <summary>
/// A volume that tells the components of its object when a moving collider enters or leaves it: those that are
/// <see cref="ITriggerEnter"/> or <see cref="ITriggerExit"/>.
/// </summary>
public sealed class Trigger : Collider
{
    private readonly List<Collider> within = [];

    internal bool IsEmpty => within.Count == 0;

    /// <summary>Step 4 of each frame, and once more after it was switched off.</summary>
    internal void Feel(List<Collider> moving)
    {
        for (int i = within.Count - 1; i >= 0; i--)
        {
            var other = within[i];
            if (Touches(other))
                continue;
            within.RemoveAt(i);
            Tell(other, entered: false);
        }
        foreach (var other in moving)
        {
            if (within.Contains(other) || !Touches(other))
                continue;
            within.Add(other);
            Tell(other, entered: true);
        }
    }

    private bool Touches(Collider other) =>
        IsActive && other is { IsActive: true, Moving: true } && other != this && ColliderForm.Touch(Form, other.Form);

    private void Tell(Collider other, bool entered)
    {
        foreach (var hearer in Object.Components)
        {
            if (!hearer.IsActive)
                continue;
            try
            {
                if (entered)
                    (hearer as ITriggerEnter)?.OnTriggerEnter(other);
                else
                    (hearer as ITriggerExit)?.OnTriggerExit(other);
            }
            catch (Exception error)
            {
                Log.Error($"{hearer}: what it does when touched failed", error);
            }
        }
    }
}
