/*
 * Borrows the parts that a product needs, places them in the cell and gives them back. SetupView
 * releases the old parts, calls BorrowWidgets for the new ones and then ShowWhenReady, which shows
 * the cell at once or waits until the parts in widgets are ready. Parts in contentsWidgets are
 * released in the same way but don't delay the cell. A cell that is hidden alone gives its parts
 * back and borrows them again when it is enabled.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

// The borrowed parts. The cell stays invisible until they have loaded, then fades in.
public partial class StoreProductCellController
{
    private const float FADE_SECONDS = 0.2f;

    private static readonly Vector2 tooltipOffset = new(0, -0.5f);

    [Stored] private SceneObject? _LoadingSpinner = null;
    /// <summary>
    /// Belongs to the cell, as _IconContainer does, so neither enters widgets: they are not given
    /// to a pool and not waited for.
    /// </summary>
    [Stored] private StoreIconLayout? _BackgroundContainer = null;

    /// <summary>For products that name no layout of their own.</summary>
    [Stored] private StoreIconLayout? _IconContainer = null;

    /// <summary>Holds the layout that the product names.</summary>
    [Stored] private UIRect? _LayoutContainer = null;
    [Stored] private UIRect? _TagContainer = null;
    [Stored] private StoreTagController.Position _TagPosition = StoreTagController.Position.Right;
    [Stored] private UIRect? _TimerTagContainer = null;
    [Stored] private StoreTimerTagController.Position _TimerTagPosition = StoreTimerTagController.Position.Right;
    [Stored] private SceneObject? _ContentsContainer = null;
    [Stored] private SceneObject? _GuildGiftsContainer = null;

    private readonly List<IStorePoolObject> widgets = [];

    // Not waited for.
    private readonly List<IStorePoolObject> contentsWidgets = [];
    private readonly List<IStoreIcon> icons = [];
    /// <summary>
    /// Set in OnCreate, which has to run before the cell is set up.
    /// </summary>
    private OpacityGroup opacity = null!;
    private Tween? fade;
    /// <summary>
    /// Stays true when a wait is cut off before its end, which is how OnEnable notices it.
    /// </summary>
    private bool isWaiting;
    private bool needsToReloadWidgets;

    private static IStorePoolProvider Pools => ServiceLocator.Require<IStorePoolProvider>();

    protected override void OnDisable()
    {
        // Hidden alone, not with its screen.
        if (Object.Active || StoreProduct == null)
            return;
        ReleaseWidgets();
        // StoreProduct is kept, so OnEnable can set up the same product again.
        needsToReloadWidgets = true;
    }

    protected override void OnEnable()
    {
        if (needsToReloadWidgets && StoreProduct is { } product)
        {
            needsToReloadWidgets = false;
            SetupView(product);
        }
        else if (isWaiting)
        {
            // Hiding its screen has ended the wait.
            Show();
        }
    }

    private void BorrowWidgets(StoreProduct product)
    {
        if (product.ShowTag && _TagContainer != null)
            Borrow<StoreTagController>(StoreHelper.GetTagPathForPosition(_TagPosition), _TagContainer)?.Init(product);
        if (product.ShowExpireTimeTag && _TimerTagContainer != null)
            Borrow<StoreTimerTagController>(StoreHelper.GetTimerTagPathForPosition(_TimerTagPosition), _TimerTagContainer)?.Init(product);

        // A product's own picture shows what its icons would show.
        var iconPlace = _BackgroundContainer != null && product.BackgroundIconConfig != null ? null : _IconContainer;
        // A layout that the product names comes first, even beside a background picture. Without
        // one, or when it can't be borrowed, the icons go to iconPlace; if that is null too,
        // PlaceIcons creates none.
        var layout = StoreHelper.GetIconLayoutPath(product) is { } path && _LayoutContainer != null
            ? Borrow<StoreIconLayout>(path, _LayoutContainer) ?? iconPlace
            : iconPlace;
        PlaceIcons(layout, product.Icons);
        if (product.BackgroundIconConfig is { } background)
            PlaceIcons(_BackgroundContainer, [background]);

        AddContents(_ContentsContainer, product.FeaturedIconConfigs);
        AddContents(_GuildGiftsContainer, product.GuildGiftConfigs);
    }

    private T? Borrow<T>(string path, UIRect container) where T : Component, IStorePoolObject
    {
        if (Pools.GetObject<T>(path) is not { } widget)
            return null;
        widgets.Add(widget);
        UIUtility.ExpandToParent(container, widget.Rect);
        return widget;
    }

    private void PlaceIcons(StoreIconLayout? layout, List<IconConfig>? configs)
    {
        if (layout == null || configs == null)
            return;
        // Both calls for one product share this list. It can be cleared between them because
        // SetObjects reads it during the call and widgets keeps the icons for their release.
        icons.Clear();
        foreach (var config in configs)
            if (CreateIcon(config) is { } icon)
                icons.Add(icon);
        // Icons beyond the layout's places are added too: with five icons and three places, five
        // are waited for and released.
        widgets.AddRange(icons);
        layout.SetObjects(icons);
    }

    private void AddContents(SceneObject? container, List<IconConfig> configs)
    {
        if (container == null)
            return;
        foreach (var config in configs)
        {
            if (CreateIcon(config) is not { } icon)
                continue;
            contentsWidgets.Add(icon);
            icon.GetTransform().Object.SetParent(container);
        }
    }

    private static IStoreIcon? CreateIcon(IconConfig config)
    {
        var icon = Pools.GetObject<IStoreIcon>(StoreHelper.GetIconTemplatePath(config));
        icon?.Set(config, isInteractable: true, tooltipOffset);
        return icon;
    }

    private void ReleaseWidgets()
    {
        // The last borrowed first: icons lie in layouts that are borrowed too.
        for (int i = widgets.Count - 1; i >= 0; i--)
            Pools.ReleaseObject(widgets[i]);
        foreach (var widget in contentsWidgets)
            Pools.ReleaseObject(widget);
        widgets.Clear();
        contentsWidgets.Clear();
    }

    private void ShowWhenReady()
    {
        // A wait or fade left from the previous product would otherwise go on changing the opacity
        // under the new one.
        StopAllSteps();
        fade?.Cancel();
        if (AreWidgetsReady())
            Show();
        else
            Run(WaitForWidgets());
    }

    private IEnumerator<Wait> WaitForWidgets()
    {
        (isWaiting, opacity.Alpha) = (true, 0);
        _LoadingSpinner.SafeSetActive(true);
        while (!AreWidgetsReady())
            yield return Wait.Frame;
        isWaiting = false;
        _LoadingSpinner.SafeSetActive(false);
        fade = Tween.Opacity(Object, 1, FADE_SECONDS);
    }

    private void Show()
    {
        (isWaiting, opacity.Alpha) = (false, 1);
        _LoadingSpinner.SafeSetActive(false);
    }

    private bool AreWidgetsReady()
    {
        // With no borrowed parts the loop doesn't run and the cell counts as ready, so it appears
        // without spinner or fade.
        foreach (var widget in widgets)
            if (!widget.IsReady)
                return false;
        return true;
    }
}
