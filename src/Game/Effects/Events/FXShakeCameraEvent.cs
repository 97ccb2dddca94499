/*
 * Shakes the live camera, which is reached through the main camera's brain. A triggered event uses
 * either its own values or a preset from the camera shake manager, while Apply converts the
 * seconds and metres of an effect file into the same kind of call. Both do nothing when no shaker
 * is found.
 */
using System.Numerics;
using Brask;
using Brask.Pellam;
using Engine;

[FXEvent(typeof(FXCameraShakeTrack))]
public sealed class FXShakeCameraEvent : FXEvent
{
    /// <summary>Uses the preset <see cref="shakePropertyEnum"/> instead of the values below.</summary>
    public bool useShakePrefab;

    public CameraShakeManager.ShakePrefabType shakePropertyEnum;
    public float totalShakes;
    public float decay = 0.9f;
    public float shakeSpeed = 10;
    public Vector3 amplitude = new(1, 1, 0);
    public Vector3 rotation;

    public override void StartEvent()
    {
        if (FindShaker() is not { } shaker)
            return;
        // A preset that can't be found is only logged; the event's own values do not step in for
        // it.
        if (!useShakePrefab)
            shaker.ApplyShake(totalShakes, decay, shakeSpeed, amplitude, rotation);
        else if (CameraShakeManager.Instance?.GetShakeProperties(shakePropertyEnum)?.Get<CameraShakeProperty>() is { } preset)
            shaker.ApplyShake(preset.totalShakes, preset.decay, preset.shakeSpeed, preset.amplitude, preset.rotation);
        else
            LogManager.LogError(
                $"FXShakeCameraEvent: Trying to use enum {shakePropertyEnum} but cannot find property, is prefab assigned in CameraShakeManager?");
    }

    /// <summary>Applies a shake that an effect file asks for.</summary>
    internal static void Apply(Shake shake)
    {
        const float CYCLES_PER_SECOND = 20, DECAY = 0.7f;
        // A shake of 0.5 s asks for 0.5 * 20 = 10 shakes. The amplitude is equal along x and y and
        // zero along z, without rotation.
        FindShaker()?.ApplyShake(
            shake.Seconds * CYCLES_PER_SECOND, DECAY, CYCLES_PER_SECOND * SarvikCameraShake.ONE_CYCLE_PER_SECOND,
            new(shake.Metres, shake.Metres, 0), Vector3.Zero);
    }

    private static SarvikCameraShake? FindShaker() => Camera.Main?.Get<CameraBrain>()?.Live?.Get<SarvikCameraShake>();
}
