/*
 * Applies one material and one tint to a list of images when a field has changed or an update was
 * forced. The list is filled from the children at start and by connectors through
 * RegisterCanvasRenderers. ForceUpdate only sets a flag and the next OnFrame does the work, so
 * several calls cost one pass.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Greys out or tints all images below it. Texts keep their colours. Clips can animate its fields.</summary>
public sealed class UIMaterialController : Component
{
    /// <summary>Any value above 0 greys the images out completely.</summary>
    public float desaturation;
    public float brightness;
    public Color tint = Color.White;
    public Material? desatMaterial;

    /// <summary>Null means the UI's default material.</summary>
    public Material? regularMaterial;

    private readonly List<Image> images = [];
    /// <summary>
    /// Starts at the neutral values, so the images keep their own colours until a field differs or
    /// an update is forced.
    /// </summary>
    private (float Desaturation, float Brightness, Color Tint) applied = (0, 0, Color.White);
    private bool forceUpdate;

    public void RegisterCanvasRenderers(IEnumerable<Image> added)
    {
        // Except skips images already listed as well as repeats in added, and ToList finishes the
        // query before the list grows.
        images.AddRange(added.Except(images).ToList());
        ForceUpdate();
    }

    public void UnRegisterCanvasRenderers(ICollection<Image> removed) => images.RemoveAll(removed.Contains);

    public void ForceUpdate() => forceUpdate = true;

    public static bool SkipComponent(SceneObject target) => target.Get<Label>() != null;

    internal static List<Image> FindImages(Component root)
    {
        List<Image> found = [];
        root.GetAllInChildren(found, inactive: true);
        found.RemoveAll(static image => SkipComponent(image.Object));
        return found;
    }

    protected override void OnStart()
    {
        images.AddRange(FindImages(this).Except(images).ToList());
        desatMaterial ??= Engine.Assets.Load<Material>("materials/ui-desaturate");
        if (desatMaterial == null)
            LogManager.LogError("Could not find desat shader - no desat material created!", LogChannel.RENDERING);
    }

    protected override void OnFrame()
    {
        if (!forceUpdate && applied == (desaturation, brightness, tint))
            return;
        (applied, forceUpdate) = ((desaturation, brightness, tint), false);
        foreach (var image in images)
            if (image.Live() != null)
                (image.SharedMaterial, image.Color) = (desaturation > 0 ? desatMaterial : regularMaterial, tint);
    }
}
