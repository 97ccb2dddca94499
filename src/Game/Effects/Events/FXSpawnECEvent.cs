/*
 * When triggered, finds a target, loads the child effect onto it and plays it. The parent may
 * rewrite the child's id first, and passes on its tones. A child with an instanceId is registered
 * on the track, where a stop event can reach it.
 */
using Brask;
using Engine;
using Newtonsoft.Json;

/// <summary>Starts a child effect. The effect manager advances it, whoever advances its parent.</summary>
[FXEvent(typeof(FXECTrack))]
public sealed class FXSpawnECEvent : FXEvent
{
    public enum EC_SOURCE
    {
        SOURCE = 0,
        TARGET = 1,
        PROXY = 2,
    }

    public string EC_ID = "";

    /// <summary>Lets a <see cref="FXStopECEvent"/> stop the child.</summary>
    public string instanceId = "";

    public EC_SOURCE instanceTransform;

    [JsonIgnore] public FX? instance;

    /// <summary>
    /// Clone copies the event member by member, so without this the copy would refer to the same
    /// child.
    /// </summary>
    public override void Initialize() => instance = null;

    public override void StartEvent()
    {
        if (EC_ID.Length == 0 || Effect is not { } owner)
            return;
        EC_ID = owner.FXECStart?.Invoke(EC_ID) ?? EC_ID;
        if (FindTarget(owner) is not { } target)
            return;
        instance = FXManager.Instance.LoadFX(EC_ID, target, useFXCache: true);
        if (instance == null)
            return;
        // Set on the loaded child, as is the preview mode below, because ResetForReuse clears
        // both.
        instance.InheritedTones = owner.FindTones();
        if (instanceId.Length > 0)
            (parentTrack as FXECTrack)?.RegisterFXInstance(this);
        instance.EnablePreview(!BraskBootParams.HasAppLaunched);
        instance.Play();
    }

    /// <summary>
    /// The order of the cases matters. A move without a proxy target treats PROXY like TARGET,
    /// SOURCE falls through to the effect's own target, and a projectile ignores the setting.
    /// </summary>
    private SceneObject? FindTarget(FXBase owner) => owner switch
    {
        Move { HasProxyTarget: true } move when instanceTransform == EC_SOURCE.PROXY => move.proxyTarget!.target,
        Move move when instanceTransform != EC_SOURCE.SOURCE => move.GetTargetSingle(move.ProjectileIndex),
        FXProjectile projectile => projectile.userData,
        _ => owner.targetEntity,
    };
}
