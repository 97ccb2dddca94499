using System.Globalization;
using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests;

/// <summary>The game without a window, with all its content, in which a test opens screens and plays them.</summary>
public abstract partial class UITest : HostTest
{
    static UITest() =>
        NetworkFaults.Delay = TimeSpan.FromMilliseconds(int.Parse(Environment.GetEnvironmentVariable("SLOW_SERVER") ?? "0", CultureInfo.InvariantCulture));

    /// <param name="player">A prepared player to sign in on the local server; null starts no server.</param>
    /// <param name="inHub">The player then enters the hub mode, with its top bar and hub screen.</param>
    protected UITest(string? player = null, string language = LocalizationManager.DEFAULT_LOCALE, bool inHub = true)
    {
        if (player != null)
            FrameClock.Install();
        try
        {
            Boot = ScreenBoot.CreateBootObject();
            var booting = App.Run(ScreenBoot.Run(Boot, player, language, inHub));
            Until(() => booting.Done);
            if (booting.Ending != Ending.Finished)
                throw Failure("The boot failed.");
            TestTemplates.Add(GetType().Assembly);
        }
        catch
        {
            EndHost();
            throw;
        }
    }

    /// <summary>For tests of the boot itself: nothing is started.</summary>
    protected UITest(Func<SceneObject> createBoot, string? folder = null)
        : base(folder) => Boot = createBoot();

    /// <summary>Carries the managers, as in the game.</summary>
    protected SceneObject Boot { get; }

    /// <summary>What is still to come may change the screen, however many frames a slow server takes for it.</summary>
    protected static bool IsWaiting => ScreenState.IsLoading || ClientManager.Instance is { IsRestarting: true } || ClientManager.Instance?.Client?.GetPendingRequests().Length > 0;

    protected static WindowController? Front => WindowsManager.Instance!.GetTopWindowConfig()?.winController;

    /// <summary>Opens a window, lets the test configure it as its opener would, and waits until it has moved in.</summary>
    protected T Open<T>(string path, UILayer layer = UILayer.SCREEN, Action<T>? configure = null) where T : WindowController
    {
        var window = WindowsManager.Open<T>(path, layer) ?? throw Failure($"Could not open {path} as {typeof(T).Name}.");
        bool movedIn = false;
        using var listeners = new Events.EventListeners();
        listeners.Listen(WindowController.WINDOW_INTRO_COMPLETE + path, () => movedIn = true);
        configure?.Invoke(window);
        Until(() => movedIn || window.Destroyed, $"the intro of {path}");
        return window;
    }

    /// <summary>Waits until a window of that class is in front and takes input.</summary>
    protected T UntilFront<T>() where T : WindowController
    {
        Until(() => Front is T { IsClosing: false } && !ScreenState.IsLoading, $"{typeof(T).Name} in front");
        Frame(30);
        return Assert.IsAssignableFrom<T>(Front);
    }

    /// <summary>Puts a copy of a template on the screen, outside any window.</summary>
    protected T Place<T>(string path) where T : Component
    {
        var placed = UIPrefabsManager.Load<T>(path) ?? throw Failure($"Could not load {path} as {typeof(T).Name}.");
        WindowsManager.AddToCanvas(placed.Object, UILayer.SCREEN);
        return placed;
    }

    /// <summary>The newest active component of that class, such as the window that a tap opened.</summary>
    protected static T? Find<T>() where T : class => Scenes.All<T>().LastOrDefault();

    /// <summary>The cells that lists show. Those that are not needed wait far outside the screen.</summary>
    protected static List<T> FindCells<T>() where T : Component => Scenes.All<T>().FindAll(cell => cell.Transform.WorldPosition.X < 90_000);

    /// <summary>The text of the frontmost active label that has this name, or lies below an object of this name. Null if there is none.</summary>
    protected static string? Text(string name) =>
        Scenes.All<Label>().LastOrDefault(label => IsNamed(label.Object, name))?.Text
        ?? Scenes.All<Component>().LastOrDefault(component => IsNamed(component.Object, name))?.GetInChildren<Label>()?.Text;

    /// <summary>Whether any active label contains this text.</summary>
    protected static bool Shows(string text) => ScreenState.Labels.Any(label => label.Text.Contains(text));

    /// <summary>Waits until no loading view is up.</summary>
    protected void UntilLoaded() => Until(() => !ScreenState.IsLoading);

    private static bool IsNamed(SceneObject target, string name) => target.Name == name || target.Name == "_" + name;
}
