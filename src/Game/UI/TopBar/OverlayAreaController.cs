/*
 * Manages the layouts of one strip, of which one is current. Init must come first, since it
 * supplies the holder that each loaded layout uses to put widgets away. OverlayController then
 * calls SetLayout, fills CurrentLayout with widgets, and calls CheckVisibility and ShowAtOnce once
 * every area is done. Layouts stay in layoutsByType when another takes over, so switching back
 * needs no new load.
 */
using Brask.Pellam;
using Engine;
using static Brask.Sarvik.UI.OverlayAreaLayout;

namespace Brask.Sarvik.UI;

/// <summary>One strip of the top bar. It loads its layouts on demand, and is hidden while it has no widgets.</summary>
public sealed class OverlayAreaController : Component
{
    public enum AreaAnim
    {
        In = 0,
        Out = 1,
    }

    public const string ANIM_TOPBAR_FADEIN = OverlayController.ANIM_OVERLAY_IN;
    public const string ANIM_TOPBAR_FADEOUT = OverlayController.ANIM_OVERLAY_OUT;

    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private OpacityGroup? _CanvasGroup = null;
    [Stored] private Transform LayoutContainer = null!;

    private readonly Dictionary<LayoutType, OverlayAreaLayout> layoutsByType = [];
    private LayoutType currentLayoutType;
    private SceneObject? clearedWidgetsHolder;

    /// <summary>
    /// Null until the current type has been loaded, and again after Clear with delete.
    /// </summary>
    public OverlayAreaLayout? CurrentLayout => layoutsByType.GetValueOrDefault(currentLayoutType);

    public void Init(SceneObject holder)
    {
        clearedWidgetsHolder = holder;
        CheckVisibility();
    }

    public OverlayAreaLayout? GetLayout(LayoutType type) => layoutsByType.GetValueOrDefault(type) ?? LoadLayout(type);

    public OverlayAreaLayout? LoadLayout(LayoutType type)
    {
        // A failed load isn't stored, so the next GetLayout tries again.
        if (UIPrefabsManager.Load<OverlayAreaLayout>(Const.OVERLAY_LAYOUT_PREFIX + type) is not { } layout)
            return null;
        UIUtility.ExpandToParent(LayoutContainer, layout.Rect);
        layout.Init(clearedWidgetsHolder);
        return layoutsByType[type] = layout;
    }

    public void SetLayout(LayoutType type)
    {
        // Choosing the current type again leaves its widgets in place. OverlayController.SetConfig
        // counts on this: it moves the widgets it reuses and parks the rest at the end, so one
        // that stays is never switched off.
        if (type != currentLayoutType)
            ClearLayout(currentLayoutType, delete: false);
        currentLayoutType = type;
        ActivateLayout(GetLayout(type));
    }

    public static void ActivateLayout(OverlayAreaLayout? layout) => layout.SafeSetActive(true);

    public void ClearLayout(LayoutType type, bool delete) => ClearLayout(layoutsByType.GetValueOrDefault(type), delete);

    public static void ClearLayout(OverlayAreaLayout? layout, bool delete)
    {
        layout?.Clear(delete);
        layout.SafeSetActive(false);
    }

    /// <param name="delete">Destroys the widgets and layouts instead of keeping them for later.</param>
    public void Clear(bool delete)
    {
        ClearAll(delete);
        if (delete)
        {
            // The widgets were destroyed with their layouts' Clear above; this removes the layouts
            // themselves. Forgetting them in the dictionary as well makes the next GetLayout load
            // new ones.
            UIUtility.ClearChildren(LayoutContainer);
            layoutsByType.Clear();
        }
        CheckVisibility();
    }

    public void ClearAll(bool delete)
    {
        foreach (var layout in layoutsByType.Values)
            ClearLayout(layout, delete);
    }

    public void CheckVisibility()
    {
        // Without a layout the count is null, and null > 0 is false, so the strip is hidden then
        // too.
        _CanvasGroup?.SetShown(CurrentLayout?.GetWidgetCount() > 0);
    }

    /// <summary>Undoes an animation whose screen was left before it could bring the strip back.</summary>
    public void ShowAtOnce()
    {
        if (_Animation.Live() is not { } player)
            return;
        player.Stop();
        // Stopping alone would leave the strip partly faded, so the last frame of the fade-in is
        // applied.
        player.SampleAtEnd(ANIM_TOPBAR_FADEIN);
    }

    public void PlayAreaAnimation(AreaAnim anim, Action? onComplete) =>
        Run(_Animation.PlayWithCallback(anim == AreaAnim.In ? ANIM_TOPBAR_FADEIN : ANIM_TOPBAR_FADEOUT, onComplete));
}
