/*
 * Covers how the AssetManager turns ids into bundles, assets and scenes, and how long it keeps
 * them. The tests write small bundles into a content folder of their own, as folders or zip files,
 * then load from them and look at the answers, the error list and the bundles still open. Loads
 * with a callback need frames to pass, so they are followed by Until, while the direct ones are
 * checked at once.
 */
using Engine;
using static Brask.AssetManager.AssetStorage;

namespace Brask.Tests.Boot;

public sealed class AssetManagerTests : BootTest
{
    private readonly AssetManager manager;

    public AssetManagerTests() => manager = Boot.Add<AssetManager>();

    /// <summary>
    /// Answers come in lower case. An id without an ending gets .prefab in some bundles, also when
    /// its name has a dot as in 2.3_Top, but the offline data stays without. A registered path
    /// leads to another bundle, while its neighbour Other.prefab stays in ui_bundle.
    /// </summary>
    [Theory]
    [InlineData("audiocharacter_bundle/AudioEvent_g1_intro_fe.prefab", "DLCGenerated/audioevent_g1_bundle/audioevent_g1_intro_fe.prefab")]
    [InlineData("audiocharacter_bundle/voice_g1.prefab", "DLCGenerated/voice_bundle/voice_g1.prefab")]
    [InlineData("audiostream_bundle/Music/mx_hub", "DLCGenerated/mx_hub_bundle/mx_hub.prefab")]
    [InlineData("Characters_Bundle/pf_char_a1_b.prefab", "DLCGenerated/pf_char_a1_bundle/pf_char_a1_b.prefab")]
    [InlineData("UI_Bundle/Sarvik/1.0_Remap/2.3_Top.prefab", "ui_core_bundle/sarvik/1.0_remap/2.3_top.prefab")]
    [InlineData("ui_bundle/Sarvik/1.0_Remap/2.3_Top", "ui_core_bundle/sarvik/1.0_remap/2.3_top.prefab")]
    [InlineData("ui_bundle/Sarvik/1.0_Remap/Other.prefab", "ui_bundle/sarvik/1.0_remap/other.prefab")]
    [InlineData("OfflineData/offline_loc_en", "offlinedata/offline_loc_en")]
    public void Ids_lead_to_where_the_asset_lies(string asked, string found)
    {
        AssetManager.RegisterBundleRemap("assets/bundles/ui_core_bundle/Sarvik/1.0_Remap/2.3_Top.prefab");
        Assert.Equal(found, AssetManager.GetRemapBundle(asked));
    }

    [Fact]
    public void An_answer_once_given_holds_for_the_run()
    {
        const string id = "ui_bundle/late/x.prefab";
        Assert.Equal(id, AssetManager.GetRemapBundle(id));
        // The first id was asked for before this call and keeps its answer. The fx_bundle id is
        // asked for afterwards and follows the new path, which shows that the path inside the
        // bundle decides and not the bundle named.
        AssetManager.RegisterBundleRemap("assets/bundles/early_bundle/late/x.prefab");
        Assert.Equal(id, AssetManager.GetRemapBundle(id));
        Assert.Equal("early_bundle/late/x.prefab", AssetManager.GetRemapBundle("fx_bundle/late/x.prefab"));
    }

    /// <summary>
    /// The additive scene has the same name as the scene, except that merged becomes additive. An
    /// id may name a bundle without a scene, and one without a slash names neither.
    /// </summary>
    [Theory]
    [InlineData("sc_lvl_default_Bundle/sc_lvl_default", "sc_lvl_default_bundle", "sc_lvl_default", "sc_lvl_default")]
    [InlineData("sc_set_Merged_Bundle/sc_set_merged", "sc_set_merged_bundle", "sc_set_merged", "sc_set_additive")]
    [InlineData("Scenes/sc_fte_bundle/sc_fte", "sc_fte_bundle", "", "")]
    [InlineData("CombatGameManager", "", "", "")]
    public void An_id_names_a_bundle_and_its_scenes(string id, string bundle, string scene, string additive) =>
        Assert.Equal(
            (bundle, scene, additive),
            (AssetManager.GetBundleFromId(id), AssetManager.GetSceneFromId(id), AssetManager.GetAdditiveSceneFromId(id)));

    [Fact]
    public void A_purge_keeps_what_is_permanent_and_the_music()
    {
        string[] bundles = ["pf_x_bundle", "audioevent_y_bundle", "audioevent_y_mx_bundle", "audioevent_y_amb_bundle", "fx_bundle"];
        foreach (string bundle in bundles)
        {
            Write($"bundles/{bundle}/a.xml", "<Node/>");
            // The name is given in capitals here and in small letters below, and both must mean
            // the same bundle.
            manager.LoadBundleSync(bundle.ToUpperInvariant());
        }
        object? kept = manager.LoadAsset("fx_bundle/a.prefab", PERMANENT);
        var temporary = (SceneObject)manager.LoadAsset("pf_x_bundle/a.prefab", TEMPORARY)!;
        // The asset is already held as temporary. Asking for it as permanent returns the same
        // object but does not promote it, as the purge below still drops it.
        Assert.Same(temporary, manager.LoadAsset("PF_X_bundle/A.prefab", PERMANENT));

        manager.PurgeAssets();

        Assert.Same(kept, manager.GetLoadedAsset("fx_bundle/a.prefab")?.obj);
        Assert.Null(manager.GetLoadedAsset("pf_x_bundle/a.prefab"));
        // The slice leaves out the first two bundles. The mx and amb bundles stay by their names,
        // and fx_bundle stays with its permanent asset.
        Assert.Equal(bundles[2..], bundles.Where(bundle => manager.GetBundle(bundle, out _)));
        // A purge forgets the asset but does not destroy the object, which may still be in use.
        Assert.False(temporary.Destroyed);
        Assert.NotNull(manager.LoadAsset("pf_x_bundle/a.prefab", CUSTOM));
        // An asset loaded as CUSTOM is handed over without being recorded.
        Assert.Null(manager.GetLoadedAsset("pf_x_bundle/a.prefab"));
    }

    [Fact]
    public void Loads_of_one_bundle_at_once_share_it_and_the_last_closes_it()
    {
        Write("bundles/pf_char_a1_bundle/pf_char_a1_a.xml", "<Node name='a'/>");
        Write("bundles/pf_char_a1_bundle/pf_char_a1_b.xml", "<Node name='b'/>");
        // Zip removes the folder, so the loads have to open the archive.
        Zip("pf_char_a1_bundle");
        var came = new List<string?>();
        foreach (string hero in (string[])["a", "b", "c", "b"])
            manager.LoadCharacterAsync($"Characters_Bundle/pf_char_a1_{hero}.prefab", asset => came.Add((asset as SceneObject)?.Name), TEMPORARY);
        Until(() => came.Count == 4);

        // There is no file for c. It is answered with null and one error, in its turn, and does
        // not stop the b asked for after it.
        Assert.Equal(["a", "b", null, "b"], came);
        Assert.Single(Errors);
        Assert.Empty(Engine.Assets.OpenBundles);

        manager.UnloadAsset("Characters_Bundle/pf_char_a1_b.prefab");
        Assert.Null(manager.GetLoadedAsset("Characters_Bundle/pf_char_a1_b.prefab"));
        manager.LoadCharacterAsync("Characters_Bundle/pf_char_a1_a.prefab", asset => came.Add("at once"), TEMPORARY);
        // No frame passes between the call and this line, so an asset that is already loaded is
        // answered within the call.
        Assert.Equal("at once", came[^1]);
    }

    [Fact]
    public void A_bundle_opened_by_its_folder_serves_ids_of_other_bundles()
    {
        Write("bundles/Scenes/sc_early_Bundle/Sarvik/Shared.xml", "<Node/>");
        manager.LoadBundleSync("Scenes/sc_early_Bundle");
        string name = Assert.Single(manager.GetAssetNamesFromBundle("Scenes/sc_early_Bundle", "Sarvik/"));
        // Names come back as full paths in lower case, with .prefab although the file is .xml. In
        // this form they can be registered as remaps and also loaded directly.
        Assert.Equal("assets/bundles/scenes/sc_early_bundle/sarvik/shared.prefab", name);
        AssetManager.RegisterBundleRemap(name);
        Assert.NotNull(manager.LoadAsset("ui_bundle/Sarvik/Shared.prefab", TEMPORARY));
        Assert.Same(manager.LoadAsset(name, TEMPORARY), manager.LoadAsset("ui_bundle/Sarvik/Shared.prefab", TEMPORARY));
    }

    [Fact]
    public void What_cannot_be_had_is_told_and_answered()
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "bundles")).FullName, "torn_bundle.zip"), "no zip");
        var answers = new List<object?>();
        Boot.Get<AssetManager>()!.Run(manager.LoadBundleAsync("torn_bundle", answers.Add));
        manager.LoadBundle("missing_bundle", answers.Add);
        manager.LoadAsset("torn_bundle/x.prefab", answers.Add, TEMPORARY);
        Until(() => answers.Count == 3);
        // The three answers may come in any order, so they are sorted. The negated ordinal
        // comparison puts the longer text first and null last.
        Assert.Equal(["error", "", null], answers.Order(Comparer<object?>.Create((a, b) => -string.CompareOrdinal((string?)a, (string?)b))));

        Errors.Clear();
        Assert.Null(manager.LoadAsset("closed_bundle/x.prefab", TEMPORARY));
        manager.UnloadAsset("Nothing.prefab");
        Assert.Empty(manager.GetAssetNamesFromBundle("closed_bundle", ""));
        Assert.Equal(
            ["LoadAsset: Cannot find bundle closed_bundle", "UnloadAsset - Cannot find asset Id :nothing.prefab", "Cannot find bundle: closed_bundle"],
            Errors);
    }

    [Fact]
    public void Scene_loads_end_in_the_order_asked_also_without_a_scene()
    {
        Write("bundles/sc_hub_bundle/sc_hub.xml", "<Scene><Node name='Hub'/></Scene>");
        Write("bundles/sc_camp_bundle/sc_camp.xml", "<Scene><Node name='Camp'/></Scene>");
        Zip("sc_hub_bundle");
        var loaded = new List<string>();
        // The missing scene comes first on purpose: its callback must still run, or the loads
        // behind it would wait for ever.
        manager.LoadScene("sc_gone_Bundle/sc_gone", () => loaded.Add("gone"));
        manager.LoadScene("sc_hub_Bundle/sc_hub", () => loaded.Add("hub"));
        manager.LoadScene("sc_hub_Bundle/sc_hub", () => loaded.Add("hub again"));
        var step = manager.Run(manager.LoadSceneStep("sc_camp_Bundle/sc_camp", additive: true));
        Until(() => step.Done);

        Assert.Equal(["gone", "hub", "hub again"], loaded);
        Assert.NotNull(Scenes.Find("Hub"));
        Assert.NotNull(Scenes.Find("Camp"));
        // The camp was loaded as additive, so it joins the hub and does not take its place as the
        // active scene.
        Assert.Equal("sc_hub", Scenes.Active.Name);
        Assert.Empty(Engine.Assets.OpenBundles);
        Assert.All(Errors, error => Assert.Contains("sc_gone", error));
    }

    /// <summary>
    /// Joined to the bundle folder, these ids would lead above it: ui_bundle/../.. ends in the
    /// content folder itself. They are refused with one error.
    /// </summary>
    [Theory]
    [InlineData("..")]
    [InlineData("/")]
    [InlineData("ui_bundle/../..")]
    public void A_bundle_id_names_no_folder_outside_the_bundles(string id)
    {
        manager.LoadBundleSync(id);
        Assert.Equal([$"'{id}' is not a valid bundle id"], Errors);
    }
}
