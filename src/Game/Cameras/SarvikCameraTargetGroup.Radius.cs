using Engine;

namespace Brask.Gameplay.Combat;

// The three framing modes (idle, running, combat) and the blend between their radii.
public sealed partial class SarvikCameraTargetGroup
{
    private RadiusData currentRadiusData = null!;

    /// <summary>The wanted mode that the current wait and blend times were chosen for.</summary>
    private RadiusData? tempRadiusData;

    private bool isInChangeMode;
    private float radius = 1, currentRadius = 1, currentCombatRadius;
    private float currentModeLerpTime, currentModeAfterWaitTime, inChangeModeTime, dampSpeed;

    /// <summary>The framing mode in force.</summary>
    public RadiusData Mode => currentRadiusData;

    /// <summary>Restarts the wait before a mode ends. Every attack does this, which keeps the combat framing alive.</summary>
    public void ResetTimer() => inChangeModeTime = 0;

    private void InitRadius()
    {
        currentRadiusData = CombatGameManager.Instance is { IsAutoMove: true } ? data.RunRadius : data.DefaultRadius;
        radius = currentRadius = currentRadiusData.radius;
        currentCombatRadius = data.CombatRadius.radius;
    }

    private void UpdateRadius()
    {
        if (isPlayingNIS || (nisLeaveTime -= Clock.Delta) > 0)
            return;
        var wanted = GetWantedMode();
        TrackPendingChange(wanted);
        if (wanted != tempRadiusData)
            ChooseTiming(wanted);
        if (isInChangeMode && inChangeModeTime >= currentModeAfterWaitTime)
        {
            currentRadiusData = wanted;
            isInChangeMode = false;
            tempRadiusData = null;
            AimAtModeRadius();
        }
        inChangeModeTime += Clock.Delta;
        currentRadius = Ease.Smooth(currentRadius, radius, ref dampSpeed, currentModeLerpTime, Clock.Delta);
        groupEntry.Radius = currentRadius * data.radiusFactor;
    }

    private RadiusData GetWantedMode()
    {
        if (GetClosestEnemyDistance() <= (isBossPresent ? data.combatBossDistance : data.combatDistance))
            return data.CombatRadius;
        return FocusActor?.AnimControl?.IsMoving() == true ? data.RunRadius : data.DefaultRadius;
    }

    private void TrackPendingChange(RadiusData wanted)
    {
        bool wasPending = isInChangeMode;
        isInChangeMode = wanted != currentRadiusData;
        if (isInChangeMode && !wasPending)
            ResetTimer();
    }

    private void ChooseTiming(RadiusData wanted)
    {
        tempRadiusData = wanted;
        // Wanting the mode in force again must not change the pace of a blend that is still running.
        if (!isInChangeMode)
            return;
        bool startsAtOnce = wanted == data.CombatRadius || (wanted == data.RunRadius && currentRadiusData != data.CombatRadius);
        currentModeAfterWaitTime = startsAtOnce ? 0 : currentRadiusData.afterWaitTime;
        currentModeLerpTime = (startsAtOnce ? wanted.lerpInTime : currentRadiusData.lerpOutTime) * data.lerpTimeFactor;
    }

    private void AimAtModeRadius()
    {
        radius = currentRadiusData == data.CombatRadius ? currentCombatRadius : currentRadiusData.radius;
        dampSpeed = 0;
    }
}
