/*
 * Declares the effect types of namespace Brask, where their names win over global types of the
 * same name, such as FXManager. State sits in public fields that callers read and set directly,
 * because Play, Stop and UpdateState have empty bodies and change none of it. The manager's load
 * methods return null, and activeFX holds only what callers put there.
 */
using Engine;
using static Brask.AssetManager;

namespace Brask;

public enum FXState { IDLE, PLAYING, WAIT_AFTER_PLAYING }

public class FXBase : Component
{
    public SceneObject? listener;
    public bool useStandardUpdate, skipTimeline, useFEBase, KeepAliveAfterFinish;
    public float CurrentTime, fxLength, fxPlayDuration;
    public FXState currentState;
    public Action<SceneObject>? FXPropCreatedCallback;
    public List<FXTrack> fxTrackList = [];
    public string Name => Object.Name;
    public void Play(SceneObject? listener = null) { }
    public void Stop() { }
    public void Reset() { }
    public void CleanUp() { }
    /// <summary>
    /// True even while currentState is PLAYING, so a loop waiting for the end leaves at its first
    /// check.
    /// </summary>
    public bool HasFinished() => true;
    public void RegisterListener(SceneObject obj) { }
    public void UpdateState(float dt) { }
}

public class FX : FXBase
{
    public bool loop, FinishedThisFrame;
    public SceneObject? OwnedProxy;
}

public sealed class Move : FXBase
{
    public Clip? targetAnim;
    public List<FXHitData> targetList = [];
    public FXHitData? proxyTarget;
    /// <summary>
    /// Separate from the inherited CurrentTime, which differs only in case: writing one leaves the
    /// other unchanged.
    /// </summary>
    public float currentTime;
    /// <summary>
    /// Ignores fxPlayDuration. Dividing by the result gives infinity, or NaN for 0 / 0.
    /// </summary>
    public float GetPlayDuration() => 0;
    public void SetTargets(IEnumerable<FXHitData> targets) { }
    public void SetCustomInfo(FXQuannCustomInfo info) { }
}

/// <summary>
/// As a record it compares by value: two hits on the same target are equal.
/// </summary>
public sealed record FXHitData(SceneObject? target);

public sealed record FXEventPayload(Move? SourceMove);

public sealed record FXEvent(bool hasPlayedEvent);

public sealed class FXQuannCustomInfo
{
    public float ProjectileTime;
    public int TeamId;
    public bool DontPlayImpact;
}

public class FXTrack
{
    public bool IsActive;
    public SceneObject? SrcPrefab;
    public List<FXEvent> eventList = [];
}

public sealed class FXTimeTrack : FXTrack;

public sealed class FXParticleTrack : FXTrack;

public sealed class FXProjectileTrack : FXTrack;

public sealed class FXTimelineTrack : FXTrack
{
    public Director? Director;
    public bool IsLastCameraPrioritized;
    public void SetCameraTargets() { }
}

public sealed class FXRendererCollector : Component;

public class FXVisibilityTracker : Component;

public sealed class FXCustomVisibilityTracker : FXVisibilityTracker;

public sealed class FXPropAnimationTrigger : Component
{
    public void OnTriggerEnter(Collider other) { }
}

public sealed class FXHitTargetsListener : Component
{
    public void Clear() { }
    public void SetAttacker(SceneObject attacker) { }
    public void AddTarget(SceneObject target) { }
    public void AddTargets(List<SceneObject> targets) { }
}

public sealed class FXPoolManager
{
    public static FXPoolManager? Instance => null;
    /// <summary>
    /// Creates an object on every call, so two calls with one key give two objects of the same
    /// name.
    /// </summary>
    public T Get<T>(string key) where T : Component, new() => new SceneObject(key).Add<T>();
    /// <summary>
    /// Leaves the object as it is, so the caller still has to dispose of it.
    /// </summary>
    public void Release(SceneObject target, string key) { }
}

public sealed class FXManager
{
    public static FXManager Instance { get; } = new();
    /// <summary>
    /// The object that Instance holds, so never null despite the nullable type.
    /// </summary>
    public static FXManager? Existing => Instance;
    public Dictionary<string, FX> activeFX { get; } = [];
    /// <summary>
    /// Null for every id, so callers need a path without an effect.
    /// </summary>
    public FX? LoadFX(string id, SceneObject? target, AssetStorage storage, bool useFXCache, object? arg = null, string index = "") => null;
    public Move? LoadMove(string id, SceneObject target, AssetStorage storage) => null;
    public Move? PreloadMove(string id, AssetStorage storage) => null;
    public void PreloadFX(string id, AssetStorage storage) { }
    public void RegisterPooledFX(string id) { }
    public void Finish(FX fx, SceneObject? proxy) { }
    public void Pause() { }
    public void Resume() { }
    public void Clear() { }
}

public static class BraskBootParams
{
    public static bool HasAppLaunched => true;
}
