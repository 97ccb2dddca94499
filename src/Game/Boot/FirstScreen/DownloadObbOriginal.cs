/*
 * Waits for the main expansion file and then adds VimoBoot. OnStart tells the BootScript object to
 * open its screen; that calls BeginOBBMount, at once or after the permission steps, and
 * WaitForMainFile polls until the file is found.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Makes sure that the expansion file is there, then hands over to the boot chain on its own object.</summary>
public sealed class DownloadObbOriginal : Component
{
    private const float PollSeconds = 0.5f;

    private string? expPath;

    private bool HasMainFile => expPath != null && PretendedAppStore.Current.FindMainExpansionFile(expPath) != null;

    public void BeginOBBMount()
    {
        LogManager.Log("Application Datapath = " + Assets.FindContentFolder());
        expPath = PretendedAppStore.Current.ExpansionFolder;
        // Without a folder no wait begins, so the boot goes on only after another call that finds
        // one.
        if (expPath == null)
        {
            LogManager.Log("External storage is not available!");
            return;
        }
        if (!HasMainFile)
        {
            LogManager.Log("No main path!?!?! From.." + expPath);
            PretendedAppStore.Current.FetchExpansionFiles();
        }
        LogManager.Log("Loading level...");
        Run(WaitForMainFile());
    }

    /// <summary>Starts the game.</summary>
    public void RunDummyActivity() => GetOrAdd<VimoBoot>();

    /// <summary>
    /// The boot chain is added to this object, which therefore has to outlive the first scene.
    /// </summary>
    protected override void OnCreate() => Object.Persist();

    protected override void OnStart()
    {
        Device.Current.StayAwake = true;
        Scenes.Find(BootScript.OBJECT_NAME)?.Send("OpenBootDownloaderOBB");
    }

    private IEnumerator<Wait> WaitForMainFile()
    {
        LogManager.Log("loadLevel start");
        while (!HasMainFile)
            yield return Wait.RealSeconds(PollSeconds);
        RunDummyActivity();
        // Sent after VimoBoot has been added, so that the new component is there to receive it.
        Object.Send("LetsGo");
    }
}
