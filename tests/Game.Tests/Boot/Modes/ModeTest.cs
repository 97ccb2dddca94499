/*
 * Sets up a content folder and the managers that mode tests need, in the order in which they build
 * on each other: files, installation, bundles, mode manager, listener. NoteReady collects the
 * announced modes in Ready, and Enter compares that list before and after a change to know when it
 * is over.
 */
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.Boot;

/// <summary>The game's own content, but a hub, a district and a battle that only note what happens to them.</summary>
public abstract class ModeTest : BootTest
{
    protected ModeTest()
    {
        string content = Assets.FindContentFolder()!;
        // The GameMode folder is not linked, because the files written below would otherwise go
        // through the link into the game's own content.
        foreach (string entry in Directory.EnumerateFileSystemEntries(content).Where(entry => !entry.EndsWith("GameMode")))
            Directory.CreateSymbolicLink(Path.Combine(Folder, Path.GetFileName(entry)), entry);
        foreach (string mode in (string[])["ProtoMode", "TransitionMode"])
            Write($"GameMode/{mode}.xml", File.ReadAllText(Path.Combine(content, "GameMode", mode + ".xml")));
        foreach (string mode in (string[])["HubMode", "DistrictMode", "CombatMode"])
            Write($"GameMode/{mode}.xml", "<Node class='RecordingMode'/>");
        Install();

        // These two are static and would carry over from the test before.
        RecordingMode.Steps.Clear();
        RecordingMode.FailsIn = null;
        Boot.Add<AssetManager>().LoadBundleSync("ui_bundle");
        ScreenBoot.AddScreenBundle("ui_core_bundle");
        Modes = Boot.Add<GameModeManager>();
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_GAME_MODE_READY, NoteReady);
    }

    protected GameModeManager Modes { get; }

    /// <summary>The modes that were announced.</summary>
    protected List<GameModeType> Ready { get; } = [];

    /// <summary>
    /// Both conditions count: the fader may be idle while a view still lies on the loading layer.
    /// </summary>
    protected static bool IsClear =>
        WindowsManager.Instance!.GetFaderState() == FaderController.FaderState.IDLE && ShownViews.Length == 0;

    protected static string[] ShownViews =>
        [.. WindowsManager.Instance!.OrderedConfigs.Where(open => open.Layer == UILayer.LOADING).Select(open => open.LayerObject.Name)];

    public override void Dispose()
    {
        GameEventsManager.Instance.UnregisterListener(GameEventsConstants.ON_GAME_MODE_READY, NoteReady);
        base.Dispose();
    }

    /// <summary>
    /// The count is taken before the change, so an announcement made during SetMode itself is not
    /// missed. With one mode in Ready it waits for a second, which must be the mode asked for.
    /// </summary>
    protected void Enter(GameModeType mode, object? data = null, bool forceLoad = false)
    {
        int before = Ready.Count;
        Modes.SetMode(mode, data, forceLoad: forceLoad);
        Until(() => Ready.Count > before);
        Assert.Equal(mode, Ready[^1]);
    }

    private void NoteReady(object? mode) => Ready.Add((GameModeType)mode!);
}
