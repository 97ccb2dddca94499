using System.IO.Compression;
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>A headless game with a content folder of its own.</summary>
public abstract class BootTest : HostTest
{
    protected BootTest()
    {
        GameClasses.Add(typeof(BootTest).Assembly);
        GameClasses.Add(typeof(AssetManager).Assembly);
        GameClasses.Add(typeof(Scheduler).Assembly);
        Boot = new("Boot");
        Boot.Persist();
        Install();
    }

    /// <summary>Carries the managers, as in the game.</summary>
    protected SceneObject Boot { get; }

    protected string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            if (Directory.Exists(Folder))
                Directory.Delete(Folder, recursive: true);
        }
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
}
