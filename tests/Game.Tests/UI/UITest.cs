using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI;

/// <summary>
/// A game without window, with all its content, in which a test opens screens and presses things. A logged error fails
/// the test, unless it looks at the errors itself.
/// </summary>
public abstract class UITest : IDisposable, Engine.ILogSink
{
    private const int MOST_FRAMES = 300;

    private readonly List<string> errors = [];
    private bool expectsErrors;

    protected UITest()
    {
        LogManager.OnLogError += HearError;
        Host = EngineHost.Headless();
        Log.AddSink(this);
        Boot = SampleBoot.Start();
        OpenTemplatesOfTests();
    }

    protected EngineHost Host { get; }

    /// <summary>Carries the managers, as in the game.</summary>
    protected SceneObject Boot { get; }

    protected IReadOnlyList<string> Errors
    {
        get
        {
            expectsErrors = true;
            return errors;
        }
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.RemoveSink(this);
        LogManager.OnLogError -= HearError;
        GC.SuppressFinalize(this);
        if (!expectsErrors)
            Assert.Empty(errors);
    }

    protected void Frame(int count = 1, double seconds = 1.0 / 60)
    {
        for (int i = 0; i < count; i++)
            Host.Frame(seconds);
    }

    /// <summary>Lets frames pass until it is so.</summary>
    protected void Until(Func<bool> isSo)
    {
        for (int i = 0; i < MOST_FRAMES && !isSo(); i++)
        {
            Frame();
            // Files are read by other threads, which need real time.
            if (i > MOST_FRAMES / 2)
                Thread.Sleep(5);
        }
        Assert.True(isSo(), "It didn't come to that");
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add(error == null ? text : $"{text}: {error.Message}");
    }

    /// <summary>Presses the button that has this name or text, wherever it is. What lies over it takes the press.</summary>
    protected void Tap(string button)
    {
        var target = FindButton(button);
        // Windows move in first.
        Vector2 before;
        do
        {
            before = PlaceOf(target);
            Frame(3);
        }
        while (before != PlaceOf(target));
        InputFeed.Click(before);
        Frame(3);
    }

    internal static Vector2 PlaceOf(SceneObject target)
    {
        var corners = new Vector3[4];
        target.Rect!.WorldCorners(corners);
        var middle = WindowsManager.WorldToUIScreen((corners[0] + corners[2]) / 2);
        return new(middle.X, middle.Y);
    }

    private static SceneObject FindButton(string name) => Scenes.All<Button>()
        .LastOrDefault(button => button.Object.Name == name || button.Object.GetInChildren<Label>()?.Text == name)?.Object
        ?? throw new InvalidOperationException($"There is no button '{name}'");

    /// <summary>Presses Escape and counts who hears of it.</summary>
    protected int BackPresses()
    {
        int presses = 0;
        void Count() => presses++;
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.BACK_BUTTON_PRESSED, Count);
        InputFeed.TapKey(Key.Escape);
        Frame(2);
        GameEventsManager.Instance.UnregisterListener(GameEventsConstants.BACK_BUTTON_PRESSED, Count);
        return presses;
    }

    /// <summary>Screens whose classes only the tests know. They are opened like all others.</summary>
    private static void OpenTemplatesOfTests([CallerFilePath] string here = "")
    {
        const string bundle = "tests_bundle";
        GameClasses.Add(Assembly.GetExecutingAssembly());
        Assets.OpenBundle(Path.Combine(Path.GetDirectoryName(here)!, "Templates"), "assets/bundles/" + bundle);
        AssetManager.Instance!.LoadBundleSync(bundle);
        foreach (string asset in AssetManager.Instance.GetAssetNamesFromBundle(bundle, ""))
            AssetManager.RegisterBundleRemap(asset);
    }

    private void HearError(string error, string callstack) => errors.Add(error);
}
