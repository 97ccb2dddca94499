/// <summary>Spawns and stops child effects.</summary>
public sealed class FXECTrack : FXTrack
{
    /// <summary>
    /// The lease number is kept from the time of registering, so that a later stop names that lease
    /// and not a newer one of the same effect object.
    /// </summary>
    private readonly Dictionary<string, (FX Effect, int Lease)> activeFX = [];

    protected override Type UsualEvent => typeof(FXSpawnECEvent);

    public override bool UsesPrefab() => false;

    /// <summary>Holds the event's child under its instance id, unless that id is taken.</summary>
    public void RegisterFXInstance(FXSpawnECEvent spawn)
    {
        if (spawn.instance is { } child)
            activeFX.TryAdd(spawn.instanceId, (child, child.LeaseNumber));
    }

    public void UnRegisterFXInstance(string instanceId)
    {
        // The entry is removed as it is read, so a second call with the same id does nothing.
        if (activeFX.Remove(instanceId, out var held))
            held.Effect.StopLease(held.Lease);
    }

    public override void ClearPrefab()
    {
        base.ClearPrefab();
        foreach (var (child, lease) in activeFX.Values)
            child.StopLease(lease);
        activeFX.Clear();
    }

    /// <summary>
    /// The track's own PrefabName is added to the ids from the events. Empty ids are dropped, but
    /// duplicates stay.
    /// </summary>
    internal IEnumerable<string> GetEffectIds() =>
        eventList.OfType<FXSpawnECEvent>().Select(static spawn => spawn.EC_ID).Append(PrefabName).Where(static id => id.Length > 0);
}
