using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>The pool of character instances, keyed by mercenary id.</summary>
public sealed class CombatActorPoolFacade(InstancePool pool, Transform transform)
{
    private readonly HashSet<Transform> spawned = [];

    /// <summary>The parent of characters that are not in a cinematic.</summary>
    public Transform Transform { get; set; } = transform;

    public bool IsPooled(string? key) => !string.IsNullOrEmpty(key) && pool.Has(key);

    public bool IsSpawned(Transform target) => spawned.Contains(target);

    /// <returns>Null if the pool has no entry for the key.</returns>
    public Transform? Spawn(string key, Vector3 position = default, Quaternion? rotation = null)
    {
        var character = pool.Spawn(key, position, rotation)?.Transform;
        if (character != null)
            spawned.Add(character);
        return character;
    }

    public void Despawn(Transform target) => TryDespawn(target);

    /// <returns>False if the object is not in use from this pool.</returns>
    public bool TryDespawn(Transform target) => spawned.Remove(target) && pool.Despawn(target.Object);

    public int GetTotalCount(string? key) => IsPooled(key) ? pool.Count(key!) : 0;

    public int GetDespawnedCount(string? key) => IsPooled(key) ? pool.CountFree(key!) : 0;

    /// <summary>Makes an entry under the template's name, with that many available instances.</summary>
    public void Create(SceneObject template, int count, Action<SceneObject>? onCreate) => pool.Add(template, count, onCreate);

    /// <summary>Tops an entry up to a total.</summary>
    public void CreateAdditional(string key, int totalCount, Action<SceneObject>? onCreate)
    {
        int missing = totalCount - GetTotalCount(key);
        if (missing > 0 && !pool.Add(key, missing, onCreate))
            LogManager.Log("Cannot create additional pooled object. No pool found! Key=" + key);
    }

    /// <summary>Destroys an entry with all its instances.</summary>
    public void Unload(string key) => pool.Remove(key);

    public void ClearAll()
    {
        pool.Clear();
        spawned.Clear();
    }
}
