/*
 * Starts and stops UI effects for controllers, either directly on a widget or through a camera
 * group that renders to a texture. PlayEC stops what the controller already plays, then stores the
 * new playback in _fxControllerDict. Texture playbacks are also stored in _renderFxDict under
 * effect and resolution, so several controllers can point to the same one. StopEC removes one
 * controller's claim and releases the effect, its particles and its group only once no other
 * controller holds that playback.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Owns the effects that play in the UI. Controllers that show one effect at one resolution share its render texture.</summary>
public sealed class UIFXManager : Component
{
    /// <param name="FXGroup">Null unless the effect is rendered into a texture.</param>
    private sealed record FXConfig(FX FX, UIFXGroup? FXGroup = null, int YPosition = 0, string RenderKey = "")
    {
        /// <summary>The pooled particles that were moved below the target, and the parents that they came from.</summary>
        public List<(SceneObject Particles, SceneObject? Parent)> Attached { get; } = [];
    }

    /// <summary>The distance between render groups, so that each camera sees only its own effect.</summary>
    public const int RENDER_CAMERA_OFFSET = 100;

    private const string PREFAB = "Quann/FX/" + Const.UI_FX_MANAGER_PREFAB;

    private static UIFXManager? instance;

    [Stored] private SceneObject FXGroupContainer = null!;

    private readonly Dictionary<UIFXController, FXConfig> _fxControllerDict = [];
    private readonly Dictionary<string, FXConfig> _renderFxDict = [];

    /// <summary>Creates the manager at its first use. Null if its template can't be loaded.</summary>
    public static UIFXManager? Instance => Existing ?? Create();

    public static UIFXManager? Existing => instance.Live();

    public void PlayEC(UIFXController? controller)
    {
        if (string.IsNullOrEmpty(controller?.ECString))
        {
            LogManager.LogError("Invalid UIFXController.", LogChannel.UI);
            return;
        }
        // Without this the assignment below would overwrite the old entry, and its effect and
        // particles might never be released.
        StopEC(controller);
        if ((controller.IsRenderTexture ? PlayIntoTexture(controller) : PlayOnWidget(controller)) is { } playing)
            _fxControllerDict[controller] = playing;
    }

    public void StopEC(UIFXController controller)
    {
        if (!_fxControllerDict.Remove(controller, out var playing))
            return;
        controller.RawImage?.Object.Destroy();
        // SetUpRenderTexture returns early while an image is set, so a stale one would keep the
        // next play from getting its own.
        controller.RawImage = null;
        // Records compare by value, but Attached is a separate list for each playback and compares
        // by reference, so only the very same playback counts as still in use.
        if (_fxControllerDict.ContainsValue(playing))
            return;
        if (playing.FX.Live() is { } effect)
            FXManager.Existing?.Finish(effect);
        // Comes before the group is destroyed, because a texture effect's particles hang below the
        // group's container.
        DetachParticles(playing);
        playing.FXGroup.Live()?.Object.Destroy();
        _renderFxDict.Remove(playing.RenderKey);
    }

    public bool IsECLooping(UIFXController controller) => FindEffect(controller)?.loop == true;

    /// <summary>
    /// Also true when the controller has no live effect, so waiting on a failed or stopped play
    /// ends.
    /// </summary>
    public bool IsECFinished(UIFXController controller) =>
        FindEffect(controller) is not { } effect || (effect.HasFinished() && effect.currentState != FXState.PLAYING);

    /// <returns>The lowest free multiple of <see cref="RENDER_CAMERA_OFFSET"/>.</returns>
    public int GetAvailableYPosition()
    {
        int y = RENDER_CAMERA_OFFSET;
        // Only ascending order lets one pass find the gap: with 100, 200 and 400 taken, y moves to
        // 200, then 300, and stays there. With 200 before 100 it would end at the taken 200.
        foreach (int taken in _renderFxDict.Values.Select(group => group.YPosition).Order())
            if (taken == y)
                y += RENDER_CAMERA_OFFSET;
        return y;
    }

    public static void SetUpRenderTexture(UIFXController controller)
    {
        if (controller.RawImage != null || UIPrefabsManager.Load<RawImage>(Const.UI_FX_RAW_IMAGE_PREFAB) is not { } image)
            return;
        image.Object.SetParent(controller.Object);
        image.Color = controller.TextureColor;
        controller.RawImage = image;
    }

    /// <summary>A canvas draws only the particles below it.</summary>
    private static FXConfig AttachParticles(FXConfig playing)
    {
        foreach (var track in playing.FX.GetTracksOfType<FXParticleTrack>())
        {
            if (track.PrefabInstance is not { } particles)
                continue;
            // The old parent is noted before the move, since DetachParticles has no other way to
            // find it.
            playing.Attached.Add((particles, particles.Parent));
            particles.SetParent(playing.FX.targetEntity);
            particles.Get<FXTransform>()?.transformInfo.inheritScale = false;
        }
        return playing;
    }

    /// <summary>The particles return to a pool that battles use too, so they must not stay below the widget.</summary>
    private static void DetachParticles(FXConfig playing)
    {
        foreach (var (particles, parent) in playing.Attached)
        {
            particles.Live()?.Get<Particles>()?.Clear();
            particles.Live()?.SetParent(parent.Live());
        }
    }

    private static UIFXManager? Create()
    {
        instance = UIPrefabsManager.Load<UIFXManager>(PREFAB);
        instance?.Object.Name = Const.UI_FX_MANAGER_PREFAB;
        instance?.Object.Persist();
        return instance;
    }

    private static FX? Play(string id, SceneObject target, bool useFXCache)
    {
        if (FXManager.Instance.LoadFX(id, target, AssetManager.AssetStorage.TEMPORARY, useFXCache) is not { } effect)
        {
            LogManager.LogError("Unable to load FX: " + id);
            return null;
        }
        effect.Play();
        return effect;
    }

    private static FXConfig? PlayOnWidget(UIFXController controller) =>
        Play(controller.ECString, controller.ECParent.Live() ?? controller.Object, useFXCache: false) is { } effect ? AttachParticles(new(effect)) : null;

    private FXConfig? PlayIntoTexture(UIFXController controller)
    {
        // The colour is not part of the key because it goes to each controller's own image, so
        // differently tinted controllers share one texture. One that joins a running effect does
        // not restart it.
        string key = controller.ECString + controller.TextureResolution;
        if ((_renderFxDict.GetValueOrDefault(key) ?? CreateGroup(controller.ECString, key)) is not { } playing)
            return null;
        SetUpRenderTexture(controller);
        playing.FXGroup?.SetRawImageTexture(controller);
        return playing;
    }

    private FXConfig? CreateGroup(string id, string key)
    {
        if (UIPrefabsManager.Load<UIFXGroup>(Const.UI_FX_GROUP_PREFAB) is not { } group)
            return null;
        int y = GetAvailableYPosition();
        group.Object.SetParent(FXGroupContainer);
        group.Transform.LocalPosition = new(0, y, 0);
        // The playback is registered only once it plays; otherwise the group is destroyed, and its
        // key and Y position stay free for another try.
        if (Play(id, group.GetFXContainer(), useFXCache: true) is { } effect)
            return _renderFxDict[key] = AttachParticles(new(effect, group, y, key));
        group.Object.Destroy();
        return null;
    }

    private FX? FindEffect(UIFXController controller) => _fxControllerDict.GetValueOrDefault(controller)?.FX.Live();
}
