using System.Numerics;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Tests.RandomPlay;

/// <summary>Notices what looks wrong to a player, whatever he has done before.</summary>
internal sealed class Eyes
{
    private const float HARDLY_SEEN = 0.05f;
    private const float WELL_SEEN = 0.9f;

    /// <summary>A drag that was under way when a screen opened may move the map's camera a little further.</summary>
    private const float MAX_DRIFT = 3;

    /// <summary>Who lacks coins may also lack the glass for them.</summary>
    private const string OFFER = "4.5_Upsell";

    private HubView? hub;

    /// <summary>Where the map's camera stood when the player left the hub screen.</summary>
    private Vector3 camera;
    private PanCamController? map;

    private static SarvikWindowController? Front => Scenes.All<WindowsManager>().FirstOrDefault()?.GetTopWindowConfig()?.winController as SarvikWindowController;

    /// <summary>What nobody sees but would take a press.</summary>
    public static IEnumerable<string> FindHiddenControls() =>
        Scenes.All<Control>()
            .FindAll(control => OpacityOf(control.Object) < HARDLY_SEEN && ScreenState.CanReach(control))
            .Select(control => $"Nobody sees it, but it can be pressed: {control.Object.Path}");

    /// <summary>Looks at the top bar of the screen in front, and for windows that are open twice.</summary>
    public static IEnumerable<string> LookAtScreen()
    {
        if (ScreenState.DescribeStack() == "")
            yield return "There is no screen any more";
        foreach (var window in ScreenState.Windows.GroupBy(DescribeWindow).Where(windows => windows.Count() > 1 && !windows.Key.Contains("(Clone)") && !windows.Key.EndsWith(OFFER)))
            yield return $"{window.Key} is open {window.Count()} times";
        foreach (string control in FindControlsBelowFront())
            yield return $"A press beside the buttons of {Front?.GetType().Name} reaches {control}";
        if (Front is not { IsClosing: false, OverlayConfig.AreaConfigs: { } areas } screen || ServiceLocator.Get<OverlayController>().Live() is not { IsActive: true } bar)
            yield break;
        foreach (var type in areas.SelectMany(area => area.widgets).Select(setup => setup.type))
            if (type != WidgetType.Boosts && bar.GetWidgetInstance<Component>(type) is { IsActive: true } widget && OpacityOf(widget.Object) < WELL_SEEN)
                yield return $"{screen.GetType().Name}: the top bar's {type} can't be seen";
        if (ServiceLocator.Get<UserManager>()?.UserStat is not { } stat)
            yield break;
        foreach (var (type, balance) in new[] { (WidgetType.SoftCurrency, stat.SoftCurrency), (WidgetType.PremiumCurrency, stat.TotalPremiumCurrency) })
            if (bar.GetWidgetInstance<Component>(type) is { IsActive: true } counter && int.TryParse(counter.GetInChildren<Label>()?.Text.Replace(",", ""), out int shown) && shown != balance)
                yield return $"{screen.GetType().Name}: {type} shows {shown} in place of {balance}";
    }

    /// <summary>Call it in each frame.</summary>
    public void Follow()
    {
        if (HubMode.WorldPanCam is not { } shown)
            map = null;
        else if (map != shown || Front is HubUIController)
            (map, camera) = (shown, shown.Transform.LocalPosition);
    }

    /// <summary>Call it when the player leaves the hub.</summary>
    public void RememberHub() => hub = HubView.Take();

    /// <summary>What has changed in the hub since the player left it, though it shouldn't.</summary>
    public IEnumerable<string> LookAtHub()
    {
        if (Clock.Scale != 1)
            yield return $"the time runs at {Clock.Scale}";
        if (map.Live() is { } shown && Vector3.Distance(camera, shown.Transform.LocalPosition) > MAX_DRIFT)
            yield return $"the map's camera has moved from {camera} to {shown.Transform.LocalPosition}";
        if (hub == null)
            yield break;
        var now = HubView.Take();
        if (hub.Music != now.Music)
            yield return $"the music was \"{hub.Music}\" and is \"{now.Music}\"";
        if (hub.Windows != now.Windows)
            yield return $"the windows were {hub.Windows} and are {now.Windows}";
        foreach (string control in hub.Controls.Except(now.Controls))
            yield return $"{control} can't be pressed any more";
    }

    private static IEnumerable<string> FindControlsBelowFront()
    {
        var covered = ScreenState.Windows.Where(window => window.Layer == UILayer.SCREEN && window.winController.Live() is { IsClosing: false } screen && screen != Front).ToList();
        return covered.Count == 0 ? []
            : Scenes.All<Control>().FindAll(control => covered.Exists(window => control.Object.IsWithin(window.LayerObject)) && ScreenState.CanReach(control)).Select(control => control.Object.Path);
    }

    /// <summary>An error may lie over a question, but not over one with the same words.</summary>
    private static string DescribeWindow(UILayersController.Config window)
    {
        List<Label> labels = [];
        if (window.winController is AlertController alert)
            alert.GetAllInChildren(labels);
        return string.Join(' ', [window.LayerObject.Name, .. labels.Select(label => label.Text)]);
    }

    /// <summary>How much of an object the groups above it let through.</summary>
    private static float OpacityOf(SceneObject seen)
    {
        float opacity = 1;
        for (var at = seen; at != null; at = at.Parent)
            if (at.Get<OpacityGroup>() is { IsActive: true } group)
                opacity *= group.Alpha;
        return opacity;
    }

    private sealed record HubView(string Music, string Windows, HashSet<string> Controls)
    {
        /// <summary>They come and go with tasks, events, boosts and the map's camera.</summary>
        private static readonly string[] changing = ["HubMap", "_Quest(", "Tooltip", "_SideBar", "_Boosts("];

        public static HubView Take() => new(
            AudioManager.Instance?.PlayingMusicId ?? "",
            ScreenState.DescribeStack(),
            [.. Scenes.All<Control>().Where(ScreenState.CanReach).Select(control => control.Object.Path).Where(path => !changing.Any(path.Contains))]);
    }
}
