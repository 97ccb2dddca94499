/*
 * Registers the images below it with the controller above it at start, provided both exist, and
 * removes them when destroyed. Registering forces an update, so images that arrive late still get
 * the current look.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Hands the images of a part that is loaded later to the <see cref="UIMaterialController"/> above it.</summary>
public sealed class UIMaterialConnector : Component
{
    private List<Image> images = [];
    private UIMaterialController? controller;

    protected override void OnStart()
    {
        images = UIMaterialController.FindImages(this);
        controller = GetInParents<UIMaterialController>();
        if (images.Count == 0)
            LogManager.LogWarning("_canvasRenderers.Count == 0");
        if (controller == null)
            LogManager.LogWarning("controller == null");
        else if (images.Count > 0)
            controller.RegisterCanvasRenderers(images);
    }

    /// <summary>
    /// Before OnStart has run, controller is still null and this does nothing.
    /// </summary>
    protected override void OnEnable() => controller.Live()?.ForceUpdate();

    protected override void OnDisable() => controller.Live()?.ForceUpdate();

    protected override void OnDestroy() => controller.Live()?.UnRegisterCanvasRenderers(images);
}
