using Engine;

/// <summary>Turns one hit of an effect into one hit message to the attacker for each target.</summary>
public sealed class FXHitTargetsListener : Component
{
    private readonly List<SceneObject> targets = [];
    private SceneObject? attacker;

    public void Clear() => targets.Clear();

    public void SetAttacker(SceneObject? source) => attacker = source;

    public void AddTarget(SceneObject target)
    {
        if (!targets.Contains(target))
            targets.Add(target);
    }

    public void AddTargets(IEnumerable<SceneObject> added)
    {
        foreach (var target in added)
            AddTarget(target);
    }

    [Handler]
    private void OnFXHitEvent()
    {
        for (int left = targets.Count; left > 0; left--)
            attacker?.Send("OnFXHitEvent", new FXEventPayload(FXEventType.HIT));
    }
}
