using System.Numerics;
using Brask;
using Brask.Gameplay.Combat;
using Engine;

/// <summary>Drops its object onto a point at 30 steps a second, then calls back and removes itself.</summary>
public sealed class QuickLerp : Component
{
    private const GameTickManager.TickRates TICK_RATE = GameTickManager.TickRates.TICK30HZ;
    private const float STRETCH = 0.2f;

    private Vector3 startPos;
    private Vector3 targetPos;
    private Vector3 originalScale;
    private Action? cb;
    private bool isFalling;
    private float dropTime;
    private float currentFlightTime;
    private float randomDelay;
    private float delayTimer;

    /// <param name="dT">Seconds of the fall.</param>
    /// <param name="ypos">The height to fall from.</param>
    /// <param name="isHorde">Waits a random time first, so that a crowd does not land at once.</param>
    public void Initialize(Vector3 target, float dT, float ypos, bool isHorde, Action? callback)
    {
        targetPos = target;
        startPos = target + Vector3.UnitY * ypos;
        dropTime = dT;
        cb = callback;
        currentFlightTime = 0;
        randomDelay = isHorde ? Rand.Range(0, dT * 0.7f) : 0;
        isFalling = true;
        if (BraskBootParams.HasAppLaunched)
            GameTickManager.Instance?.RegisterTickUpdate(UpdateTicks, TICK_RATE);
    }

    public void UpdateTicks(float dt)
    {
        if (!isFalling)
            return;
        if (dropTime > 0)
        {
            Transform.LocalScale = originalScale + Vector3.UnitY * STRETCH;
            Transform.WorldPosition = Ease.Lerp(startPos, targetPos, currentFlightTime / dropTime);
        }
        if (delayTimer >= randomDelay)
            currentFlightTime += dt;
        delayTimer += dt;
        if (currentFlightTime >= dropTime)
            FlightFinished();
    }

    protected override void OnCreate() => originalScale = Transform.LocalScale;

    protected override void OnDestroy() => GameTickManager.Instance?.UnregisterTickUpdate(UpdateTicks, TICK_RATE);

    private void FlightFinished()
    {
        isFalling = false;
        (Transform.WorldPosition, Transform.LocalScale) = (targetPos, originalScale);
        cb?.Invoke();
        Destroy();
    }
}
