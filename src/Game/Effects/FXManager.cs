using Brask;
using Engine;

/// <summary>Loads effects and moves, keeps the effects that are playing, and advances those that have no other owner.</summary>
public sealed partial class FXManager : Component
{
    public const string EcBundlePathEditor = "Assets/Bundles/" + EFFECTS;
    public const string MoveBundlePathEditor = "Assets/Bundles/" + MOVES;

    /// <summary>Track instances come from the effect pool and return to it.</summary>
    public const bool usePooling = true;

    internal const string EFFECTS = "fx_bundle/EC/";
    private const string MOVES = "fx_bundle/Moves/";
    private const string PROJECTILES = "fx_bundle/Projectiles/";
    private const string OBJECT_NAME = "FXManager";

    private static WeakReference<FXManager>? _instance;

    // Effects that have lost their key and still play to their end.
    private readonly List<FX> endingFX = [];

    // A copy to iterate: an effect's step may spawn or end others.
    private readonly List<FX> stepping = [];
    private readonly List<(Particles System, float Speed)> stoppedParticles = [];
    private readonly HashSet<FX> frozenFX = [];
    private bool isPaused;

    /// <summary>Creates the manager on first use.</summary>
    public static FXManager Instance => Existing ?? Scenes.Find(OBJECT_NAME)?.Get<FXManager>() ?? new SceneObject(OBJECT_NAME).Add<FXManager>();

    /// <summary>The manager if there is one: for clean-up code, which must not create it.</summary>
    public static FXManager? Existing => _instance.Live();

    /// <summary>By effect id, target and the caller's index.</summary>
    public Dictionary<string, FX> activeFX { get; } = [];

    public Action<SceneObject>? OnFxStart { get; set; }

    public Action<SceneObject>? OnFxFinish { get; set; }

    public Action<string>? OnMoveLoad { get; set; }

    public bool FXSystemEnabled { get; private set; } = true;

    public void Enable(bool enable) => FXSystemEnabled = enable;

    /// <summary>Advances the effects that owners step. Not called in the game, where that would step them twice.</summary>
    public void UpdateTick(float dt) => UpdateFX(dt, standard: false);

    /// <summary>Stops an effect that its owner drops, and advances it until its last particle is gone.</summary>
    /// <param name="proxy">Is destroyed when the effect has ended.</param>
    public void Finish(FX? fx, SceneObject? proxy = null)
    {
        if (fx.Live() is not { Object.ActiveInTree: true } playing)
        {
            proxy.Live()?.Destroy();
            return;
        }
        playing.OwnedProxy = proxy;
        StopAndUnlist(playing);
    }

    /// <summary>Stops the effect and frees its key, if it has one.</summary>
    public void ClearActiveFXReference(FX fx)
    {
        if (IsListed(fx))
            StopAndUnlist(fx);
    }

    /// <summary>Stops all effects and removes what they show.</summary>
    public void PurgeActiveFX()
    {
        foreach (var fx in activeFX.Values.Concat(endingFX).Where(static fx => !fx.Destroyed).ToList())
        {
            StopAndUnlist(fx);
            fx.DestroyAssetsOnly();
        }
        activeFX.Clear();
    }

    public void CleanUp() => PurgeActiveFX();

    /// <summary>Resets everything, between battles.</summary>
    public void Clear()
    {
        ClearPooledFX();
        ClearMessageEntity();
        PurgeActiveFX();
        foreach (var child in Object.Children)
        {
            if (BraskBootParams.HasAppLaunched)
                child.Destroy();
            else
                child.DestroyNow();
        }
        foreach (var fx in endingFX)
            fx.Object.Destroy();
        endingFX.Clear();
        ClearCachedEvents();
    }

    /// <summary>Freezes the particles below the manager's object.</summary>
    public void Pause() => SetStill(isPaused: true, IsFrozen);

    public void Resume() => SetStill(isPaused: false, IsFrozen);

    /// <summary>No projectile flies on.</summary>
    public bool IsFrozen { get; private set; }

    /// <summary>Stops or continues all that plays in the world now. Menus that open meanwhile have their effects.</summary>
    public void Freeze(bool freeze)
    {
        if (freeze == IsFrozen)
            return;
        SetStill(isPaused, freeze);
        frozenFX.Clear();
        if (!freeze)
            return;
        frozenFX.UnionWith(activeFX.Values);
        frozenFX.UnionWith(endingFX);
    }

    /// <summary>Lets all particles go on, then stops those that stand still from now on.</summary>
    private void SetStill(bool isPaused, bool isFrozen)
    {
        (this.isPaused, IsFrozen) = (isPaused, isFrozen);
        foreach (var (system, speed) in stoppedParticles)
            system.PlaybackSpeed = speed;
        stoppedParticles.Clear();
        if (!isPaused && !isFrozen)
            return;
        foreach (var system in Scenes.All<Particles>())
            if (isFrozen ? system.GetInParents<Canvas>() == null : system.Object.IsWithin(Object))
                stoppedParticles.Add((system, system.PlaybackSpeed));
        foreach (var (system, _) in stoppedParticles)
            system.PlaybackSpeed = 0;
    }

    /// <summary>Forgets a pooled effect at once, before the pool can hand it to someone else.</summary>
    internal void OnReleased(FX fx)
    {
        endingFX.Remove(fx);
        if (!IsListed(fx))
            return;
        activeFX.Remove(fx.ActiveKey!);
        OnFxFinish?.Invoke(fx.Object);
    }

    protected override void OnCreate()
    {
        if (Existing != null)
        {
            Object.Destroy();
            return;
        }
        _instance = new(this);
        Object.Persist();
        RefreshDatabase();
        GetOrAdd<FXPoolManager>();
    }

    protected override void OnFrame() => UpdateFX(Clock.Delta, standard: true);

    private void UpdateFX(float dt, bool standard)
    {
        if (!BraskBootParams.HasAppLaunched)
            return;
        endingFX.RemoveAll(static fx => fx.Destroyed);
        stepping.AddRange(endingFX);
        foreach (var (key, fx) in activeFX)
        {
            if (fx.Destroyed)
                activeFX.Remove(key);
            else
                stepping.Add(fx);
        }
        try
        {
            foreach (var fx in stepping)
                if (fx.useStandardUpdate == standard && !frozenFX.Contains(fx))
                    fx.UpdateState(dt);
        }
        finally
        {
            stepping.Clear();
        }
    }

    private bool IsListed(FX fx) => fx.ActiveKey != null && activeFX.GetValueOrDefault(fx.ActiveKey) == fx;

    private void StopAndUnlist(FX fx)
    {
        fx.loop = false;
        fx.Stop();
        Unlist(fx);
    }

    /// <summary>Frees the effect's key. It goes on playing, advanced by the manager from now on.</summary>
    private void Unlist(FX fx)
    {
        fx.useStandardUpdate = true;
        if (IsListed(fx))
        {
            activeFX.Remove(fx.ActiveKey!);
            OnFxFinish?.Invoke(fx.Object);
        }
        if (!endingFX.Contains(fx))
            endingFX.Add(fx);
    }
}
