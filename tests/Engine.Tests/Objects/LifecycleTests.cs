/*
 * Pins down the life of scene objects and components: when they are created, enabled, started,
 * run, disabled and destroyed, and what calls on dead ones do. Recorder logs its hooks to a static
 * list that TakeCalls reads and empties, so successive asserts see just the calls since the last
 * one. Acting lets a test run code inside a hook, which is how changes in the middle of a frame
 * are provoked. Host.Frame moves time on and is also where marked objects are removed.
 */
namespace Engine.Tests.Objects;

public sealed class LifecycleTests : HeadlessTest
{
    /// <summary>
    /// Runs before each test, since xUnit creates the class anew for it, and empties the static log
    /// that the tests share.
    /// </summary>
    public LifecycleTests() => Recorder.Calls.Clear();

    [Fact]
    public void A_copied_tree_is_created_then_enabled_then_started_a_step_later()
    {
        var template = SceneObject.Prototype("window");
        template.Add<Recorder>();
        new SceneObject("button", template).Add<Recorder>();
        Assert.Empty(Recorder.Calls);

        // Copy runs Create for the whole tree before the first Enable, parent before child. A hook
        // in Enable can therefore count on its relatives having been created.
        var copy = template.Copy();
        Assert.Equal("window(Clone) Create, button Create, window(Clone) Enable, button Enable", Recorder.TakeCalls());

        Host.Frame();
        Assert.Equal(
            "window(Clone) Start, button Start, window(Clone) Frame, button Frame, " +
            "window(Clone) LateFrame, button LateFrame", Recorder.TakeCalls());

        copy.Destroy();
        Assert.Same(copy, copy.Live());
        Host.Frame();
        Assert.Equal(
            "window(Clone) Frame, button Frame, window(Clone) LateFrame, button LateFrame, " +
            "window(Clone) Disable, button Disable, window(Clone) Destroy, button Destroy", Recorder.TakeCalls());
        Assert.Null(copy.Live());
    }

    [Fact]
    public void Active_and_Enabled_decide_which_hooks_run()
    {
        var page = new SceneObject("page") { Active = false };
        var recorder = page.Add<Recorder>();
        Assert.Empty(Recorder.Calls);

        // Switched off before the page first becomes active, the component is created on
        // activation but not enabled until its own switch is on too.
        recorder.Enabled = false;
        page.Active = true;
        Assert.Equal("page Create", Recorder.TakeCalls());

        recorder.Enabled = true;
        page.Active = false;
        Assert.Equal("page Enable, page Disable", Recorder.TakeCalls());

        Host.Frame();
        page.Active = true;
        // The component is enabled again but has not started yet. Once marked, it no longer
        // starts: the frame below logs Disable and Destroy alone.
        page.Destroy();
        Host.Frame();
        Assert.Equal("page Enable, page Disable, page Destroy", Recorder.TakeCalls());
    }

    [Fact]
    public void An_object_created_in_OnStart_starts_in_the_same_frame()
    {
        // The log has no "window Frame": the window starts within this frame and joins its
        // LateFrame, but its Frame hook has to wait for the next.
        new SceneObject("opener").Add<Acting>().Begun = _ => new SceneObject("window").Add<Recorder>();
        Host.Frame();
        Assert.Equal("window Create, window Enable, window Start, window LateFrame", Recorder.TakeCalls());
    }

    [Fact]
    public void An_object_created_in_OnLateFrame_starts_before_it_is_drawn()
    {
        // Created one phase later than in the test above, the window still starts in this frame
        // but is too late for both Frame and LateFrame.
        new SceneObject("opener").Add<Acting>().Late = opener =>
        {
            new SceneObject("window").Add<Recorder>();
            // Dropping the delegate makes this a one-time act, so a further frame would not create
            // a second window.
            opener.Late = null;
        };
        Host.Frame();
        Assert.Equal("window Create, window Enable, window Start", Recorder.TakeCalls());
    }

    [Fact]
    public void Destroyed_objects_stay_complete_until_the_end_of_the_frame()
    {
        var list = new SceneObject("list");
        var cell = new SceneObject("cell", list);
        var label = cell.Add<Recorder>();
        // Marking leaves the component and its object findable and in the tree. Detaching works on
        // marked children as well, and the cell is still removed at the end of the frame although
        // it has left the list.
        label.Destroy();
        cell.Destroy();
        Assert.Same(label, list.GetInChildren<Recorder>());
        Assert.Single(list.Children);
        list.DetachChildren();
        Assert.Empty(list.Children);

        Host.Frame();
        Assert.Equal("cell Create, cell Enable, cell Disable, cell Destroy", Recorder.TakeCalls());
        Assert.Null(cell.Live());
        Assert.Null(label.Live());
    }

    [Fact]
    public void Calls_on_destroyed_objects_change_nothing()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalPosition = new(1, 2, 3);
        var dead = new SceneObject("dead", parent);
        var component = dead.Add<Acting>();
        // Kills parent and child immediately. From here on, setters are ignored, Later reports
        // Skipped, and objects or components made on the dead one come out dead themselves.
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

        // The values are those from before the destruction: "changed", the two false switches and
        // the position (9, 9, 9) have left no trace.
        Assert.Equal(("dead", true, true), (dead.Name, dead.Active, component.Enabled));
        Assert.Equal(new(1, 2, 3), dead.Transform.WorldPosition);
        Assert.Null(dead.Parent);
        Assert.Null(dead.Get<Acting>());
    }

    [Fact]
    public void Hooks_may_rescue_destroy_and_add_objects()
    {
        var shelter = new SceneObject("shelter");
        var effect = new SceneObject("effect");
        var trail = new SceneObject("trail", effect);
        trail.Add<Recorder>();
        var acting = effect.Add<Acting>();
        // Disabled runs on the effect before its children are torn down, so a child can still be
        // moved to safety here.
        acting.Disabled = _ => trail.SetParent(shelter);
        // Gone runs when the effect is already dying. What it hangs below the effect is not
        // brought to life, so its Recorder logs nothing.
        acting.Gone = it => new SceneObject("late", it.Object).Add<Recorder>();
        // Drops the trail's Create and Enable, so that an empty log after DestroyNow proves the
        // trail was left untouched.
        Recorder.Calls.Clear();

        effect.DestroyNow();
        Assert.Same(trail, shelter.Child(0).Live());
        Assert.True(trail.ActiveInTree);
        Assert.Empty(Recorder.Calls);

        var suicidal = new SceneObject("suicidal").Add<Acting>();
        // The component removes itself during the run of starts; "next", which waits behind it,
        // must still get its turn.
        suicidal.Begun = it => it.Object.DestroyNow();
        new SceneObject("next").Add<Recorder>();
        Host.Frame();
        Assert.Null(suicidal.Live());
        Assert.Contains("next Start", Recorder.Calls);
    }

    [Fact]
    public void An_object_destroyed_while_its_parent_is_deactivated_is_disabled_first()
    {
        var page = new SceneObject("page");
        var button = new SceneObject("button", page);
        // The parent's hook destroys the button before the deactivation has reached it. Disable
        // must then come from the destruction, and must not be repeated when the deactivation goes
        // on.
        page.Add<Acting>().Disabled = _ => button.DestroyNow();
        button.Add<Recorder>();
        Recorder.Calls.Clear();
        page.Active = false;
        Assert.Equal("button Disable, button Destroy", Recorder.TakeCalls());
    }

    [Fact]
    public void A_failing_hook_stops_nothing_else()
    {
        var broken = new SceneObject("broken").Add<Acting>();
        // The exception is caught per hook and reported with object, component and hook name. The
        // component stays enabled, so two frames give two errors, while "sound" runs in both.
        broken.Framed = _ => throw new InvalidOperationException("on purpose");
        new SceneObject("sound").Add<Recorder>();
        Host.Frame();
        Host.Frame();
        Assert.Equal(2, Recorder.Calls.Count(call => call == "sound Frame"));
        Assert.Equal(["broken (Acting): OnFrame failed: on purpose", "broken (Acting): OnFrame failed: on purpose"], Errors);
    }

    [Fact]
    public void Disabling_and_enabling_a_component_neither_skips_nor_repeats_its_frame()
    {
        var switched = new Acting[2];
        var calls = new int[2];
        for (int i = 0; i < 2; i++)
        {
            // A copy per pass, as the closure would otherwise see the loop's final i, which is 2.
            int me = i;
            switched[me] = new SceneObject($"{me}").Add<Acting>();
            switched[me].Framed = _ =>
            {
                calls[me]++;
                // Each component takes the other out of the running set and puts it back in the
                // middle of the frame. If that moved it behind or ahead of the current position,
                // its count would differ from 5 after five frames.
                switched[1 - me].Enabled = false;
                switched[1 - me].Enabled = true;
            };
        }
        for (int i = 0; i < 5; i++)
            Host.Frame();
        Assert.Equal([5, 5], calls);
    }
}
