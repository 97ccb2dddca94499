/*
 * Steps from LERP_IN through ACTIVE and LERP_OUT back to INACTIVE, with one Ramp call per frame
 * that passes the scale to CombatGameManager. FXTimeScaleEvent starts a run through
 * OnFXTimeScaleEvent, with its own timings or those of a template looked up here by name. The
 * states share one clock, onHitTimescaleCurrentTime, which restarts at zero whenever the state
 * changes.
 */
using Brask.Gameplay.Combat;
using Engine;

/// <summary>Runs hit-stops: ramps the battle's speed down, holds it and ramps it back, all in real time.</summary>
public sealed class FXTimeScaleEventManager : Component
{
    public enum OnHitTimescaleState
    {
        INACTIVE = 0,
        LERP_IN = 1,
        ACTIVE = 2,
        LERP_OUT = 3,
    }

    private const float _defaultTimeScale = 1;

    /// <summary>
    /// Weak, so this static field alone doesn't keep the manager in memory.
    /// </summary>
    private static WeakReference<FXTimeScaleEventManager>? _instance;

    private List<SceneObject> eventPrefabList = [];
    private FXTimeScaleEventPropertiesContainer timings = new();
    private float onHitTimescaleCurrentTime;

    public static FXTimeScaleEventManager? Instance => _instance.Live();

    public OnHitTimescaleState onHitTimescaleState { get; private set; }

    /// <summary>The effect that started the running hit-stop.</summary>
    public FXBase? parentMove { get; private set; }

    /// <summary>The value last written to the battle's on-hit slot.</summary>
    public float CurrentScale { get; private set; } = _defaultTimeScale;

    public static void Create()
    {
        // A second call does nothing while a manager is alive.
        if (Instance == null)
            new SceneObject("TimeScaleEventManager").Add<FXTimeScaleEventManager>();
    }

    public void RefreshPrefabs() => eventPrefabList = Engine.Assets.LoadAll<SceneObject>("TimeScale/Events/");

    /// <summary>
    /// An unknown name gives index -1, which ElementAtOrDefault turns into null. The overload that
    /// takes an index throws for -1 instead.
    /// </summary>
    public SceneObject? GetTimeScaleProperties(string name) => eventPrefabList.ElementAtOrDefault(GetTimeScalePrefabIndex(name));

    public SceneObject GetTimeScaleProperties(int index) => eventPrefabList[index];

    public int GetTimeScalePrefabIndex(string name) => eventPrefabList.FindIndex(template => template.Name == name);

    public string[] GetTimeScalePrefabNames() => [.. eventPrefabList.Select(static template => template.Name)];

    /// <summary>Starts a hit-stop, replacing a running one.</summary>
    public void OnFXTimeScaleEvent(FXEventPayload payload, FXBase? effect)
    {
        // Any other payload leaves a running hit-stop untouched. The state and clock are then set
        // directly, because SetOnHitTimescaleState would keep the old clock if the state were
        // already LERP_IN.
        if (payload.EventData is not FXTimeScaleEventPropertiesContainer requested)
            return;
        (timings, parentMove) = (requested, effect);
        (onHitTimescaleState, onHitTimescaleCurrentTime) = (OnHitTimescaleState.LERP_IN, 0);
    }

    /// <summary>
    /// Asking for the current state again doesn't restart its clock. No scale is written here, so
    /// the battle keeps the last one until the next Ramp or AdjustTimeScale.
    /// </summary>
    public void SetOnHitTimescaleState(OnHitTimescaleState state)
    {
        if (state != onHitTimescaleState)
            (onHitTimescaleState, onHitTimescaleCurrentTime) = (state, 0);
    }

    public void AdjustTimeScale(float value)
    {
        CurrentScale = value;
        CombatGameManager.Instance?.SetOnHitTimeScale(value);
    }

    protected override void OnCreate()
    {
        _instance = new(this);
        RefreshPrefabs();
    }

    protected override void OnFrame() => UpdateOnHitTimescale();

    private void UpdateOnHitTimescale()
    {
        // INACTIVE has no case, so nothing is written while no hit-stop runs.
        switch (onHitTimescaleState)
        {
            case OnHitTimescaleState.LERP_IN:
                Ramp(_defaultTimeScale, timings.timeScale, timings.lerpInTime, OnHitTimescaleState.ACTIVE);
                break;
            case OnHitTimescaleState.ACTIVE:
                // With equal ends the ramp holds the scale steady and serves only as a timer.
                Ramp(timings.timeScale, timings.timeScale, timings.activeTime, OnHitTimescaleState.LERP_OUT);
                break;
            case OnHitTimescaleState.LERP_OUT:
                Ramp(timings.timeScale, _defaultTimeScale, timings.lerpOutTime, OnHitTimescaleState.INACTIVE);
                break;
        }
    }

    private void Ramp(float from, float to, float seconds, OnHitTimescaleState next)
    {
        // Real time is needed because the battle's own time is being slowed, which would stretch
        // the ramp.
        onHitTimescaleCurrentTime += Clock.RealDelta;
        bool isOver = onHitTimescaleCurrentTime >= seconds;
        // With a timeScale of 0.2 and a lerpInTime of 0.1, the fraction is 0.5 after 0.05 seconds,
        // and from 0.1 seconds on exactly 0.2 is written. A phase of zero seconds is over at once,
        // so the division by zero is never reached.
        AdjustTimeScale(isOver ? to : Ease.Lerp(from, to, onHitTimescaleCurrentTime / seconds));
        if (isOver)
            SetOnHitTimescaleState(next);
    }
}
