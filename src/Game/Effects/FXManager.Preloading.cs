using Brask;
using Brask.Pellam;
using Engine;
using static Brask.AssetManager;

// Filling the asset cache, the event cache and the pools before a battle. Everything goes to temporary storage.
public sealed partial class FXManager
{
    /// <summary>Idle instances kept ready for each light and particle track of a preloaded move or projectile.</summary>
    public const int poolSize = 3;

    /// <summary>Adds one idle instance for each of the effect's tracks to the pool.</summary>
    public void PrewarmFX(FXBase effect)
    {
        var pool = GetOrAdd<FXPoolManager>();
        foreach (var track in effect.fxTrackList)
            if (track.HasInstanceSource)
                track.FillPool(pool, pool.GetIdleCount(track.PrefabName) + 1);
    }

    public void PreloadFX(string id, AssetStorage storage = AssetStorage.TEMPORARY)
    {
        if (IsLoaded(EFFECTS, id) || LoadTemplate(EFFECTS, id, AssetStorage.TEMPORARY)?.Get<FX>() is not { } fx)
            return;
        fx.SerializeIn(id);
        foreach (var audio in fx.GetTracksOfType<FXAudioTrack>())
            audio.Preload();
    }

    /// <summary>Preloads an effect, makes it a pooled one and readies one instance of each of its tracks.</summary>
    public void PreloadPooledFX(string id)
    {
        RegisterPooledFX(id);
        if (IsLoaded(EFFECTS, id))
            return;
        PreloadFX(id);
        if (LoadTemplate(EFFECTS, id, AssetStorage.TEMPORARY)?.Get<FX>() is { } fx)
            PrewarmFX(fx);
    }

    /// <returns>The move of the template.</returns>
    public Move? PreloadMove(string? id, AssetStorage storage = AssetStorage.TEMPORARY)
    {
        if (string.IsNullOrEmpty(id))
        {
            LogManager.LogError("NO MOVE FOUND!!!!");
            return null;
        }
        bool wasLoaded = IsLoaded(MOVES, id);
        var move = LoadTemplate(MOVES, id, AssetStorage.TEMPORARY)?.Get<Move>();
        if (move != null && !wasLoaded)
            PreloadTracks(move, id);
        return move;
    }

    public void PreloadProjectile(string id, AssetStorage storage = AssetStorage.TEMPORARY)
    {
        if (IsLoaded(PROJECTILES, id))
            return;
        if (LoadTemplate(PROJECTILES, id, AssetStorage.TEMPORARY)?.Get<FXProjectile>() is { } projectile)
            PreloadTracks(projectile, id);
        else
            LogManager.LogError("No asset found for " + id);
    }

    private static bool IsLoaded(string folder, string id) => AssetManager.Instance?.GetLoadedAsset(GetAssetId(folder, id)) != null;

    private void PreloadTracks(FXBase effect, string id)
    {
        effect.SerializeIn(id);
        foreach (var track in effect.fxTrackList)
        {
            switch (track)
            {
                case FXDynamicLightTrack or FXParticleTrack when track.HasInstanceSource:
                    track.FillPool(GetOrAdd<FXPoolManager>(), poolSize);
                    break;
                case FXAudioTrack audio:
                    audio.Preload();
                    break;
                case FXECTrack children:
                    foreach (string child in children.GetEffectIds())
                        PreloadFX(child);
                    break;
                case FXProjectileTrack projectiles:
                    foreach (var template in new[] { projectiles.hitProjectile, projectiles.flightProjectile }.OfType<SceneObject>())
                        PreloadProjectile(template.Name);
                    break;
            }
        }
    }
}
