/*
 * Checks the order in which queued scenes load, and what a replacing load and an unload leave
 * behind. The constructor installs two scenes; the test requests three, the last of which doesn't
 * exist, and runs frames until that one is done. Handlers on Scenes record the order of events
 * meanwhile.
 */
using Engine.Tests.Templates;

namespace Engine.Tests.Assets;

public class SceneLoadTests : ContentTest
{
    public SceneLoadTests()
    {
        Write("levels/Castle.xml", """
            <Scene>
              <Node name="Gate" class="HeroCard" Footer="/Yard"><Node name="_Portrait" class="Mark"/></Node>
              <Node name="Yard"/>
            </Scene>
            """);
        Write("levels/camp.xml", """<Scene><Node name="Tent"/></Scene>""");
        Install();
    }

    [Fact]
    public void Scenes_load_in_the_requested_order_and_one_that_is_not_additive_replaces_the_others()
    {
        var kept = new SceneObject("Kept");
        var gone = new SceneObject("Destroyed");
        kept.Persist();
        var order = new List<string>();
        Scenes.Loaded.Add(scene => order.Add(scene.Name));
        Scenes.ActiveChanged.Add(scene => order.Add("active " + scene.Name));

        var castle = Scenes.Load("levels/Castle");
        var camp = Scenes.Load("levels/camp", additive: true);
        var nowhere = Scenes.Load("levels/nowhere", additive: true);
        FrameUntil(() => nowhere.Done);

        // Castle becomes active before it is reported as loaded. The additive scenes never become
        // active, and a missing one is still reported.
        Assert.Equal(["active Castle", "Castle", "camp", "nowhere"], order);
        Assert.True(gone.Destroyed);
        Assert.False(kept.Destroyed);
        Assert.Equal(["Gate", "Yard"], castle.Scene!.Roots.Select(root => root.Name));
        // Footer names a root that comes after Gate in the file, so it can be bound only once Yard
        // exists.
        Assert.Same(castle.Scene.Roots[1], castle.Scene.Roots[0].Get<HeroCard>()!.Footer);
        Assert.Same(castle.Scene, Scenes.Active);
        // A missing scene ends as an empty one with a logged error, not as null.
        Assert.Empty(nowhere.Scene!.Roots);
        Assert.Contains("nowhere", Assert.Single(Errors));

        var unload = Scenes.Unload(castle.Scene);
        FrameUntil(() => unload.Done);
        Assert.Null(Scenes.Find("Gate"));
        Assert.NotNull(Scenes.Find("Tent"));
        Assert.NotSame(castle.Scene, Scenes.Active);
    }
}
