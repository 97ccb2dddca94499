/*
 * Creates one lasting object from an installed asset and, through a static instance, hands out the
 * shake objects in its list by number.
 */
using Engine;

namespace Brask;

/// <summary>Holds the camera-shake presets.</summary>
public sealed class CameraShakeManager : Component
{
    public enum ShakePrefabType
    {
        SHAKE_0,
        SHAKE_1,
        SHAKE_2,
        SHAKE_3,
        SHAKE_4,
        SHAKE_5,
        SHAKE_6,
        SHAKE_7,
        SHAKE_8,
        SHAKE_9,
    }

    private static CameraShakeManager? instance;

    public SceneObject?[] shakeList = [];

    public static CameraShakeManager? Instance => instance.Live();

    /// <summary>Creates the manager for the rest of the run, unless it exists.</summary>
    public static void Create()
    {
        // Without the asset nothing is created and Instance stays null.
        if (Instance != null || Assets.Installed.Load<SceneObject>("CameraShakes/" + nameof(CameraShakeManager))?.Copy() is not { } created)
            return;
        created.Name = nameof(CameraShakeManager);
        created.Persist();
    }

    /// <summary>
    /// The enum's number is the index into shakeList, so the list must keep the enum's order; a
    /// number beyond its end gives null.
    /// </summary>
    public SceneObject? GetShakeProperties(ShakePrefabType type) => shakeList.ElementAtOrDefault((int)type);

    protected override void OnCreate() => instance = this;
}
