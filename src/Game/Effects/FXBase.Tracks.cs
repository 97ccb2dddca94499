// Operations on all tracks.
public partial class FXBase
{
    /// <summary>The tracks on the effect's object, in the order in which they are updated.</summary>
    public List<FXTrack> fxTrackList => field ??= [.. Object.Components.OfType<FXTrack>()];

    /// <summary>Loads the events of the active tracks.</summary>
    /// <param name="id">Identifies the effect in the event cache.</param>
    public void SerializeIn(string id)
    {
        for (int i = 0; i < fxTrackList.Count; i++)
            if (fxTrackList[i].IsActive)
                fxTrackList[i].SerializeEventsIn(i, id);
    }

    public void SerializeOut() => fxTrackList.ForEach(static track => track.SerializeEventsOut());

    /// <summary>Creates the instances of the active tracks.</summary>
    /// <param name="arg">The team of animated models, if any.</param>
    public virtual void InitializeAssets(int group = 0, object? arg = null)
    {
        foreach (var track in fxTrackList)
        {
            if (!track.IsActive)
                continue;
            if (track is FXAnimationTrack animation && arg is int team)
                animation.useActorRenderer = team;
            track.Initialize();
        }
    }

    public virtual void DestroyAssets() => ForActiveTracks(static track => track.ClearPrefab());

    public virtual void Reset() => ForActiveTracks(static track => track.Reset());

    public virtual void Stop() => ForActiveTracks(static track => track.Stop());

    public void CleanUp() => fxTrackList.RemoveAll(static track => track.Destroyed);

    /// <param name="type">Only tracks of exactly this class; null for all.</param>
    public void ClearInstances(Type? type = null)
    {
        foreach (var track in fxTrackList)
            if (type == null || track.GetType() == type)
                track.ClearPrefab();
    }

    /// <summary>Appends the tracks of exactly that class.</summary>
    public List<T> GetTracksOfType<T>(List<T>? into = null) where T : FXTrack
    {
        into ??= [];
        foreach (var track in fxTrackList)
            if (track.GetType() == typeof(T))
                into.Add((T)track);
        return into;
    }

    public void UpdateTrack(float time)
    {
        foreach (var track in fxTrackList)
            track.UpdateTrack(time);
    }

    /// <summary>Attaches each track's instance to the target.</summary>
    protected void PlaceInstances()
    {
        foreach (var track in fxTrackList)
        {
            if (!track.UsesPrefab() || track.PrefabInstance is not { } instance)
                continue;
            track.SetupAsset(targetEntity);
            if (instance.Get<FXTransform>() is { } placement)
                (placement.Enabled, placement.transformInfo) = (true, track.transformInfo);
        }
    }

    protected void StopAllTracks() => fxTrackList.ForEach(static track => track.Stop());

    protected bool HasLiveParticles()
    {
        foreach (var track in fxTrackList)
            if (track is FXParticleTrack { IsActive: true, Particles: { } particles } && particles.IsAlive())
                return true;
        return false;
    }

    private void ForActiveTracks(Action<FXTrack> action)
    {
        foreach (var track in fxTrackList)
            if (track.IsActive)
                action(track);
    }
}
