/*
 * Checks which hooks run, and in which order, while objects are switched, created, marked and
 * destroyed, also from inside other hooks. Recorder components write their hooks to a shared
 * static list, and Acting components run a delegate inside a hook to cause the awkward case. A
 * test builds a small tree, advances it with Host.Frame and compares the list with the expected
 * calls.
 */
namespace Engine.Tests.Objects;

public sealed class LifeTests : HeadlessTest
{
    /// <summary>
    /// Recorder.Calls is static and xUnit makes a new instance of the class per test, so clearing
    /// here keeps out the calls of an earlier test.
    /// </summary>
    public LifeTests() => Recorder.Calls.Clear();

    [Fact]
    public void Switches_decide_which_hooks_run()
    {
        var page = new SceneObject("page") { Active = false };
        var recorder = page.Add<Recorder>();
        Assert.Empty(Recorder.Calls);

        // Create depends on the object being active, Enable on both switches. With the component
        // off, activating the page therefore gives Create alone.
        recorder.Enabled = false;
        page.Active = true;
        Assert.Equal("page Create", Recorder.Taken());

        recorder.Enabled = true;
        page.Active = false;
        Assert.Equal("page Enable, page Disable", Recorder.Taken());

        // The page is off during this frame, so its Recorder doesn't start. It is then switched on
        // and marked before the next frame, which brings Disable and Destroy but no Start or
        // Frame.
        Host.Frame();
        page.Active = true;
        page.Destroy();
        Host.Frame();
        Assert.Equal("page Enable, page Disable, page Destroy", Recorder.Taken());
    }

    [Fact]
    public void What_a_start_makes_starts_before_it_is_drawn_and_runs_in_the_next_frame()
    {
        // The window appears while starts are being run. It still gets Start and LateFrame in this
        // frame, but its first Frame would come in the next one.
        new SceneObject("opener").Add<Acting>().Begun = _ => new SceneObject("window").Add<Recorder>();
        Host.Frame();
        Assert.Equal("window Create, window Enable, window Start, window LateFrame", Recorder.Taken());
    }

    [Fact]
    public void Marked_things_stay_whole_until_the_removal_point()
    {
        var list = new SceneObject("list");
        var cell = new SceneObject("cell", list);
        var label = cell.Add<Recorder>();
        // Both the component and its object are marked, yet the log below holds a single Disable
        // and a single Destroy.
        label.Destroy();
        cell.Destroy();
        Assert.Same(label, list.GetInChildren<Recorder>());
        Assert.Single(list.Children);
        list.DetachChildren();
        Assert.Empty(list.Children);

        Host.Frame();
        Assert.Equal("cell Create, cell Enable, cell Disable, cell Destroy", Recorder.Taken());
        Assert.Null(cell.Live());
        Assert.Null(label.Live());
    }

    [Fact]
    public void Destroyed_things_are_harmless()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalPosition = new(1, 2, 3);
        var dead = new SceneObject("dead", parent);
        var component = dead.Add<Acting>();
        // DestroyNow takes the child along at once, without a Host.Frame, so the calls below meet
        // a dead object and a dead component.
        parent.DestroyNow();

        dead.Name = "changed";
        dead.Active = false;
        dead.Transform.LocalPosition = new(9, 9, 9);
        dead.SetParent(new SceneObject("other"));
        component.Enabled = false;
        Assert.Equal(Ending.Skipped, component.Later(0, () => { }).Ending);
        Assert.Null(new SceneObject("child", dead).Live());
        Assert.Null(dead.Add<Recorder>().Live());
        Assert.Null(dead.Copy(dead).Live());

        Assert.Equal(("dead", true, true), (dead.Name, dead.Active, component.Enabled));
        // The dead object keeps the world position it had: its own local zero plus the parent's
        // (1, 2, 3).
        Assert.Equal(new(1, 2, 3), dead.Transform.WorldPosition);
        Assert.Null(dead.Parent);
        Assert.Null(dead.Get<Acting>());
    }

    [Fact]
    public void Hooks_may_save_destroy_and_add_things()
    {
        var shelter = new SceneObject("shelter");
        var effect = new SceneObject("effect");
        var trail = new SceneObject("trail", effect);
        trail.Add<Recorder>();
        var acting = effect.Add<Acting>();
        // This hook moves the trail out while its old parent is being destroyed. The empty log
        // below shows that the trail's Recorder was neither disabled nor destroyed, and that the
        // one added to "late" was not created.
        acting.Disabled = _ => trail.SetParent(shelter);
        acting.Gone = it => new SceneObject("late", it.Object).Add<Recorder>();
        Recorder.Calls.Clear();

        effect.DestroyNow();
        Assert.Same(trail, shelter.Child(0).Live());
        Assert.True(trail.ActiveInTree);
        Assert.Empty(Recorder.Calls);

        var suicidal = new SceneObject("suicidal").Add<Acting>();
        // Destroying itself in its own start must not make the loop over the waiting starts miss
        // the next component.
        suicidal.Begun = it => it.Object.DestroyNow();
        new SceneObject("next").Add<Recorder>();
        Host.Frame();
        Assert.Null(suicidal.Live());
        Assert.Contains("next Start", Recorder.Calls);
    }

    [Fact]
    public void What_dies_while_its_tree_is_switched_off_is_disabled_first()
    {
        var page = new SceneObject("page");
        var button = new SceneObject("button", page);
        // The button is destroyed halfway through switching off its parent. Its Recorder must
        // still see Disable before Destroy, and one of each.
        page.Add<Acting>().Disabled = _ => button.DestroyNow();
        button.Add<Recorder>();
        Recorder.Calls.Clear();
        page.Active = false;
        Assert.Equal("button Disable, button Destroy", Recorder.Taken());
    }

    [Fact]
    public void A_failing_hook_stops_nothing_else()
    {
        var broken = new SceneObject("broken").Add<Acting>();
        broken.Framed = _ => throw new InvalidOperationException("on purpose");
        new SceneObject("sound").Add<Recorder>();
        Host.Frame();
        Host.Frame();
        Assert.Equal(2, Recorder.Calls.Count(call => call == "sound Frame"));
        Assert.Equal(["broken (Acting): OnFrame failed: on purpose", "broken (Acting): OnFrame failed: on purpose"], Errors);
    }

    [Fact]
    public void Switching_off_and_on_neither_skips_nor_doubles_a_frame()
    {
        var switched = new Acting[2];
        var calls = new int[2];
        for (int i = 0; i < 2; i++)
        {
            // The lambda needs its own copy, because a for loop shares one variable among its
            // closures. With i they would both read 2 after the loop, outside the arrays.
            int me = i;
            switched[me] = new SceneObject($"{me}").Add<Acting>();
            switched[me].Framed = _ =>
            {
                calls[me]++;
                switched[1 - me].Enabled = false;
                switched[1 - me].Enabled = true;
            };
        }
        for (int i = 0; i < 5; i++)
            Host.Frame();
        Assert.Equal([5, 5], calls);
    }
}
