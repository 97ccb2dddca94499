using Brask;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;
using static Brask.AssetManager;

// Spawning effects and moves.
public sealed partial class FXManager
{
    private readonly HashSet<string> pooledFX = [];

    /// <summary>Later spawns of that effect reuse pooled objects.</summary>
    public void RegisterPooledFX(string id) => pooledFX.Add(id);

    public void ClearPooledFX() => pooledFX.Clear();

    /// <summary>Spawns an effect, ready for <see cref="FX.Play"/>.</summary>
    /// <param name="useFXCache">Spawns nothing while the same effect plays on the target with the same index.</param>
    /// <param name="arg">The team of animated models.</param>
    /// <param name="index">Tells apart several plays of one effect on one target.</param>
    public FX? LoadFX(
        string id, SceneObject? target, AssetStorage storage = AssetStorage.TEMPORARY, bool useFXCache = false,
        object? arg = null, string index = "")
    {
        if (!CanSpawn(id, target))
            return null;
        if (BraskBootParams.HasAppLaunched && pooledFX.Contains(id))
            return LoadPooledFX(id, target, index, storage);
        string key = GetKey(id, target!, index);
        return FreeKey(key, useFXCache) && LoadTemplate(EFFECTS, id, storage) is { } template
            ? Spawn(template, id, key, target!, arg)
            : null;
    }

    /// <summary>Spawns an effect from a template that is already loaded.</summary>
    public FX? LoadFX(SceneObject template, SceneObject? target, bool useFXCache = false)
    {
        if (!CanSpawn(template.Name, target))
            return null;
        string key = GetKey(template.Name, target!, "");
        return FreeKey(key, useFXCache) ? Spawn(template, template.Name, key, target!, null) : null;
    }

    /// <summary>Takes the effect from the pool. While it plays on the target with that index, returns the playing one.</summary>
    public FX? LoadPooledFX(string id, SceneObject? target, string index = "", AssetStorage storage = AssetStorage.TEMPORARY)
    {
        if (!CanSpawn(id, target))
            return null;
        string key = GetKey(id, target!, index);
        if (activeFX.GetValueOrDefault(key).Live() is { } playing)
        {
            OnFxFinish?.Invoke(playing.Object);
            OnFxStart?.Invoke(playing.Object);
            return playing;
        }

        var pool = GetOrAdd<FXPoolManager>();
        var instance = pool.Get(id, createIfDoesntExist: false);
        if (instance == null && LoadTemplate(EFFECTS, id, storage) is { } template && template.Get<FX>() != null)
            instance = pool.GetByKey(template, id);
        return instance != null && InitializePooledFx(instance, id, target) is { } fx ? Activate(fx, key) : null;
    }

    public static FX? InitializePooledFx(SceneObject effectObject, string id, SceneObject? target)
    {
        if (effectObject.Get<FX>() is not { } fx)
            return null;
        fx.ResetForReuse();
        fx.isPooled = true;
        Prepare(fx, id, target, null);
        return fx;
    }

    /// <summary>Spawns a move. The caller plays and advances it.</summary>
    public Move? LoadMove(string id, SceneObject? target, AssetStorage storage = AssetStorage.TEMPORARY)
    {
        if (!FXSystemEnabled || LoadTemplate(MOVES, id, storage) is not { } template || template.Get<Move>() == null)
            return null;
        var move = template.Copy().Get<Move>()!;
        OnMoveLoad?.Invoke(id);
        move.Object.Name = id;
        Prepare(move, id, target, null);
        return move;
    }

    private static string GetKey(string id, SceneObject target, string index) => $"{id}_{target.Id}{index}";

    private static string GetAssetId(string folder, string id) => folder + id + AssetId.TemplateExtension;

    private static SceneObject? LoadTemplate(string folder, string id, AssetStorage storage) =>
        AssetManager.Instance?.LoadAsset(GetAssetId(folder, id), storage) as SceneObject;

    private static void Prepare(FXBase effect, string id, SceneObject? target, object? arg)
    {
        effect.targetEntity = target;
        try
        {
            effect.SerializeIn(id);
        }
        catch (JsonException)
        {
            effect.Object.Destroy();
            throw;
        }
        effect.InitializeAssets(0, arg);
    }

    private bool CanSpawn(string id, SceneObject? target)
    {
        if (FXSystemEnabled && target.Live() == null)
            LogManager.LogError("Trying to play FX on null gameobject for id " + id + "!");
        return FXSystemEnabled && target.Live() != null;
    }

    /// <returns>False when the effect that holds the key is to be kept.</returns>
    private bool FreeKey(string key, bool keepPlaying)
    {
        if (activeFX.GetValueOrDefault(key).Live() is not { } playing)
            return true;
        if (!keepPlaying)
            Unlist(playing);
        return !keepPlaying;
    }

    private FX? Spawn(SceneObject template, string id, string key, SceneObject target, object? arg)
    {
        if (template.Get<FX>() == null)
            return null;
        var fx = template.Copy(Object).Get<FX>()!;
        fx.Object.Name = id;
        Prepare(fx, id, target, arg);
        return Activate(fx, key);
    }

    private FX Activate(FX fx, string key)
    {
        if (BraskBootParams.HasAppLaunched)
            activeFX[fx.ActiveKey = key] = fx;
        OnFxStart?.Invoke(fx.Object);
        return fx;
    }
}
