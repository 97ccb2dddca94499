/*
 * Sets the game camera's framing against a stored baseline. StoreCameraValues takes that baseline,
 * and a layout goes back to it before it applies its own overrides, while a boss's overrides go on
 * top of whatever is in force. Look-ahead and teleports run as steps over several frames, and
 * their handles are kept so that a new step can stop the one before it. A teleport holds the
 * camera, then recovers through RecoverFromTeleport, whether its exit arrives or the wait runs
 * out. Without a framing body, the changes that need one are skipped.
 */
using System.Numerics;
using Brask.Sarvik.Cameras;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Gameplay.Combat;

// The game camera's angle, distance, damping and look-ahead, and what layouts, bosses and teleports do to them.
public sealed partial class SarvikCameraManager
{
    private const float LookAheadInSeconds = 1.5f, LookAheadOutSeconds = 0.25f;
    private const float TeleportHoldSeconds = 0.5f, TeleportRecoverySeconds = 0.75f;

    /// <summary>In simulation time; longer than any teleport takes.</summary>
    private const int TeleportTimeoutMs = 3000;

    private FramingBody? framingTransposer;
    /// <summary>
    /// Taken once in Init and not part of the stored baseline, so restoring the camera values
    /// leaves the damping alone.
    /// </summary>
    private Vector3 originalCameraDampening;
    private float origMinDistance, origMaxDistance, origGroupFramingSize, origFieldOfView;
    private Vector2 origScreenPosition;
    private GroupFraming origGroupFramingMode;
    private StepHandle? lookAheadBlend;
    private StepHandle? teleport;

    public void StoreCameraValues()
    {
        // Storing also resets the angle, because gameCamStart is the baseline for it and no
        // separate copy is kept.
        GameCamera!.Transform.LocalEuler = gameCamStart;
        origFieldOfView = GameCamera.FieldOfView;
        if (framingTransposer is not { } framing)
            return;
        (origMinDistance, origMaxDistance) = (framing.MinDistance, framing.MaxDistance);
        (origGroupFramingMode, origGroupFramingSize) = (framing.GroupFraming, framing.GroupSize);
        origScreenPosition = framing.ScreenPosition;
    }

    public void RestoreCameraValues()
    {
        GameCamera!.Transform.LocalEuler = gameCamStart;
        GameCamera.FieldOfView = origFieldOfView;
        if (framingTransposer is not { } framing)
            return;
        (framing.MinDistance, framing.MaxDistance) = (origMinDistance, origMaxDistance);
        (framing.GroupFraming, framing.GroupSize) = (origGroupFramingMode, origGroupFramingSize);
        framing.ScreenPosition = origScreenPosition;
    }

    /// <summary>What the layout doesn't override returns to its stored value.</summary>
    public void ModifyCameraValues(LayoutCameraOverride layout)
    {
        // Clears what an earlier layout or boss has set, so overrides don't pile up from room to
        // room.
        RestoreCameraValues();
        if (layout.UseGameCameraAngle)
            SetCameraAngle(layout.GameCameraAngle);
        if (layout.UseGroupFramingMode)
            framingTransposer?.GroupFraming = layout.GroupFramingMode;
        if (layout.UseGroupFramingSize)
            framingTransposer?.GroupSize = layout.GroupFramingSize;
        if (layout.UseMinDistance)
            framingTransposer?.MinDistance = layout.MinDistance;
        if (layout.UseMaxDistance)
            framingTransposer?.MaxDistance = layout.MaxDistance;
    }

    /// <summary>Applies a boss's overrides. They last until the next room.</summary>
    public void ModifyCameraValues(SimAgent agent)
    {
        if (FindActor(agent)?.Get<BossCharacterCameraTarget>() is not { } boss)
            return;
        if (boss.useFOV)
            GameCamera!.FieldOfView = boss.FOV;
        // Only the height changes; the horizontal screen position stays as the layout left it.
        if (boss.useGameCameraHeight)
            framingTransposer?.ScreenPosition = framingTransposer.ScreenPosition with { Y = boss.gameCameraHeight };
        if (boss.useMaxDistance)
            framingTransposer?.MaxDistance = boss.maxDistance;
    }

    /// <returns>The previous pitch.</returns>
    public float SetCameraAngle(float angle)
    {
        var previous = GameCamera!.Transform.LocalEuler;
        // Yaw and roll are kept. A caller that wants to undo the change must hold on to the
        // returned pitch.
        GameCamera.Transform.LocalEuler = previous with { X = angle };
        return previous.X;
    }

    public void SetCameraDamping(float x, float y, float z) => framingTransposer?.Damping = new(x, y, z);

    public void RestoreCameraDamping() => framingTransposer?.Damping = originalCameraDampening;

    public void SetCameraDampingTemporary(Vector3 damping, float seconds)
    {
        framingTransposer?.Damping = damping;
        Later(seconds, RestoreCameraDamping);
    }

    public void SetLookAhead(bool enabled)
    {
        if (framingTransposer is not { } framing)
            return;
        // Two blends would both write the look-ahead time each frame. The new one starts from the
        // value that the stopped one had reached.
        lookAheadBlend?.Stop();
        lookAheadBlend = Run(enabled
            ? BlendLookAhead(framing, targetGroupData.lookAheadtime, LookAheadInSeconds)
            : BlendLookAhead(framing, 0, LookAheadOutSeconds));
    }

    private static IEnumerator<Wait> BlendLookAhead(FramingBody framing, float target, float seconds)
    {
        // The origin stays fixed, so a blend's length doesn't depend on the distance: from 0.5 to
        // 0 in 0.25 seconds, it stands at 0.3 after 0.1 seconds.
        float origin = framing.LookAheadTime, elapsed = 0;
        while (MathF.Abs(framing.LookAheadTime - target) > 0.0001f)
        {
            elapsed += Clock.Delta;
            framing.LookAheadTime = Ease.Lerp(origin, target, elapsed / seconds);
            yield return Wait.Frame;
        }
        framing.LookAheadTime = target;
    }

    private void OnTeleportEnter(TeleportConfig? config)
    {
        // The step may still be the recovery from an earlier teleport, which would go on raising
        // the damping during this one.
        teleport?.Stop();
        teleport = Run(HoldDuringTeleport(config));
        SetLookAhead(false);
    }

    private void OnTeleportExit()
    {
        teleport?.Stop();
        teleport = Run(RecoverFromTeleport());
        SetLookAhead(true);
        // Skips the travel at followSpeed from the old place to the new one.
        sarvikTargetGroup.SnapFollowTargetToFocusActor();
    }

    private IEnumerator<Wait> HoldDuringTeleport(TeleportConfig? config)
    {
        // Stays off until RecoverFromTeleport, so every way out of the hold has to pass through
        // it.
        CinemaBrain?.Enabled = false;
        yield return Wait.Seconds(TeleportHoldSeconds);
        SetCameraDamping(0, 0, 0);
        // The config's position is flat, and its Y becomes the world's Z: (4, 7) gives (4, 0, 7).
        if (config != null)
            TargetGroup!.Transform.WorldPosition = new(config.PosX, 0, config.PosY);

        // No exit comes when the leader falls or the match ends on the way.
        var sim = combatGameManager.Sim;
        // Counted from the end of the half-second hold, not from the teleport's start.
        int deadline = sim.TotalTicks + sim.MsToTicks(TeleportTimeoutMs);
        while (sim.TotalTicks < deadline && !combatGameManager.HasMatchEnded)
            yield return Wait.Frame;
        yield return Wait.For(RecoverFromTeleport());
    }

    private IEnumerator<Wait> RecoverFromTeleport()
    {
        // Needed here as well, since an exit can stop the hold before it has cleared the damping.
        SetCameraDamping(0, 0, 0);
        yield return Wait.Frame;
        CinemaBrain?.Enabled = true;
        for (float elapsed = 0; elapsed < TeleportRecoverySeconds; elapsed += Clock.Delta)
        {
            // Rises in proportion to time: after 0.25 of the 0.75 seconds, a damping of 1.5 is
            // back at 0.5.
            framingTransposer?.Damping = originalCameraDampening * (elapsed / TeleportRecoverySeconds);
            yield return Wait.Frame;
        }
        // The loop ends with a factor below 1, so the full value has to be set afterwards.
        RestoreCameraDamping();
    }
}
