using System.IO.Compression;
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>
/// A game without window and with content of its own. A logged error fails the test, unless it looks at the errors
/// itself.
/// </summary>
public abstract class BootTest : IDisposable, Engine.ILogSink
{
    private readonly List<string> errors = [];
    private bool expectsErrors;

    protected BootTest()
    {
        Log.AddSink(this);
        LogManager.OnLogError += HearError;
        GameClasses.Add(typeof(BootTest).Assembly);
        GameClasses.Add(typeof(AssetManager).Assembly);
        GameClasses.Add(typeof(Scheduler).Assembly);
        Boot.Persist();
        Install();
    }

    protected EngineHost Host { get; } = EngineHost.Headless();

    /// <summary>Carries the managers, as in the game.</summary>
    protected SceneObject Boot { get; } = new("Boot");

    protected string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    protected List<string> Errors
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
        LogManager.OnLogError -= HearError;
        Log.RemoveSink(this);
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
        if (!expectsErrors)
            Assert.Empty(errors);
    }

    /// <summary>Puts a file into the content; its bundle may be opened afterwards.</summary>
    protected void Write(string path, string text)
    {
        string file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>Makes a zip file of the bundle's folder, as bundles come from the content network.</summary>
    protected void Zip(string bundle)
    {
        string folder = Path.Combine(Folder, Assets.BUNDLE_FOLDER, bundle);
        ZipFile.CreateFromDirectory(folder, folder + Assets.BUNDLE_EXTENSION);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Takes in what has been written outside of bundles since.</summary>
    protected void Install() => Assets.Install(Folder);

    protected void Until(Func<bool> isSo)
    {
        for (int i = 0; i < 2000 && !isSo(); i++)
        {
            Host.Frame();
            if (i > 200)
                Thread.Sleep(1);
        }
        Assert.True(isSo(), "It didn't come to that");
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add(error == null ? text : $"{text}: {error.Message}");
    }

    private void HearError(string error, string callstack) => errors.Add(error);
}
