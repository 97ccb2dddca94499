/*
 * Lends copies of templates through the static ScenePoolManager and checks what happens on reuse,
 * release, failed loading and the end of a pool. The test class is itself the ITemplateSource: it
 * registers with the ServiceLocator before a test and leaves it in Dispose, so the pools load what
 * LoadTemplate returns. Callout counts the pool's calls to OnReuse and OnRelease, and problems are
 * read from Errors.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Tests.Common;

public sealed class ScenePoolManagerTests : HostTest, ITemplateSource
{
    private readonly SceneObject callout = new("DamageCallout");

    public ScenePoolManagerTests()
    {
        callout.Add<Callout>();
        ServiceLocator.Register<ITemplateSource>(this);
    }

    public override void Dispose()
    {
        ServiceLocator.Unregister<ITemplateSource>(this);
        base.Dispose();
    }

    /// <summary>
    /// The tests ask for "ui/callout" while this is keyed by "ui/callout.prefab": the pool adds the
    /// extension. Null stands for a template that does not exist.
    /// </summary>
    SceneObject? ITemplateSource.LoadTemplate(string assetId) => assetId switch
    {
        "ui/callout.prefab" => callout,
        "ui/plain.prefab" => new SceneObject("plain"),
        _ => null,
    };

    IReadOnlyList<string> ITemplateSource.GetAssetNamesFromBundle(string bundleId, string filter) =>
        ["ui/callout.prefab", "fx/hit.prefab"];

    [Fact]
    public void Copies_are_lent_and_given_back()
    {
        var told = new List<string>();
        ScenePoolManager.Instance.OnGetObject += path => told.Add("get " + path);
        ScenePoolManager.Instance.OnReleaseObject += path => told.Add("release " + path);

        var first = ScenePoolManager.GetObject<Callout>("ui/callout")!;
        var second = ScenePoolManager.GetObject<Callout>("ui/callout")!;
        Assert.NotSame(first, second);
        // OnReuse also runs on the first lending, so a new copy already has one reuse.
        Assert.Equal((1, 0), (first.Reuses, first.Releases));

        first.Object.SetParent(new SceneObject("battle"));
        ScenePoolManager.ReleaseObject(first);
        // The repeated release is only reported: it adds neither to Releases nor to the release
        // events, of which told holds two for the two copies.
        ScenePoolManager.ReleaseObject(first);
        ScenePoolManager.ReleaseObject(second);

        Assert.Equal((1, 1), (first.Reuses, first.Releases));
        // A released copy leaves "battle" and hangs again below the object that is named after its
        // pool.
        Assert.Equal("ui/callout", first.Object.Parent?.Name);
        // The copy given back first is lent first: first was released before second and so returns
        // before it.
        Assert.Same(first, ScenePoolManager.GetObject<Callout>("ui/callout"));
        Assert.Same(second, ScenePoolManager.GetObject<Callout>("ui/callout"));
        Assert.Equal(
            ["get ui/callout", "get ui/callout", "release ui/callout", "release ui/callout", "get ui/callout", "get ui/callout"],
            told);
        Assert.Equal(["Object was already released to pool: ui/callout"], Errors);
    }

    [Theory]
    [InlineData("ui/missing", "Unable to load prefab: ui/missing")]
    [InlineData("ui/plain", "Missing IPoolObject component in prefab: ui/plain")]
    public void A_template_that_cannot_be_pooled_gives_nothing(string templatePath, string message)
    {
        Assert.Null(ScenePoolManager.GetObject<Callout>(templatePath));
        Assert.Equal(message, Errors[^1]);
    }

    [Fact]
    public void A_copy_in_use_outlives_its_pool()
    {
        ScenePoolManager.InitPoolsForFolder("ui_bundle", "UI/", 2);
        var copy = ScenePoolManager.GetObject<Callout>("ui/callout")!;
        // Without a parent the copy is not below the pool's object, so it does not go down with
        // it.
        copy.Object.SetParent(null);

        ScenePoolManager.DestroyPool("ui/callout");
        Host.Frame();
        Assert.Null(Scenes.Find("ui/callout"));
        Assert.NotNull(copy.Live());

        ScenePoolManager.ReleaseObject(copy);
        // The copy still hears OnRelease although its pool is gone, and the missing pool is
        // reported as an error.
        Assert.Equal(1, copy.Releases);
        Assert.Equal("Missing prefab key from pool: ui/callout", Errors[^1]);
    }

    private sealed class Callout : Component, IPoolObject
    {
        public string TemplatePath { get; set; } = "";

        public int Reuses { get; private set; }

        public int Releases { get; private set; }

        public Transform GetTransform() => Transform;

        public void OnReuse() => Reuses++;

        public void OnRelease() => Releases++;
    }
}
