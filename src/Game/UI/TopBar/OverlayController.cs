using System.Globalization;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>
/// The top bar: it shows the widgets that the front screen asks for. There is one object for each widget type, which keeps
/// its texts and callbacks from screen to screen. The bar is registered in the <see cref="ServiceLocator"/> while it exists.
/// </summary>
public sealed partial class OverlayController : UIComponentBase
{
    public sealed record AreaStyle
    {
        public string Name = "";
        public LayoutArea Area;
        public OverlayAreaController? Controller;
    }

    public const string ANIM_OVERLAY_IN = "GlobalTopBarIn";
    public const string ANIM_OVERLAY_OUT = "GlobalTopBarOut";

    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private List<AreaStyle> AreaStyleList = [];

    /// <summary>The inactive parent of the widgets that are not in use.</summary>
    [Stored] private SceneObject ClearedWidgetsHolder = null!;

    private readonly Dictionary<WidgetType, Component> cachedWidgetsMap = [];
    private readonly OrderedDictionary<WidgetType, Component> activeWidgetsMap = [];
    private readonly OrderedDictionary<LayoutArea, OverlayAreaController> areaByAreaType = [];
    private readonly List<TopBarTooltipConfig> tooltipsWithoutButton = [];

    /// <summary>Rebuilds the bar. Areas that the configuration doesn't name are hidden.</summary>
    public void SetConfig(Config? config)
    {
        activeWidgetsMap.Clear();
        tooltipsWithoutButton.ForEach(tooltip => tooltip.ShowButton = true);
        tooltipsWithoutButton.Clear();
        foreach (var (area, controller) in areaByAreaType)
            if (config?.AreaConfigs?.Find(candidate => candidate.area == area) is { } areaConfig)
                FillArea(controller, areaConfig, config.HeaderText);

        // The others go last: a widget that stays is never switched off, which would cancel a press on it.
        foreach (var (type, widget) in cachedWidgetsMap)
            if (!activeWidgetsMap.ContainsKey(type) && widget.Live() != null)
                OverlayAreaLayout.Park(widget.Object, ClearedWidgetsHolder);
        foreach (var controller in areaByAreaType.Values)
        {
            controller.CheckVisibility();
            controller.ShowAtOnce();
        }
    }

    /// <summary>The counters' tooltips have no button that leads to the store, until the bar is rebuilt.</summary>
    public void KeepFromStore(params ReadOnlySpan<WidgetType> counters)
    {
        foreach (var counter in counters)
        {
            if (GetWidgetInstance<TopBarTooltipConfig>(counter) is not { ShowButton: true } tooltip)
                continue;
            tooltip.ShowButton = false;
            tooltipsWithoutButton.Add(tooltip);
        }
    }

    public void ClearArea(LayoutArea area) => GetArea(area)?.Clear(delete: false);

    public OverlayAreaController? GetArea(LayoutArea area) => areaByAreaType.GetValueOrDefault(area);

    public static OverlayWidgetConfig? GetWidgetConfig(WidgetType type) => OverlayWidgetTable.Find(type);

    /// <summary>Loads the widget at its first use and marks it as active.</summary>
    /// <returns>Null, after an error line, if it is active already or can't be loaded.</returns>
    public SceneObject? CreateWidgetInstance(WidgetType type)
    {
        if (activeWidgetsMap.ContainsKey(type))
        {
            LogManager.LogError($"The top bar configuration names the widget {type} twice", LogChannel.UI);
            return null;
        }
        if ((cachedWidgetsMap.GetValueOrDefault(type).Live() ?? LoadWidget(type)) is not { } widget)
            return null;
        activeWidgetsMap[type] = cachedWidgetsMap[type] = widget;
        return widget.Object;
    }

    /// <summary>Finds a component on the widget of that type.</summary>
    /// <param name="checkCached">Also finds a widget that the bar doesn't show now.</param>
    public T? GetWidgetInstance<T>(WidgetType type, bool checkCached = false) where T : class
    {
        var widget = (checkCached ? cachedWidgetsMap.GetValueOrDefault(type) : activeWidgetsMap.GetValueOrDefault(type)).Live();
        return widget as T ?? widget?.Get<T>();
    }

    /// <summary>Finds the first active widget of that class, such as the tab strip of whichever type.</summary>
    public T? GetWidgetInstance<T>() where T : class => activeWidgetsMap.Values.OfType<T>().FirstOrDefault();

    public void SetWidgetText(WidgetType type, string text)
    {
        switch (activeWidgetsMap.GetValueOrDefault(type))
        {
            case TopBarTextWidget label: label.SetText(text); break;
            case TopBarTimer timer: timer.SetLabelText(text); break;
            case TopBarNotificationWidget notification: notification.SetButtonText(text); break;
        }
    }

    public void SetWidgetText(WidgetType type, float value) => SetWidgetText(type, value.ToString(CultureInfo.CurrentCulture));

    public void SetWidgetTimer(WidgetType type, double time) => GetWidgetInstance<TopBarTimer>(type)?.SetTime(time);

    public void PlayOverlayInAnim(Action? onComplete = null) => Play(ANIM_OVERLAY_IN, onComplete);

    public void PlayOverlayOutAnim(Action? onComplete = null) => Play(ANIM_OVERLAY_OUT, onComplete);

    public void PlayAllAreasAnim(OverlayAreaController.AreaAnim anim)
    {
        foreach (var area in areaByAreaType.Keys)
            PlayAreaAnim(area, anim);
    }

    public void PlayAreaAnim(LayoutArea area, OverlayAreaController.AreaAnim anim) => PlayAreaAnimation(area, anim, null);

    public void PlayAreaAnimation(LayoutArea area, OverlayAreaController.AreaAnim anim, Action? onComplete)
    {
        if (GetArea(area) is { } controller)
            controller.PlayAreaAnimation(anim, onComplete);
        else
            onComplete?.Invoke();
    }

    protected override void OnCreate()
    {
        ServiceLocator.Register(this);
        foreach (var style in AreaStyleList)
            if (style.Controller != null && areaByAreaType.TryAdd(style.Area, style.Controller))
                style.Controller.Init(ClearedWidgetsHolder);
    }

    protected override void OnDestroy() => ServiceLocator.Unregister(this);

    private static Component? LoadWidget(WidgetType type)
    {
        if (GetWidgetConfig(type) is not { } config || UIPrefabsManager.Load(config.AssetPath) is not { } loaded)
            return null;
        if (loaded.Components.FirstOrDefault(config.ComponentType.IsInstanceOfType) is { } widget)
            return widget;
        LogManager.LogError($"The top bar widget {config.AssetPath} has no {config.ComponentType.Name}", LogChannel.UI);
        loaded.Destroy();
        return null;
    }

    private void FillArea(OverlayAreaController area, Config.AreaConfig config, string headerText)
    {
        area.SetLayout(config.layoutType);
        if (area.CurrentLayout is { } layout)
            foreach (var setup in config.widgets)
                PlaceWidget(layout, setup, headerText);
    }

    private void PlaceWidget(OverlayAreaLayout layout, OverlayWidgetSetup setup, string headerText)
    {
        if (CreateWidgetInstance(setup.type) is not { } widget)
            return;
        layout.SetWidget(widget, setup.position);
        // The previous screen's tabs are no use here.
        widget.Get<TopBarTabWidgetController>()?.Init(null);
        if (setup.type is WidgetType.Title or WidgetType.LeftAlignedTitle && !string.IsNullOrEmpty(headerText))
            SetWidgetText(setup.type, LocalizeText(headerText));
    }

    private void Play(string clip, Action? onComplete) => Run(_Animation.PlayWithCallback(clip, onComplete));
}
