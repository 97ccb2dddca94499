using System.Diagnostics;

namespace Engine.Tests;

/// <summary>A content folder of its own for each test, to be filled by it.</summary>
public abstract class ContentTest : HeadlessTest
{
    protected ContentTest()
    {
        Folder = Directory.CreateTempSubdirectory("content").FullName;
        GameClasses.Add(typeof(ContentTest).Assembly);
    }

    protected string Folder { get; }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Write(string path, string text)
    {
        string file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    protected void Install() => Engine.Assets.Install(Folder);

    /// <summary>Installs a folder that holds this template too, and makes an instance of it.</summary>
    protected SceneObject Show(string xml)
    {
        Write("shown.xml", xml);
        Install();
        return Engine.Assets.Load<SceneObject>("shown")!.Copy();
    }

    protected void FrameUntil(Func<bool> condition)
    {
        // Workers finish in real time, however many frames pass; the limit only ends a hung test.
        for (var waited = Stopwatch.StartNew(); !condition() && waited.Elapsed < TimeSpan.FromMinutes(1);)
        {
            Host.Frame();
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }
}
