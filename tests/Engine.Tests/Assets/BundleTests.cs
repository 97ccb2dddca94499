/*
 * Checks how bundles of assets are opened, searched, closed and shared, and how assets load at
 * once, in the background or not at all. The constructor writes a small content tree below Folder
 * and installs it, so each test starts with the nodes Chapter and Cell inside ui_bundle and
 * Installed outside of it. Operations begun with an Async call are finished by running frames, and
 * failures are read from Errors, where the number of lines matters as much as their text.
 */
using System.IO.Compression;

namespace Engine.Tests.Assets;

using Assets = Engine.Assets;

public class BundleTests : ContentTest
{
    public BundleTests()
    {
        Write("bundles/ui_bundle/Sarvik/2.0_Campaign/2.3_ChapterInfo.xml", """<Node name="Chapter"/>""");
        Write("bundles/ui_bundle/Sarvik/Cell.xml", """<Node name="Cell"/>""");
        Write("common/Cell.xml", """<Node name="Installed"/>""");
        Install();
    }

    /// <summary>
    /// The capitals differ from the folder written in the constructor, so opening by this path must
    /// not depend on case. The property also hides System.IO.Path, which is why that class is
    /// written out in full here.
    /// </summary>
    private string Path => System.IO.Path.Combine(Folder, "bundles/UI_bundle");

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_folder_and_a_zip_file_give_the_same_assets(bool zipped)
    {
        string file = Path;
        if (zipped)
        {
            file = System.IO.Path.Combine(Folder, "ui_bundle.zip");
            // The archive gets the folder's contents without the folder itself. The "assets/" at
            // the start of the names below can therefore come only from the second argument of
            // OpenBundle.
            ZipFile.CreateFromDirectory(System.IO.Path.Combine(Folder, "bundles/ui_bundle"), file);
        }
        var bundle = Assets.OpenBundle(file, "assets/bundles/ui_bundle")!;

        // Names come in lower case, with .prefab in place of .xml, and sorted: "2.0_campaign"
        // stands before "cell".
        Assert.Equal(
            ["assets/bundles/ui_bundle/sarvik/2.0_campaign/2.3_chapterinfo.prefab", "assets/bundles/ui_bundle/sarvik/cell.prefab"],
            bundle.Names);
        Assert.True(bundle.Contains("assets/bundles/UI_Bundle/Sarvik/Cell.prefab"));
        Assert.False(bundle.Contains("sarvik/none.prefab"));
        // One asset answers to its full name, to a path from the bundle's folder on, and to a path
        // inside it, with or without .prefab. The dot in "2.3_ChapterInfo" must not be taken for
        // the start of an extension.
        foreach (string id in (string[])[bundle.Names[0], "ui_bundle/Sarvik/2.0_Campaign/2.3_ChapterInfo", "Sarvik/2.0_Campaign/2.3_ChapterInfo", "sarvik/2.0_campaign/2.3_chapterinfo.prefab"])
            Assert.Equal("Chapter", bundle.Load<SceneObject>(id)!.Name);
    }

    [Fact]
    public void An_asset_is_loaded_once_and_outlives_its_bundle()
    {
        var bundle = Assets.OpenBundle(Path)!;
        var first = bundle.Load<SceneObject>("sarvik/cell");
        Assert.Same(first, Assets.Load<SceneObject>("ui_bundle/Sarvik/Cell.prefab"));
        bundle.Close();
        // A closed bundle gives nothing more, not even an asset it has loaded before, and logs one
        // line; the loaded asset itself can still be copied.
        Assert.Null(bundle.Load<SceneObject>("sarvik/cell"));
        Assert.Contains("is closed", Assert.Single(Errors));
        // Only the first four letters are compared, so whatever the copy's name has after them
        // doesn't matter.
        Assert.Equal("Cell", first!.Copy().Name[..4]);

        var again = Assets.OpenBundle(Path)!;
        // The plain Close left the asset loaded, so the reopened bundle finds that same object
        // instead of reading the file again. Only dropLoaded destroys it.
        Assert.Same(first, again.Load<SceneObject>("sarvik/cell"));
        again.Close(dropLoaded: true);
        Assert.True(first.Destroyed);
    }

    [Fact]
    public void Simultaneous_openings_are_one_operation()
    {
        var opening = Assets.OpenBundleAsync(Path);
        Assert.Same(opening, Assets.OpenBundleAsync(Path));
        Assert.False(opening.Done);
        FrameUntil(() => opening.Done);

        Assert.Same(opening.Bundle, Assets.OpenBundle(Path));
        // For a bundle that is already open, the operation is done when it is returned, without a
        // frame in between.
        Assert.True(Assets.OpenBundleAsync(Path).Done);
    }

    [Fact]
    public void An_opening_that_the_last_host_left_unfinished_does_not_block_the_next()
    {
        // No frame runs between this call and the end of its host, so the operation is still
        // pending when the next host opens the same path.
        Assets.OpenBundleAsync(Path);
        Host.Dispose();

        using var next = EngineHost.Headless();
        var opening = Assets.OpenBundleAsync(Path);
        // Each check first runs a frame of the new host, which is what has to finish the opening.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                next.Frame();
                return opening.Done;
            },
            TimeSpan.FromSeconds(20)));
        Assert.NotNull(opening.Bundle);
    }

    [Fact]
    public void A_failed_opening_or_load_gives_null_and_logs_one_line()
    {
        Write("broken.zip", "no zip");
        Assert.Null(Assets.OpenBundle(System.IO.Path.Combine(Folder, "broken.zip")));
        var missing = Assets.OpenBundleAsync(System.IO.Path.Combine(Folder, "none"));
        FrameUntil(() => missing.Done);
        Assert.Equal(Ending.Failed, missing.Ending);
        // One line for the broken archive and one for the missing path; the indices 2 and 3 below
        // build on this count.
        Assert.Equal(2, Errors.Count);

        // The malformed tag stands after the line break, hence the "bad.xml:2: " expected in the
        // message.
        Write("common/bad.xml", "<Node>\n<Nod</Node>");
        Install();
        Assert.Null(Assets.Load<SceneObject>("common/bad"));
        Assert.Contains("bad.xml:2: ", Errors[2]);
        // No frame runs before the message is checked, so a name that isn't found must fail within
        // the call.
        Assert.Null(Assets.LoadAsync<SceneObject>("common/Cel").Asset);
        Assert.Contains("did you mean 'common/cell'", Errors[3]);
        Assert.Equal(4, Errors.Count);
    }

    [Fact]
    public void Templates_are_searched_in_their_own_bundle_then_among_the_installed_ones_then_elsewhere()
    {
        Write("bundles/fx_bundle/common/Cell.xml", """<Node name="Own"/>""");
        // "common/cell" exists in fx_bundle and among the installed files, "sarvik/cell" is not in
        // fx_bundle and must be found outside, and the last one names its bundle. Three children
        // and no error mean that all were found.
        Write("bundles/fx_bundle/user.xml", """
            <Node><Use template="common/cell"/><Use template="sarvik/cell"/><Use template="ui_bundle/sarvik/cell"/></Node>
            """);
        var fx = Assets.OpenBundle(System.IO.Path.Combine(Folder, "bundles/fx_bundle"))!;
        Assets.OpenBundle(Path);

        var user = fx.Load<SceneObject>("user")!;
        Assert.Same(fx.Load<SceneObject>("common/cell"), Assets.Load<SceneObject>("fx_bundle/common/cell"));
        Assert.Equal("Installed", Assets.Load<SceneObject>("common/cell")!.Name);
        Assert.Equal(3, user.Children.Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Background_loads_of_one_asset_read_its_file_once_and_end_in_a_later_frame()
    {
        int readings = 0;
        AssetKinds.Add(".slow", file =>
        {
            readings++;
            return file.ReadText() == "bad" ? throw new InvalidDataException("it is bad") : new SlowAsset();
        }, inBackground: true);
        Write("a.slow", "good");
        Write("b.slow", "bad");
        Install();

        var first = Assets.LoadAsync<SlowAsset>("a");
        var second = Assets.LoadAsync<SlowAsset>("a.slow");
        Assert.False(first.Done);
        // Loading at once while the same asset is pending must neither wait for a frame nor read
        // the file a second time, as the count of readings shows.
        Assert.NotNull(Assets.Load<SlowAsset>("a"));
        FrameUntil(() => first.Done && second.Done);
        Assert.Same(first.Asset, second.Asset);
        Assert.True(Assets.LoadAsync<SlowAsset>("a").Done);
        // Counted before "b" is loaded, since the reader counts failed readings too.
        Assert.Equal(1, readings);

        var failed = Assets.LoadAsync<SlowAsset>("b");
        var alsoFailed = Assets.LoadAsync<SlowAsset>("b");
        FrameUntil(() => failed.Done && alsoFailed.Done);
        Assert.Null(failed.Asset);
        // Two operations wait for the same failure, yet it is logged once.
        Assert.Contains("'b.slow' can't be loaded: it is bad", Assert.Single(Errors));
    }

    [Fact]
    public void Releasing_unused_assets_keeps_those_that_are_referenced()
    {
        var held = Assets.Load<SceneObject>("common/cell");
        LoadAndForget();
        var release = Assets.ReleaseUnused();
        FrameUntil(() => release.Done);

        Assert.Same(held, Assets.Load<SceneObject>("common/cell"));
        // Only the held asset is left: the one from LoadAndForget has no reference any more. Using
        // held after the release keeps it referenced until then.
        Assert.Equal(1, Assets.LoadedCount);
    }

    /// <summary>
    /// If this were inlined, a reference to the cell could linger in the test's own stack frame and
    /// keep the asset from being released.
    /// </summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private void LoadAndForget()
    {
        var bundle = Assets.OpenBundle(Path)!;
        bundle.Load<SceneObject>("sarvik/cell");
        bundle.Close();
    }

    private sealed class SlowAsset;
}
