using Brask;
using Brask.Sarvik;
using Engine;

/// <summary>One lane of an effect: a list of timed events and, for most kinds, an instance of a template that they act on.</summary>
public partial class FXTrack : Component
{
    public SceneObject? srcPrefab;
    public FXTransformInfo transformInfo = new();

    /// <summary>Inactive tracks are not loaded, updated or stopped.</summary>
    [Stored] public new bool IsActive { get; set; } = true;

    public SceneObject? SrcPrefab => srcPrefab;

    public FXBase? parentContainer => field ??= Get<FXBase>();

    /// <summary>The instance's key in the effect pool.</summary>
    public virtual string PrefabName => srcPrefab?.Name ?? "";

    public SceneObject? PrefabInstance
    {
        get => field.Live();
        set
        {
            field = value;
            if (value != null && value.Get<FXTransform>() == null)
                value.Add(this is FXParticleTrack ? typeof(FXParticleTransform) : typeof(FXTransform));
        }
    }

    internal virtual bool HasInstanceSource => srcPrefab != null && UsesPrefab();

    /// <summary>Whether the effect places the track's instance on its target.</summary>
    public virtual bool UsesPrefab() => true;

    /// <summary>Takes a fresh instance from the pool.</summary>
    public virtual void Initialize()
    {
        ClearPrefab();
        if (!HasInstanceSource)
            return;
        var instance = Borrow(FXManager.Instance.GetOrAdd<FXPoolManager>());
        (instance.Transform.WorldPosition, instance.Transform.WorldRotation) = (Transform.WorldPosition, Transform.WorldRotation);
        PrefabInstance = instance;
    }

    /// <summary>Returns the instance to the pool.</summary>
    public virtual void ClearPrefab()
    {
        if (PrefabInstance is not { } instance)
            return;
        PrefabInstance = null;
        if (FXPoolManager.Instance is { } pool)
            pool.Release(instance, PrefabName);
        else
            instance.Destroy();
    }

    public virtual void Reset()
    {
    }

    public virtual void Stop()
    {
    }

    public virtual void ResetTrack()
    {
    }

    /// <summary>Makes sure that the pool holds so many idle instances.</summary>
    internal void FillPool(FXPoolManager pool, int count)
    {
        foreach (var instance in Enumerable.Range(0, count).Select(_ => Borrow(pool)).ToList())
            pool.Release(instance, PrefabName);
    }

    protected virtual SceneObject Borrow(FXPoolManager pool) => pool.GetByKey(srcPrefab!, PrefabName);

    /// <summary>Whether the graphics quality allows this kind of track.</summary>
    protected virtual bool IsAllowedBy(RenderProfile profile) => true;

    protected override void OnCreate()
    {
        if (BraskBootParams.HasAppLaunched && RenderProfileManager.GetActiveProfile() is { } profile)
            IsActive &= IsAllowedBy(profile);
    }

    protected override void OnDestroy()
    {
        ClearPrefab();
        // The manager's cache may keep the events, and through them would keep the whole battle.
        foreach (var timed in eventList)
            timed.parentTrack = null;
    }

    /// <summary>The time as a fraction of the effect's length; null when the track is inactive or there is no length.</summary>
    protected float? FindProgress(float time) =>
        IsActive && parentContainer is { fxLength: > 0 } effect ? Math.Clamp(time / effect.fxLength, 0, 1) : null;
}
