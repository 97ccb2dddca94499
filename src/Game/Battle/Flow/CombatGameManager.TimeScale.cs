using Brask.Events;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Gameplay.Combat;

// The engine's time scale is assembled from slots, so that pause, hit-stop and slow motion don't overwrite each other.
// A slot counts only while it is below the default.
public sealed partial class CombatGameManager
{
    public enum TimeScaleStates
    {
        TIME_REGULAR = 0,
        TIME_IMPACT = 1,
        TIME_ON_HIT = 2,
        TIME_SKILL = 3,
        TIME_PAUSED = 4,
    }

    public const int TIME_STATES_NUM = 5;

    private const float MIN_TIME_SCALE = 0.0001f;
    private const float IMPACT_RECOVERY_STEP = 0.1f, IMPACT_THRESHOLD = 0.3f;
    private const float TIME_SCALE_RESET_DELAY = 1.5f, TIME_SCALE_RESET_FALLBACK = 5;

    private readonly float[] _combatTimeScales = [1, 1, 1, 1, 1];
    private float _slowTimeScale = 0.2f;
    private bool simDungeonCompleted;
    private float completeDungeonTimer;

    public float DefaultTimeScale { get; private set; } = 1;

    public void SetTimeScale(float scale) => SetSlot(TimeScaleStates.TIME_REGULAR, scale);

    public void SetOnHitTimeScale(float scale) => SetSlot(TimeScaleStates.TIME_ON_HIT, scale);

    public void SkillTimeScale()
    {
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_TIME_SLOW);
        SetSlot(TimeScaleStates.TIME_SKILL, _slowTimeScale);
    }

    public void EndSkillTimeScale()
    {
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_TIME_NORMAL);
        SetSlot(TimeScaleStates.TIME_SKILL, DefaultTimeScale);
    }

    public void PauseTimeScale() => SetSlot(TimeScaleStates.TIME_PAUSED, 0);

    public void UnpauseTimeScale() => SetSlot(TimeScaleStates.TIME_PAUSED, DefaultTimeScale);

    public void SetImpactTimeScale() => SetSlot(TimeScaleStates.TIME_IMPACT, 0);

    /// <summary>Raises the impact slot by one step towards the default.</summary>
    public void RecoverImpactTimeScale() =>
        SetSlot(TimeScaleStates.TIME_IMPACT, Math.Min(Slot(TimeScaleStates.TIME_IMPACT) + IMPACT_RECOVERY_STEP, DefaultTimeScale));

    /// <summary>Ends pause and slow motion and leaves the engine at normal speed, whatever the battle's default.</summary>
    public void CleanupTimeScale()
    {
        UnpauseTimeScale();
        EndSkillTimeScale();
        Clock.Scale = 1;
    }

    private void InitTimeScales(ISimGameDataProvider provider)
    {
        // Both constants are in thousandths.
        if (FindIntConstant(provider, "combatTimescale") is { } normal)
            DefaultTimeScale = normal / 1000f;
        if (FindIntConstant(provider, "skill_time_scale") is { } slow)
            _slowTimeScale = Math.Max(MIN_TIME_SCALE, slow / 1000f);
        Array.Fill(_combatTimeScales, DefaultTimeScale);
        AdjustTimeScale();
    }

    private float Slot(TimeScaleStates slot) => _combatTimeScales[(int)slot];

    private float? ActiveSlot(TimeScaleStates slot) => Slot(slot) < DefaultTimeScale ? Slot(slot) : null;

    private void SetSlot(TimeScaleStates slot, float scale)
    {
        _combatTimeScales[(int)slot] = scale;
        AdjustTimeScale();
    }

    private void AdjustTimeScale()
    {
        // An effect that ends late must not slow down the next game mode.
        if (isCleanedUp)
            return;
        Clock.Scale = ActiveSlot(TimeScaleStates.TIME_PAUSED)
            ?? ActiveSlot(TimeScaleStates.TIME_ON_HIT)
            ?? ActiveSlot(TimeScaleStates.TIME_SKILL)
            ?? (ActiveSlot(TimeScaleStates.TIME_IMPACT) > IMPACT_THRESHOLD ? MIN_TIME_SCALE : Slot(TimeScaleStates.TIME_REGULAR));
    }

    private void OnDungeonCompleted() => (simDungeonCompleted, completeDungeonTimer) = (true, TIME_SCALE_RESET_FALLBACK);

    private void OnDungeonCompletedVisual()
    {
        simDungeonCompleted = false;
        EndSkillTimeScale();
        Later(TIME_SCALE_RESET_DELAY, CleanupTimeScale);
    }

    /// <summary>Restores normal speed when the ending's presentation never announces itself.</summary>
    private void UpdateDungeonCompletion()
    {
        if (!simDungeonCompleted)
            return;
        completeDungeonTimer -= Clock.RealDelta;
        if (completeDungeonTimer > 0)
            return;
        simDungeonCompleted = false;
        CleanupTimeScale();
    }
}
