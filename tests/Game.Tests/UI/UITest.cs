using System.Reflection;
using System.Runtime.CompilerServices;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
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

    private static readonly string content = Assets.FindContentFolder()!;

    private readonly List<string> errors = [];
    private readonly OpenBundles templates = new();
    private bool expectsErrors;

    protected UITest()
    {
        LogManager.OnLogError += HearError;
        Host = EngineHost.Headless();
        Log.AddSink(this);
        GameClasses.Add(typeof(WindowsManager).Assembly);
        GameClasses.Add(Assembly.GetExecutingAssembly());
        Assets.Install(content);
        Assets.OpenBundle(Path.Combine(content, Assets.BUNDLE_FOLDER, "ui_bundle"));
        Assets.OpenBundle(TemplatesOfTests(), "tests/ui_bundle");
        ServiceLocator.Register<ITemplateSource>(templates);
    }

    protected EngineHost Host { get; }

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
        ServiceLocator.Unregister<ITemplateSource>(templates);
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
            Frame();
        Assert.True(isSo(), "It didn't come to that");
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add(error == null ? text : $"{text}: {error.Message}");
    }

    /// <summary>Presses Escape and counts who hears of it.</summary>
    protected int BackPresses()
    {
        int presses = 0;
        void Count() => presses++;
        GameEventsManager.Instance.RegisterListener(WindowsManager.BACK_BUTTON_PRESSED, Count);
        InputFeed.Strike(Key.Escape);
        Frame(2);
        GameEventsManager.Instance.UnregisterListener(WindowsManager.BACK_BUTTON_PRESSED, Count);
        return presses;
    }

    /// <summary>Screens whose classes only the tests know. They are opened like all others.</summary>
    private static string TemplatesOfTests([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "Templates");

    private void HearError(string error, string callstack) => errors.Add(error);
}
