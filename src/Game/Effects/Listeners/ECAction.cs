using Brask.Pellam;
using Engine;

/// <summary>One effect of an <see cref="ECActionSet"/>.</summary>
public sealed record ECAction
{
    public string UniqueID = Guid.NewGuid().ToString();
    public SceneObject? ECTarget;

    /// <summary>The effect's template; its name is the effect id.</summary>
    public SceneObject? EC;

    public string BroadcastID = "";

    /// <summary>The effect loops.</summary>
    public bool Persistent;

    public bool PlayOnAwake;
    public bool HasDependency;
    public List<DependencyInfo> Dependencies = [];
    public bool CleanUpOnLoad;

    public bool MarkedForClean { get; private set; }

    public string DisplayName => ECTarget?.Name ?? "New EC Action";

    public void Activate()
    {
        if (!CheckDependency())
            return;
        if (EC != null && FXManager.Instance.LoadFX(EC.Name, ECTarget, useFXCache: true) is { } fx)
        {
            fx.loop = Persistent;
            fx.Play();
        }
        else
        {
            LogManager.LogError("Could not find activate fx for: " + EC?.Name);
        }
        MarkedForClean |= CleanUpOnLoad && ECTarget != null;
    }

    /// <summary>True when every action that it depends on belongs to a set that has started.</summary>
    public bool CheckDependency() =>
        !HasDependency || Dependencies.TrueForAll(needed => ECActionSet.ECPool.Exists(action => action.UniqueID == needed?.DependencyID));
}
